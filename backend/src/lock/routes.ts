/*
 * Connects the lock's HTTP routes to the rules that change a lock. A route that changes something
 * hands a rule to `locks.change`, which first brings the lock up to the present, then applies the
 * rule and stores the result. The rules therefore see the lock as it is now, and not as it was
 * last stored. A rule can return nothing but a lock, so what else a route has to tell leaves the
 * rule through a variable outside it.
 */
import {
  type AllModeOptionsResult,
  changesOf,
  type EmergencyUnlockResult,
  LockModeOptionsSchema,
  type LockResult,
  LockToggleRequestSchema,
  type LockToggleResult,
  type ModeOptionsResult,
  PairTagRequestSchema,
  type PairTagResult,
  type ReinstalledResult,
  UpdateLockSettingsSchema,
} from '@brovik/shared';
import { z } from 'zod';
import { ALARMS } from '../alarms/alarms';
import { computerOf, isFromComputer } from '../computers/headers';
import type { Feature } from '../context';
import { emergencyUnlock, whyNoUnlock } from './emergency';
import { optionsOf } from './lock';
import { changeSettings, changesByComputer, pairBlock, unpairBlock } from './settings';
import { toggleLock } from './toggle';

/** The Focus Lock: what holds now, starting and ending it, its settings, those of its modes and the Block. */
export const lock: Feature = ({ app, computers, locks, records }) => {
  // The visit is noted before the answer is put together, because the answer also says whether a
  // computer is linked and active.
  app.get('/lock', (request): LockResult => {
    const computer = isFromComputer(request) && computerOf(request);
    if (computer) computers.visit(request.userId, computer);
    return locks.answer(locks.read(request.userId));
  });

  app.patch(
    '/lock/settings',
    { schema: { body: UpdateLockSettingsSchema } },
    ({ userId, link, body }): LockResult =>
      locks.answer(
        locks.change(userId, (lock, at) =>
          changeSettings(lock, at, link ? changesByComputer(lock, body) : body),
        ),
      ),
  );

  app.get(
    '/v2/lock/mode-options',
    ({ userId }): AllModeOptionsResult => ({ options: locks.read(userId).modeOptions }),
  );

  app.put(
    '/v2/lock/mode-options/:modeId',
    {
      schema: { params: z.object({ modeId: z.string().min(1) }), body: changesOf(LockModeOptionsSchema) },
    },
    ({ userId, params: { modeId }, body }): ModeOptionsResult => {
      // Merged over what was set before: `strict` and later `breaksPerDay` leave both stored.
      // Defaults are not stored but filled in by `optionsOf` for the answer.
      const lock = locks.change(userId, (before) => ({
        ...before,
        modeOptions: { ...before.modeOptions, [modeId]: { ...before.modeOptions[modeId], ...body } },
      }));
      return { options: optionsOf(lock, modeId) };
    },
  );

  app.post('/lock/toggle', { schema: { body: LockToggleRequestSchema } }, (request): LockToggleResult => {
    const { userId, link } = request;
    // A computer has no Block at hand: a tag of its own would become the account's.
    const body = link ? { ...request.body, tagId: undefined } : request.body;
    // `freeSince` has to run before the change: its read moves a lock that has run out into the
    // history, where its end then limits how early the new one may begin.
    const who = {
      fromComputer: link !== undefined || isFromComputer(request),
      alarmTagId: records.of(userId).get(ALARMS)?.tagId,
      since: body.startedAt ? locks.freeSince(userId, Date.parse(body.startedAt)) : undefined,
    };
    let paired = false;
    const lock = locks.change(userId, (before, at) => {
      const after = toggleLock(before, at, body, who);
      // Ending a lock can make the tapped tag the account's Block, which shows only by comparing
      // the lock before and after.
      paired = after.settings.tagId !== before.settings.tagId;
      return after;
    });
    return { ...locks.answer(lock), locked: lock.settings.manualLock, paired: paired || undefined };
  });

  app.post('/lock/emergency-unlock', ({ userId }): EmergencyUnlockResult => {
    let error: string | undefined;
    // A refusal gives the lock back without spending an unlock, and the reason goes out in a
    // normal answer with `ok` false.
    const lock = locks.change(userId, (before, at) => {
      error = whyNoUnlock(before, at);
      return error ? before : emergencyUnlock(before, at);
    });
    return { ok: !error, error, state: locks.answer(lock).state };
  });

  app.post(
    '/lock/pair-tag',
    { config: { phoneOnly: true }, schema: { body: PairTagRequestSchema } },
    ({ userId, body }): PairTagResult => ({
      settings: locks.change(userId, (lock) => pairBlock(lock, body.tagId, body.replace)).settings,
    }),
  );

  app.delete(
    '/lock/pair-tag',
    ({ userId, link }): PairTagResult => ({
      settings: locks.change(userId, (lock) => unpairBlock(lock, link !== undefined)).settings,
    }),
  );

  // The lock lives here and not on the phone, so a reinstalled app finds it as it was.
  app.post('/lock/reinstalled', (): ReinstalledResult => ({ restarted: false }));
};
