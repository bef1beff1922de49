/*
 * Pairs a tag for the lock and for the alarms, each through its own change function. The outcome
 * of the first decides the answer, and a failure of the second is swallowed.
 */
import { api } from '@/api/account';

import { type ActionResult, failed } from './action-result';
import { changeAlarms } from './alarm-records';
import { changeLock } from './untold-lock';

type Pairing = {
  pair: (tagId: string, replace?: boolean) => Promise<unknown>;
  unpair: () => Promise<unknown>;
};

const lock: Pairing = {
  pair: (tagId, replace) => changeLock(() => api.pairTag(tagId, replace)),
  unpair: () => changeLock(api.unpairTag),
};
const alarms: Pairing = {
  pair: (tagId, replace) => changeAlarms(() => api.pairAlarmTag(tagId, replace)),
  unpair: () => changeAlarms(api.unpairAlarmTag),
};

/** One Block serves the lock and the alarms. Where the user pairs it decides; the other follows as far as it can. */
const both = (first: Pairing, second: Pairing) => ({
  async pair(tagId: string, replace?: boolean): Promise<ActionResult> {
    try {
      // When this fails, the second is never asked, so it doesn't take a tag that the first
      // couldn't.
      await first.pair(tagId, replace);
    } catch (error) {
      return failed(error, "Couldn't pair that tag.");
    }
    await second.pair(tagId, replace).catch(() => {});
    return { ok: true };
  },
  async unpair() {
    // Unlike in `pair`, a failure here is thrown to the caller, and the second stays paired.
    await first.unpair();
    await second.unpair().catch(() => {});
  },
});

export const { pair: pairTag, unpair: unpairTag } = both(lock, alarms);
export const { pair: pairAlarmTag, unpair: unpairAlarmTag } = both(alarms, lock);
