/*
 * Gives a row of the week board one small button that offers an act and then takes itself away: a
 * ping to a friend, or a friend request to somebody who isn't one yet. Both hand NudgeButton a
 * step that runs from 'offer' over 'done' and 'leaving' to 'gone'. The ping itself goes out from
 * the sheet, so its step follows the shared ping state; the request is sent right here, so its
 * step follows the answer.
 */
import type { PingState, WeekStatsEntry } from '@brovik/shared';
import { useEffect, useRef, useState } from 'react';

import { dur, haptic } from '@/ui';

import { requestFriend } from '../people/add-friend';
import { firstName } from '../people/names';
import { NudgeButton, type NudgeStep } from './nudge-button';
import { openPing, usePingState } from './pings';

const CHECK_AFTER = 350;
const LEAVE_AFTER = 1100;
/** A friend request stays in sight for longer: nothing else on the board tells of it. */
const REQUEST_STAYS = 2500;

/** The button goes once the ping is on its way, and only while it is being looked at. */
function usePingStep(state: PingState | undefined): NudgeStep {
  const [step, setStep] = useState<NudgeStep>(state === 'ready' ? 'offer' : 'gone');
  const before = useRef(state);
  // The timed exit runs just for a change from 'ready' to 'sent' seen by this row; one that mounts
  // as 'sent' has no bell from the start. When a ping fails, the state turns back to 'ready', and
  // the cleanup stops the timers that would still hide the bell.
  useEffect(() => {
    const was = before.current;
    before.current = state;
    if (state === 'ready') return setStep('offer');
    if (was !== 'ready' || state !== 'sent') return setStep('gone');
    const timers = [
      setTimeout(setStep, CHECK_AFTER, 'done'),
      setTimeout(setStep, LEAVE_AFTER, 'leaving'),
      setTimeout(setStep, LEAVE_AFTER + dur.ease, 'gone'),
    ];
    return () => timers.forEach(clearTimeout);
  }, [state]);
  return step;
}

export function PingButton({ user, ping }: Pick<WeekStatsEntry, 'user' | 'ping'>) {
  const state = usePingState(user.userId, ping);
  const isReady = state === 'ready';
  const first = firstName(user.name);
  return (
    <NudgeButton
      step={usePingStep(state)}
      icon="bell"
      label={isReady ? `Ping ${first} to lock in` : `Pinged ${first} today`}
      disabled={!isReady}
      onPress={() => openPing(user)}
    />
  );
}

interface AddFriendButtonProps extends Pick<WeekStatsEntry, 'user' | 'friendship'> {
  /** They are friends now. */
  onFriends: () => void;
}

/** Asks somebody of the same squad to be a friend, or accepts. */
export function AddFriendButton({ user, friendship, onFriends }: AddFriendButtonProps) {
  const start = friendship === 'sent' ? 'gone' : 'offer';
  const [step, setStep] = useState<NudgeStep>(start);
  // A fresh read of the board wins over the local step: once it says 'sent', the button goes
  // without waiting for its timer.
  useEffect(() => setStep(start), [start]);
  useEffect(() => {
    if (step !== 'leaving') return;
    const timer = setTimeout(setStep, dur.ease, 'gone');
    return () => clearTimeout(timer);
  }, [step]);

  // Shows 'done' before the answer is there and goes back to 'offer' when it fails. An accepted
  // request stays at 'done' until onFriends has the board read again. The late step to 'leaving'
  // checks for 'done' first, so it can't undo a step taken in the meantime.
  const add = async () => {
    setStep('done');
    const answer = await requestFriend(user);
    if (!answer?.ok) {
      haptic.warning();
      setStep('offer');
    } else if (answer.status === 'accepted') onFriends();
    else setTimeout(() => setStep((now) => (now === 'done' ? 'leaving' : now)), REQUEST_STAYS);
  };
  const first = firstName(user.name);
  const offer = friendship === 'incoming' ? `Accept ${first}'s friend request` : `Add ${first} as a friend`;
  return (
    <NudgeButton
      step={step}
      icon="userPlus"
      label={step === 'offer' ? offer : `Friend request sent to ${first}`}
      feedback="success"
      onPress={add}
    />
  );
}
