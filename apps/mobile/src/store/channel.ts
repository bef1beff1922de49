import type { Channel } from '@brovik/shared';

import { api } from '@/api/account';

import { writeSessionCache } from './account-keys';
import { type ActionResult, failed } from './action-result';
import { removeStored } from './device-storage';
import { GUEST } from './guest';
import { appState, takeRecords, whenSignedIn } from './state';

/** Reads who the user is and how to reach them: another device may have changed either. */
export async function refreshChannel() {
  if (!(await whenSignedIn())) return;
  const { profile: before } = appState.getState();
  try {
    const { profile, channel, smsNumber } = await api.me();
    takeRecords({ channel: channel ?? null, smsNumber: smsNumber ?? null });
    // Perhaps saved to a number on another device, the account is no guest's any more.
    if (channel?.phone) await removeStored(GUEST + profile.id);
    // What was saved here meanwhile is newer.
    if (appState.getState().profile !== before) return;
    takeRecords({ profile });
    await writeSessionCache(profile);
  } catch (error) {
    console.warn('[store] refreshChannel failed:', error);
  }
}

export async function updateChannel(change: Partial<Channel>) {
  takeRecords({ channel: (await api.updateChannel(change)).channel });
}

export async function verifyChannelPhone(phone: string, code: string): Promise<ActionResult> {
  try {
    takeRecords({ channel: (await api.verifyChannelPhone(phone, code)).channel });
    return { ok: true };
  } catch (error) {
    return failed(error, "That code didn't work. Try again.");
  }
}
