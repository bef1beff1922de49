import type { Channel } from '@brovik/shared';

import { api } from '@/api/account';

import { type ActionResult, failed } from './action-result';
import { takeRecords, whenSignedIn } from './state';

export async function refreshChannel() {
  if (!(await whenSignedIn())) return;
  try {
    const { channel, smsNumber } = await api.me();
    takeRecords({ channel: channel ?? null, smsNumber: smsNumber ?? null });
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
