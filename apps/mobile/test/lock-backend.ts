import type { LockModeOptions, LockSession, LockToggleRequest, UpdateLockSettings } from '@brovik/shared';

import { Refusal } from '../../../backend/src/http/refusal';
import { newLock } from '../../../backend/src/lock/lock';
import { setTimer } from '../../../backend/src/lock/lock-ins';
import { type LockRule, lockAt } from '../../../backend/src/lock/passing-time';
import { changeSettings, pairBlock } from '../../../backend/src/lock/settings';
import { stateOf } from '../../../backend/src/lock/state';
import { toggleLock } from '../../../backend/src/lock/toggle';
import { type FakeRequest, refuse } from './fake-backend';

/** What a backend answers about one account's lock, by the backend's own rules and this test's clock. */
export function lockBackend(userId: string) {
  let lock = newLock(userId, Date.now());
  const sessions: LockSession[] = [];

  function change(rule?: LockRule) {
    const after = lockAt({ ...lock, finished: [] }, Date.now(), rule);
    lock = { ...after, settings: { ...after.settings, updatedAt: new Date().toISOString() } };
    sessions.push(...lock.finished);
    return { settings: lock.settings, state: stateOf(lock, { linked: true, active: true }) };
  }
  const answer =
    <Body>(rule: (body: Body) => LockRule) =>
    ({ body }: FakeRequest) => {
      try {
        return change(rule(body as Body));
      } catch (error) {
        if (error instanceof Refusal) return refuse(409, error.message);
        throw error;
      }
    };

  const toggle = (request: LockToggleRequest, fromComputer = false) =>
    change((before, at) => toggleLock(before, at, request, { fromComputer }));
  return {
    /** What other devices do and see. */
    toggle,
    change,
    isLocked: () => change().state.shouldLock,
    sessions,
    routes: {
      '/lock': () => change(),
      '/v2/lock/sessions': () => ({ sessions }),
      '/v2/lock/mode-options': { options: {} as Record<string, LockModeOptions> },
      'PATCH /lock/settings': answer<UpdateLockSettings>(
        (body) => (before, at) => changeSettings(before, at, body),
      ),
      'POST /lock/pair-tag': answer<{ tagId: string }>(
        ({ tagId }) =>
          (before) =>
            pairBlock(before, tagId),
      ),
      'POST /lock/toggle': answer<LockToggleRequest>(
        (body) => (before, at) => toggleLock(before, at, body, { fromComputer: false }),
      ),
      'POST /v2/lock/timer': ({ body }: FakeRequest) => {
        change((before, at) => setTimer(before, at, Date.parse((body as { endsAt: string }).endsAt)));
        return { timer: lock.timer };
      },
    },
  };
}
