/*
 * Lets the user end a lock by holding a button, after telling how many unlocks are left. The count
 * and the reset date come from the store, and the finished hold calls the store's unlock. Success
 * closes the sheet; a failure keeps it open with an alert.
 */
import { router } from 'expo-router';
import { useState } from 'react';

import { HoldButton } from '@/hold/hold-button';
import { useStore } from '@/store';
import { haptic, LinkBtn, SheetBody, showAlert, T } from '@/ui';

const HOLD_MS = 5000;
const shortDay = new Intl.DateTimeFormat(undefined, { month: 'short', day: 'numeric' });

/** What an emergency unlock does, and how many there are. */
export function unlocksLine(left: number, resetAt?: string): string {
  const date = resetAt && shortDay.format(new Date(resetAt));
  if (left === 0) {
    return `You've used them all. More come back ${date ? `on ${date}` : 'soon'}. Your Block still ends it.`;
  }
  return `This ends the lock now. ${left} left${date ? `, more on ${date}` : ''}. Your friends see it.`;
}

/** The way out of a lock without the Block. */
export function EmergencySheet() {
  const { lockState, lockSettings, emergencyUnlock } = useStore();
  const [sending, setSending] = useState(false);
  // The lock state's count goes before the settings' one. With neither loaded it is 0, which
  // disables the button.
  const left = lockState?.emergencyUnlocksRemaining ?? lockSettings?.emergencyUnlocksRemaining ?? 0;

  const unlock = async () => {
    // Disables the button while the request runs, so a second hold can't spend another unlock.
    setSending(true);
    const { ok, error } = await emergencyUnlock();
    setSending(false);
    if (!ok) return showAlert("Couldn't unlock", error ?? 'Please try again.');
    haptic.rigid();
    router.back();
  };
  return (
    <SheetBody>
      <T v="h1">Emergency unlock</T>
      <T muted>{unlocksLine(left, lockSettings?.emergencyResetAt)}</T>
      <HoldButton
        label="Hold to unlock"
        ms={HOLD_MS}
        countdown
        kind="dark"
        disabled={left === 0 || sending}
        onDone={unlock}
      />
      <LinkBtn label="Never mind" onPress={() => router.back()} />
    </SheetBody>
  );
}
