import type { SquadUser } from '@brovik/shared';
import { router } from 'expo-router';

import { squadApi } from '@/api/squad';
import { AppBlocker } from '@/native/app-blocker';
import { createFor } from '@/store';
import { sheetHref } from '@/ui';

import { readOwnScreenTime } from '../week/own-screen-time';

interface Asks {
  /** Who would like to compare screen time, as of the last check that found somebody. */
  askers: SquadUser[];
  /** The sheet that a check opened hasn't closed yet. */
  shown: boolean;
}

const asks = createFor<Asks>('account', () => ({ askers: [], shown: false }));

export const screenTimeAskers = () => asks.getState().askers;
export const screenTimeAskClosed = () => asks.setState({ shown: false });

let running = false;

/** Shows friends' asks for screen time, to who could turn it on and hasn't. */
export async function checkScreenTimeAsks(): Promise<void> {
  if (asks.getState().shown || running || !AppBlocker.canCountScreenTime()) return;
  running = true;
  try {
    if ((await readOwnScreenTime()) === 'on') return;
    const { askers } = await squadApi.screenTimeAsks();
    if (askers.length === 0 || asks.getState().shown) return;
    asks.setState({ askers, shown: true });
    router.push(sheetHref('screen-time-ask'));
  } catch {
    // The next check tries again.
  } finally {
    running = false;
  }
}
