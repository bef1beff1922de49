/*
 * Scans a Block over NFC, pairs it through the store and goes on shortly after success. One
 * `state` drives the buttons and the pill: a scan leads from idle to scanning, then back to idle
 * without a token, or to failed or paired. Where scanning isn't available the step only explains
 * that and offers Continue.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isNfcAvailable, scanTokenOnce } from '@/native/nfc-reader';
import { useStore } from '@/store';
import { Btn, FieldError, haptic, LinkBtn, Pill } from '@/ui';
import { Rise, StaticVerav, Step } from '@/ui/onboarding-kit';

import { useStep } from '../use-step';

/** How long "Paired" stays to be read. */
const PAIRED_MS = 800;
/**
 * Used when the call to the store throws or its answer carries no text.
 */
const NOT_PAIRED = "Couldn't pair that Block. Try again.";

export function PairStep() {
  const { next, back, progress } = useStep('pair');
  // Undefined until the check answers. Only an explicit false takes the pairing buttons away, so
  // they are there in the meantime.
  const [canScan, setCanScan] = useState<boolean>();
  const [state, setState] = useState<'idle' | 'scanning' | 'failed' | 'paired'>('idle');
  const [error, setError] = useState('');
  // A ref, so that the cleanup on losing focus reaches the latest timer.
  const goingOn = useRef<ReturnType<typeof setTimeout>>(undefined);
  // `void` keeps the promise from being returned, since React takes an effect's return value for
  // its cleanup.
  useEffect(() => void isNfcAvailable().then(setCanScan), []);
  // Whoever leaves before that has gone on already, or wants to go back.
  useFocusEffect(useCallback(() => () => clearTimeout(goingOn.current), []));

  const pair = async () => {
    setError('');
    setState('scanning');
    const token = await scanTokenOnce('Hold the top of your phone to your Block');
    // A scan that brings no token is not treated as a failure: no message, and the button is ready
    // again.
    if (!token) return setState('idle');
    // A rejected call is turned into a failed answer; otherwise the state would stay at 'scanning'
    // and the button would keep loading.
    const answer = await useStore
      .getState()
      .pairTag(token, true)
      .catch(() => ({ ok: false, error: undefined }));
    haptic[answer.ok ? 'success' : 'warning']();
    setState(answer.ok ? 'paired' : 'failed');
    // Both buttons are disabled while 'paired', so a press can't call `next` in addition to the
    // timer.
    if (answer.ok) goingOn.current = setTimeout(() => next(), PAIRED_MS);
    else setError(answer.error ?? NOT_PAIRED);
  };

  return (
    <Step
      progress={progress}
      onBack={back}
      title="Pair your Block"
      sub={
        canScan === false
          ? 'Pairing needs the Brovik app on your iPhone. Until then, use the one on screen.'
          : "Hold the top of your phone to it. Once it's paired, you tap it to end a lock."
      }
      footer={
        canScan === false ? (
          <Btn label="Continue" onPress={() => next()} />
        ) : (
          <>
            <Btn
              label={state === 'failed' ? 'Try again' : 'Pair it now'}
              icon="nfc"
              loading={state === 'scanning'}
              disabled={state === 'paired'}
              onPress={pair}
            />
            <LinkBtn label="Do it later" disabled={state === 'paired'} onPress={() => next()} />
          </>
        )
      }
    >
      <Rise delay={120} style={styles.picture}>
        <StaticVerav size={150} />
        {state === 'paired' && (
          <View>
            <Pill kind="ok" icon="check" label="Paired" />
          </View>
        )}
        {error !== '' && <FieldError text={error} />}
      </Rise>
    </Step>
  );
}

const styles = StyleSheet.create({ picture: { alignItems: 'center', gap: 14 } });
