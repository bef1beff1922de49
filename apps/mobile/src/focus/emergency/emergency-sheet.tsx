/*
 * Ends a lock without the Block, at the price of one of a limited number of unlocks. The sheet
 * explains the effect and what is left, and a completed hold sends emergencyUnlock. It closes
 * after a success, or by itself once the store says that the lock is over.
 */
import { unlockEffect } from '@brovik/shared';
import { useEffect, useState } from 'react';

import { HoldButton } from '@/focus/hold/hold-button';
import { LockLoading } from '@/focus/modes/lock-loading';
import { useHasBlock } from '@/focus/session/use-has-block';
import { useIsPosted } from '@/focus/session/use-is-posted';
import { useStore } from '@/store';
import { haptic, LinkBtn, SheetBody, showAlert, T, Title, useCloseTo } from '@/ui';

import { useUnlocksLeft } from './use-unlocks-left';

/**
 * The hold takes five seconds, which HoldButton counts down.
 */
const HOLD_MS = 5000;

/** The way out of a lock without the Block. */
export function EmergencySheet() {
  const { left, moreOn } = useUnlocksLeft();
  const [sending, setSending] = useState(false);
  const close = useCloseTo('/lock');
  const settings = useStore(({ lockSettings }) => lockSettings);
  // Compared strictly with false: a lockState that hasn't been read gives undefined, and the sheet
  // stays open.
  const isOver = useStore(({ lockState }) => lockState?.shouldLock === false);
  const hasBlock = useHasBlock('lock');
  const isPosted = useIsPosted();
  // Covers a lock that ends some other way while the sheet is open, such as by a tap on the Block.
  useEffect(() => {
    if (isOver) close();
  }, [isOver, close]);

  // busy blocks the button until the answer is in. A failure shows its reason and leaves the sheet
  // open, so the user can hold again.
  const unlock = async () => {
    setSending(true);
    const { ok, error } = await useStore.getState().emergencyUnlock();
    setSending(false);
    if (!ok) return showAlert("Couldn't unlock", error ?? 'Please try again.');
    haptic.rigid();
    close();
  };
  if (!settings)
    return (
      <SheetBody>
        <LockLoading height={180} />
      </SheetBody>
    );
  return (
    <SheetBody>
      <Title>Emergency unlock</Title>
      <T muted>
        {left > 0
          ? `${unlockEffect(settings, Date.now())}. ${left} left${moreOn ? `, more on ${moreOn}` : ''}.${isPosted ? ' Your friends see it.' : ''}`
          : `You've used them all. More come back ${moreOn ? `on ${moreOn}` : 'soon'}. ${hasBlock ? 'Your Block' : 'The Block on screen'} still ends it.`}
      </T>
      <HoldButton
        label="Hold to unlock"
        ms={HOLD_MS}
        countdown
        kind="dark"
        disabled={left <= 0}
        busy={sending}
        onDone={unlock}
      />
      <LinkBtn label="Never mind" onPress={close} />
    </SheetBody>
  );
}
