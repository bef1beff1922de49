import { localDay, type PingState, type SquadUser } from '@brovik/shared';
import { router } from 'expo-router';

import { ApiError, failureText } from '@/api/req';
import { squadApi } from '@/api/squad';
import { createFor } from '@/store';
import { showToast } from '@/ui';

import { firstName } from '../people/names';
import { squadHref } from '../squad-href';

interface Pings {
  /** The local day on which this device last pinged a friend, by the friend's id. */
  sentOn: Record<string, string>;
  /** Whom the ping sheet is about. */
  target?: SquadUser;
}

export const usePings = createFor<Pings>('account', () => ({ sentOn: {} }));

/** What the backend said about a friend, and what this device has sent since. */
export function usePingState(friendId: string, told: PingState | undefined): PingState | undefined {
  const sentOn = usePings((pings) => pings.sentOn[friendId]);
  return told !== 'locked' && sentOn === localDay() ? 'sent' : told;
}

/** Asks how to push a friend to lock in. */
export function openPing(target: SquadUser) {
  usePings.setState({ target });
  router.push(squadHref('/squad/ping'));
}

const isLockedNow = (failure: unknown) =>
  failure instanceof ApiError && failure.status === 409 && failure.answer.ping === 'locked';
/** Any other conflict says that the friend was pinged today, from another device. */
const isSentAlready = (failure: unknown) =>
  failure instanceof ApiError && failure.status === 409 && !isLockedNow(failure);

export async function sendPing({ userId, name }: SquadUser, anonymous: boolean): Promise<void> {
  usePings.setState(({ sentOn }) => ({ sentOn: { ...sentOn, [userId]: localDay() } }));
  try {
    await squadApi.ping(userId, anonymous);
  } catch (failure) {
    if (isSentAlready(failure)) return;
    usePings.setState(({ sentOn: { [userId]: _taken, ...others } }) => ({ sentOn: others }));
    const first = firstName(name);
    showToast({
      text: isLockedNow(failure)
        ? `${first} just locked in.`
        : failureText(failure, `Couldn't ping ${first}.`),
    });
  }
}
