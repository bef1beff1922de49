/*
 * Pairs and unpairs the NFC tag that ends a lock, and draws the page around those two actions.
 * Pairing runs scan, then store, then feedback: a token from scanTokenOnce goes to pairTag, and
 * the answer becomes a haptic and perhaps an error text. Removal goes through a confirmation
 * before unpairTag. Both ask holdsLock first and stop if it returns true. The session supplies the
 * tag, the NFC state and the scanning flag, while one local error text serves both actions.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { failureText } from '@/api/req';
import { useFocusSession } from '@/focus/session/use-focus-session';
import { scanTokenOnce } from '@/native/nfc-reader';
import { useStore } from '@/store';
import {
  BrovikIcon,
  Btn,
  Card,
  DeleteRow,
  Group,
  haptic,
  light,
  Page,
  Pill,
  Row,
  showConfirm,
  T,
} from '@/ui';
import { StaticVerav } from '@/ui/onboarding-kit/static-verav';

import { LockLoading } from '../modes/lock-loading';
import { holdsLock } from './holds-lock';

/** Pairs the user's Block, or a sticker in its place, and removes it. */
export function PairScreen() {
  // The loading page shows until lockSettings is no longer null. After that, boundTag decides the
  // title, the texts, the kind of the footer button and whether the remove row exists.
  const session = useFocusSession();
  const { boundTag, nfcReady, scanning, setScanning, needsScreenTime, supported, grant } = session;
  const [error, setError] = useState('');
  const paired = boundTag !== undefined;
  const isRead = useStore(({ lockSettings }) => lockSettings !== null);

  // The lock check comes before any state changes, so a refused attempt leaves an earlier error on
  // screen and starts no scan.
  const pair = async () => {
    if (holdsLock('replace')) return;
    setError('');
    setScanning(true);
    const token = await scanTokenOnce('Hold the top of your phone to your Block');
    // The button stops loading as soon as the scan ends, before pairTag is awaited. A scan that
    // gives no token then ends quietly, with no error and no haptic.
    setScanning(false);
    if (!token) return;
    const answer = await useStore.getState().pairTag(token, true);
    haptic[answer.ok ? 'success' : 'warning']();
    if (!answer.ok) setError(answer.error ?? "Couldn't pair that Block. Try again.");
  };
  // Nothing is sent until the user confirms. A rejected unpairTag is caught here, and its text
  // lands in the same alert line that pairing uses.
  const remove = () => {
    if (holdsLock('remove')) return;
    const unpair = () =>
      useStore
        .getState()
        .unpairTag()
        .catch((error) => setError(failureText(error, "Couldn't remove it.")));
    showConfirm('Remove your Block?', 'Locks will end without a tap until you pair one again.', {
      text: 'Remove',
      style: 'destructive',
      onPress: unpair,
    });
  };

  // The hooks all stand above this early return, so they run in the same order before and after
  // the settings arrive.
  if (!isRead)
    return (
      <Page title="Your Block">
        <LockLoading height={200} />
      </Page>
    );
  return (
    <Page
      title="Your Block"
      footer={
        nfcReady && (
          <Btn
            label={paired ? 'Pair a different Block' : 'Pair your Block'}
            kind={paired ? 'secondary' : 'primary'}
            icon="nfc"
            loading={scanning}
            onPress={pair}
          />
        )
      }
    >
      <View style={styles.picture}>
        <StaticVerav size={120} ring={false} />
        {paired && (
          <View>
            <Pill kind="ok" icon="check" label="Paired" />
          </View>
        )}
      </View>
      <T v="h1" center>
        {paired ? 'Your Block ends a lock' : 'Pair your Block'}
      </T>
      <T muted center>
        {paired
          ? "Leave it somewhere you'd have to get up for: tapping it is the way out."
          : "Hold the top of your phone to your Block or any NFC sticker. Once it's paired, you tap it to end a lock."}
      </T>
      {!nfcReady && !paired && (
        <Card style={styles.note}>
          <BrovikIcon name="info" size={20} color={light.text2} />
          <T v="sub" style={styles.noteText}>
            Pairing needs the Brovik app on your iPhone. Open it there and come back to this screen.
          </T>
        </Card>
      )}
      {error !== '' && (
        <T role="alert" center style={styles.error}>
          {error}
        </T>
      )}
      {needsScreenTime ? (
        <Group header="Screen Time">
          <Row
            icon="shield"
            label="Screen Time access is off"
            sub="Allow Usage Access and Display over apps so locks can block apps"
            trail={<Pill kind="warn" label="Fix" />}
            onPress={grant}
          />
        </Group>
      ) : (
        !supported && (
          <T v="cap" muted center>
            App blocking runs in the installed Brovik app. Your Block and settings sync to your account either
            way.
          </T>
        )
      )}
      {paired && (
        <Group>
          <DeleteRow label="Remove Block" sub="Lost it, or switching to a new one" onPress={remove} />
        </Group>
      )}
    </Page>
  );
}

/**
 * noteText takes the width left beside the icon, so a long note wraps instead of pushing past the
 * card.
 */
const styles = StyleSheet.create({
  picture: { alignItems: 'center', gap: 14, paddingVertical: 12 },
  note: { flexDirection: 'row', gap: 10 },
  noteText: { flex: 1 },
  error: { color: light.danger },
});
