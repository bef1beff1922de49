/*
 * Stops an alarm without its Block, after a hold of five seconds. The alarm's id comes from the
 * route, and the unlocks left decide whether the button can be held. Each change of the hold goes
 * to hushAlarm; a completed hold runs stop, which asks stopInEmergency and either leaves for the
 * alarm's editor or shows the refusal.
 */
import { capitalized } from '@brovik/shared';
import { router, useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';

import { useUnlocksLeft } from '@/focus/emergency/use-unlocks-left';
import { HoldButton } from '@/focus/hold/hold-button';
import { useStore } from '@/store';
import { LinkBtn, SheetBody, showAlert, T, Title, useCloseTo } from '@/ui';

import { alarmHref, ringingHref } from './hrefs';
import { hushAlarm, stopInEmergency } from './stop-alarm';
import { useStopper } from './use-stopper';

const HOLD_MS = 5000;

/** The way out of an alarm whose Block can't be reached. */
export function AlarmEmergencySheet() {
  const { alarmId } = useLocalSearchParams<{ alarmId?: string }>();
  const close = useCloseTo(alarmId ? ringingHref(alarmId) : '/lock');
  const { left, moreOn } = useUnlocksLeft();
  const isSignedIn = useStore(({ userId }) => userId !== null);
  const stopper = useStopper();
  // Signed out, the count doesn't matter: 0 left still allows the hold. Signed in, 0 left disables
  // it.
  const canStop = left > 0 || !isSignedIn;
  const [busy, setBusy] = useState(false);

  // The void keeps the promise from being returned, since React takes an effect's return value for
  // its cleanup.
  useEffect(() => void useStore.getState().refreshLock(), []);

  const stop = async () => {
    if (!alarmId) return;
    setBusy(true);
    const refusal = await stopInEmergency(alarmId);
    setBusy(false);
    // Only undefined means stopped; any text, even an empty one, is shown as a refusal.
    if (refusal === undefined) router.dismissTo(alarmHref(alarmId));
    else showAlert("Couldn't stop it", refusal);
  };
  return (
    <SheetBody>
      <Title>Emergency unlock</Title>
      <T muted>
        {canStop
          ? `This stops the alarm now.${isSignedIn ? ` ${left} left${moreOn ? `, more on ${moreOn}` : ''}.` : ''}`
          : `You've used them all. More come back ${moreOn ? `on ${moreOn}` : 'soon'}. ${capitalized(stopper)} still stops it.`}
      </T>
      <HoldButton
        label="Hold to stop"
        ms={HOLD_MS}
        countdown
        kind="dark"
        disabled={!canStop}
        busy={busy}
        onHoldChange={hushAlarm}
        onDone={stop}
      />
      <LinkBtn label="Never mind" onPress={close} />
    </SheetBody>
  );
}
