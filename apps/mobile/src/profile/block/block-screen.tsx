/*
 * Reads the pairing status from the settings store and draws one of three bodies: the paired or
 * unpaired text once a status is there, an error with a retry when loading failed, and
 * placeholders until then. A status that is present wins over a failure. The footer offers pairing
 * only when the status says unpaired and this device can scan.
 */
import { router } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isNfcAvailable } from '@/native/nfc-reader';
import { useVerav } from '@/store/settings';
import { Btn, LoadError, Page, Skeleton, T } from '@/ui';

import { VeravArt } from './verav-art';

/** Whether the user's Block is paired, and the way to pair one. */
export function BlockScreen() {
  const { status, failed, load } = useVerav();
  // Starts as true, so the wording for devices without NFC does not flash up before the check
  // answers.
  const [canScan, setCanScan] = useState(true);
  // `void` makes the effect return nothing; React would take a returned promise for a cleanup
  // function.
  useEffect(() => void isNfcAvailable().then(setCanScan), []);
  const pair = (
    <Btn
      icon="nfc"
      label="Pair a Block or sticker"
      onPress={() => router.push('/lock/pair', { withAnchor: true })}
    />
  );
  return (
    <Page title="Your Block" footer={status && !status.paired && canScan ? pair : undefined}>
      {status ? (
        <>
          <VeravArt />
          <View style={styles.words}>
            <T v="q">{status.paired ? 'Paired' : 'Your Brovik Block'}</T>
            <T v="sub" muted center>
              {status.paired
                ? 'Tap it to your iPhone to end a lock.'
                : `Tap your Block to your iPhone to pair it${canScan ? '' : ', in the Brovik app there'}. Any NFC sticker works too.`}
            </T>
          </View>
        </>
      ) : failed ? (
        <LoadError what="your Block" onRetry={load} />
      ) : (
        <View style={styles.loading}>
          <Skeleton height={208} width={208} radius={74} />
          <Skeleton height={54} width="80%" />
        </View>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  words: { alignItems: 'center', gap: 6, paddingTop: 12 },
  loading: { alignItems: 'center', gap: 28 },
});
