/*
 * Keeps each account's alarms and the tag of its Block, and settles how a ring ended. Changes to
 * the settings go through one helper, which settles past wake-ups before it stores anything. Stops
 * go to `wakeUps` instead, after a check of the tag or the spending of an emergency unlock from
 * the lock's state.
 */
import { randomUUID } from 'node:crypto';
import {
  AlarmDismissRequestSchema,
  AlarmEmergencyStopRequestSchema,
  type AlarmEmergencyStopResult,
  type AlarmSettings,
  AlarmSettingsSchema,
  type AlarmsResult,
  DeleteAlarmRequestSchema,
  type Done,
  PairAlarmTagRequestSchema,
  UpsertAlarmRequestSchema,
  type UpsertAlarmResult,
} from '@brovik/shared';
import type { Feature } from '../context';
import { Refusal } from '../http/refusal';
import { spendUnlock, whyNoneLeft } from '../lock/emergency';
import { keepBlockOfLockIn } from '../lock/settings';
import { iso } from '../time';
import { ALARMS, alarmFrom, withAlarm } from './alarms';

const MOST_ALARMS = 100;
const phoneOnly = { phoneOnly: true };

/** Wake-up alarms. They ring on the phone; here they are kept, and stopped with the Block. */
export const alarms: Feature = ({ app, locks, now, records, wakeUps }) => {
  const time = () => iso(now());
  // An account without stored settings gets the defaults, and reading them writes nothing.
  const settingsOf = (userId: string): AlarmSettings =>
    records.of(userId).get(ALARMS) ?? AlarmSettingsSchema.parse({ userId, updatedAt: time() });
  function change(userId: string, changes: Partial<AlarmSettings>) {
    // Has to come before the `put`: rings that are already past are settled while the settings
    // they rang under are still stored.
    wakeUps.settle(userId);
    return records.of(userId).put(ALARMS, { ...settingsOf(userId), ...changes, updatedAt: time() });
  }

  app.get('/alarm', ({ userId }): AlarmsResult => ({ settings: settingsOf(userId) }));

  app.post(
    '/alarm',
    { schema: { body: UpsertAlarmRequestSchema } },
    ({ userId, body }): UpsertAlarmResult => {
      const { alarms } = settingsOf(userId);
      // `||` also gives a new id to a request whose id is empty.
      const id = body.id || randomUUID();
      const old = alarms.find((alarm) => alarm.id === id);
      // Only a new alarm counts against the limit, so an account with 100 can still change the
      // ones it has.
      if (!old && alarms.length >= MOST_ALARMS)
        throw new Refusal(409, 'Delete an alarm first: you have 100.');
      const alarm = alarmFrom({ ...body, id }, old, time());
      return { settings: change(userId, { alarms: withAlarm(alarms, alarm) }), alarm };
    },
  );

  app.delete(
    '/alarm/:id',
    { schema: { params: DeleteAlarmRequestSchema } },
    ({ userId, params }): AlarmsResult => ({
      settings: change(userId, { alarms: settingsOf(userId).alarms.filter(({ id }) => id !== params.id) }),
    }),
  );

  // A stop made offline arrives late and perhaps twice, so nothing is kept that a second one would change.
  app.post(
    '/alarm/dismiss',
    { config: phoneOnly, schema: { body: AlarmDismissRequestSchema } },
    ({ userId, body }): Done => {
      const { tagId } = settingsOf(userId);
      const lockTagId = locks.read(userId).settings.tagId;
      // With no Block paired to either the alarms or the lock, the first tag is taken as the
      // account's own. After that the alarms' tag is accepted, and the lock's only if the request
      // says `anyTag`.
      if (!tagId && !lockTagId) change(userId, { tagId: body.tagId });
      else if (body.tagId !== tagId && !(body.anyTag && body.tagId === lockTagId)) {
        throw new Refusal(409, "That's not your account's Block.");
      }
      const stoppedAt = body.stoppedAt ? Date.parse(body.stoppedAt) : now();
      // A phone's clock may run ahead: a stop marked 07:05 that arrives at 07:04 counts as 07:04.
      wakeUps.stopped(userId, body.alarmId, Math.min(stoppedAt, now()), 'verav');
      return {};
    },
  );

  app.post(
    '/alarm/emergency-stop',
    { schema: { body: AlarmEmergencyStopRequestSchema } },
    ({ userId, body }): AlarmEmergencyStopResult => {
      // Has to come before the spending, or a second phone answering the same ring would cost
      // another unlock.
      if (wakeUps.isStopped(userId, body.alarmId)) return { ok: true };
      let error: string | undefined;
      // With none left, the lock goes back unchanged and the reason is carried out through
      // `error`. The caller gets it in a normal answer with `ok: false`, not as a refusal.
      locks.change(userId, (lock) => {
        error = whyNoneLeft(lock);
        return error ? lock : spendUnlock(lock);
      });
      if (!error) wakeUps.stopped(userId, body.alarmId, now(), 'emergency');
      return { ok: !error, error };
    },
  );

  app.post(
    '/alarm/pair-tag',
    { config: phoneOnly, schema: { body: PairAlarmTagRequestSchema } },
    ({ userId, body }): AlarmsResult => {
      const { tagId } = settingsOf(userId);
      // Pairing the same tag again passes without `replace`, so a repeated request does no harm.
      if (tagId && tagId !== body.tagId && !body.replace) {
        throw new Refusal(409, 'Another Block is paired with your alarms.');
      }
      // Runs before the change is stored, so if it throws, the old tag stays.
      if (tagId !== body.tagId) keepBlockOfLockIn(locks.read(userId).settings, body.tagId);
      return { settings: change(userId, { tagId: body.tagId }) };
    },
  );

  app.delete(
    '/alarm/pair-tag',
    ({ userId }): AlarmsResult => ({ settings: change(userId, { tagId: undefined }) }),
  );
};
