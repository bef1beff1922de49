/*
 * Tests the alarm routes through real calls to one test backend, which all tests here share; each
 * test signs in for itself.
 */
import type { Alarm, AlarmSettings } from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

test('an alarm is created, replaced whole and deleted; the answer always has the whole list', async () => {
  const { call } = await backend.signIn();
  const save = async (alarm: object) =>
    (await call<{ settings: AlarmSettings; alarm: Alarm }>('POST /alarm', alarm)).body;
  // The snooze window is cut from 999 to 300 seconds, and the sound and `enabled` are filled in.
  const { alarm } = await save({ hour: 7, minute: 30, modeId: 'gym', label: 'Up', snoozeWindowSec: 999 });
  expect(alarm).toMatchObject({ modeId: 'gym', snoozeWindowSec: 300, soundName: 'siren', enabled: true });
  await save({ id: 'second', hour: 9, minute: 0 });

  // Moves the clock on, so that a kept `createdAt` can be told from a new one.
  backend.clock.now += 1000;
  // Leaves out the label and the mode: the label must fall back to its default and the mode must
  // go, not linger from the first save.
  const replaced = await save({ id: alarm.id, hour: 8, minute: 0 });
  expect(replaced.settings.alarms.map(({ hour }) => hour)).toEqual([8, 9]);
  expect(replaced.alarm).toMatchObject({ label: 'Alarm', createdAt: alarm.createdAt });
  expect(replaced.alarm.modeId).toBeUndefined();

  expect(await call(`DELETE /alarm/${alarm.id}`)).toMatchObject({
    body: { settings: { alarms: [{ id: 'second' }] } },
  });
});

test('any Block of the account stops an alarm, also twice and late; another tag does not', async () => {
  const { call } = await backend.signIn();
  await call('POST /lock/pair-tag', { tagId: 'block' });
  // `anyTag` is sent for the strange tag too, and must not be enough to stop the alarm.
  const stop = (tagId: string) =>
    call('POST /alarm/dismiss', { alarmId: 'a', tagId, anyTag: true, stoppedAt: '2026-06-01T05:00:00.000Z' });
  expect([(await stop('block')).status, (await stop('block')).status]).toEqual([200, 200]);
  expect(await stop('bus ticket')).toMatchObject({ status: 409, body: { error: expect.any(String) } });
});
