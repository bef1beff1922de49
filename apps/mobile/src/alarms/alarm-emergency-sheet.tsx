/*
 * Lets the user stop a ringing alarm without its Block, by holding a button, as long as emergency
 * stops remain. The number left and the day more arrive come from the lock's part of the store,
 * which is refreshed when the sheet opens. A finished hold calls `stop`, which asks for the
 * emergency stop and then either returns to the alarm or shows why it was refused.
 */
import { useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect, useState } from 'react';

import { HoldButton } from '@/hold/hold-button';
import { useStore } from '@/store';
import { LinkBtn, SheetBody, showAlert, T } from '@/ui';

import { alarmHref } from './hrefs';
import { hushAlarm, stopInEmergency } from './stop-alarm';

const HOLD_MS = 5000;
const shortDay = new Intl.DateTimeFormat(undefined, { month: 'short', day: 'numeric' });

/** What an emergency stop does, and how many there are. */
export function stopsLine(left: number, resetAt?: string): string {
  // Stays undefined without `resetAt`, and the sentences then do without a day: 2 left gives "This
  // stops the alarm now. 2 left."
  const date = resetAt && shortDay.format(new Date(resetAt));
  if (left > 0) return `This stops the alarm now. ${left} left${date ? `, more on ${date}` : ''}.`;
  return `You've used them all. More come back ${date ? `on ${date}` : 'soon'}. Your Block still stops it.`;
}

/** The way out of an alarm whose Block can't be reached. */
export function AlarmEmergencySheet() {
  const { alarmId } = useLocalSearchParams<{ alarmId?: string }>();
  const router = useRouter();
  const { lockState, lockSettings, refreshLock } = useStore();
  const [busy, setBusy] = useState(false);
  // The lock's state goes before its settings, and `??` lets a 0 in it stand. Until either is
  // loaded the number is 0 and the button is disabled.
  const left = lockState?.emergencyUnlocksRemaining ?? lockSettings?.emergencyUnlocksRemaining ?? 0;

  // `void` keeps the promise from React, which would take a returned value for a cleanup function.
  useEffect(() => void refreshLock(), [refreshLock]);

  const stop = async () => {
    if (!alarmId) return;
    // Disables the button while the request runs, so that a second hold can't start another stop.
    setBusy(true);
    const refusal = await stopInEmergency(alarmId);
    setBusy(false);
    // An undefined refusal means the alarm was stopped. Otherwise the sheet stays open, and the
    // user can try again.
    if (refusal === undefined) router.dismissTo(alarmHref(alarmId));
    else showAlert("Couldn't stop it", refusal);
  };
  return (
    <SheetBody>
      <T v="h1">Emergency unlock</T>
      <T muted>{stopsLine(left, lockSettings?.emergencyResetAt)}</T>
      <HoldButton
        label="Hold to stop"
        ms={HOLD_MS}
        countdown
        kind="dark"
        disabled={left <= 0 || busy}
        onHoldChange={hushAlarm}
        onDone={stop}
      />
      <LinkBtn label="Never mind" onPress={() => router.back()} />
    </SheetBody>
  );
}
