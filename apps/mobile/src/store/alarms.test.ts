import { AlarmSchema } from '@brovik/shared';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { accountRoutes } from '../../test/account';
import { fakeBackend, lateAnswer, refuse } from '../../test/fake-backend';
import { installApp, signedInApp } from '../../test/fresh-app';

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 2, 2, 6, 59) });
});
afterEach(() => vi.useRealTimers());

const STOPS = 'brovik.alarmStops';
const stored = () => JSON.parse(localStorage.getItem(STOPS) ?? '[]') as { alarmId: string }[];

async function signedIn() {
  const backend = fakeBackend({ ...accountRoutes('ann'), 'POST /alarm/dismiss': {} });
  const app = await signedInApp();
  const store = app.useStore.getState;
  await vi.waitFor(() => expect(store().alarmSettings).not.toBeNull());
  const dismissals = () => backend.requests.filter(({ path }) => path === '/alarm/dismiss');
  return { app, backend, store, dismissals };
}

test('an alarm stopped without a connection counts, and is reported later with its time', async () => {
  const { app, backend, store, dismissals } = await signedIn();
  await store().dismissAlarm('a1', 'block');
  backend.away = true;
  expect(await store().dismissAlarm('a2', 'block')).toEqual({ ok: true });
  expect(await store().dismissAlarm('a3', 'other')).toEqual({
    ok: false,
    error: 'Tap your paired tag to turn it off.',
  });
  await app.sendAlarmStops();
  expect(stored()).toHaveLength(1);
  backend.away = false;
  // A failing server has refused nothing.
  backend.routes['POST /alarm/dismiss'] = refuse(503);
  await app.sendAlarmStops();
  expect(stored()).toHaveLength(1);
  backend.routes['POST /alarm/dismiss'] = {};
  const before = dismissals().length;
  await Promise.all([app.sendAlarmStops(), app.sendAlarmStops()]);
  expect(
    dismissals()
      .slice(before)
      .map(({ body }) => body),
  ).toEqual([{ alarmId: 'a2', tagId: 'block', anyTag: true, stoppedAt: new Date().toISOString() }]);
  expect(localStorage.getItem(STOPS)).toBeNull();
});

test('a phone that knows of no Block takes none that the backend refuses', async () => {
  const { backend, store } = await signedIn();
  backend.routes['POST /alarm/dismiss'] = refuse(409);
  expect(await store().dismissAlarm('a1', 'library card')).toMatchObject({ ok: false });
  expect(stored()).toEqual([]);
});

test('a stop queued while others are sent is not lost; old and refused ones go', async () => {
  const { app, backend, store } = await signedIn();
  const hoursAgo = (hours: number) => new Date(Date.now() - hours * 3_600_000).toISOString();
  localStorage.setItem(
    STOPS,
    JSON.stringify([
      { alarmId: 'old', tagId: 't', stoppedAt: hoursAgo(13) },
      { alarmId: 'refused', tagId: 't', stoppedAt: hoursAgo(1) },
    ]),
  );
  const answer = lateAnswer(refuse(409));
  backend.routes['POST /alarm/dismiss'] = answer.route;
  const sending = app.sendAlarmStops();
  await vi.waitFor(() => expect(backend.requests.at(-1)?.path).toBe('/alarm/dismiss'));
  backend.away = true;
  await store().dismissAlarm('new', 't');
  answer.arrive();
  await sending;
  expect(stored().map(({ alarmId }) => alarmId)).toEqual(['new']);
});

test('at most twenty stops wait', async () => {
  const { backend, store } = await signedIn();
  backend.away = true;
  for (let n = 0; n < 21; n++) await store().dismissAlarm(`a${n}`, 'block');
  expect(stored().map(({ alarmId }) => alarmId)).toEqual(Array.from({ length: 20 }, (_, n) => `a${n + 1}`));
});

// 2 March 2026, 06:59, is a Monday.
test.each([
  ['a minute ahead', 7, 0, [], new Date(2026, 2, 2, 7)],
  ['this very minute', 6, 59, [], new Date(2026, 2, 3, 6, 59)],
  ['earlier on its only day', 6, 0, [1], new Date(2026, 2, 9, 6)],
  ['days that no week has', 7, 0, [9], new Date(2026, 2, 3, 7)],
])('the next ring of an alarm: %s', async (_what, hour, minute, days, next) => {
  const { nextFireEpochMs } = await installApp();
  expect(new Date(nextFireEpochMs(hour, minute, days))).toEqual(next);
});

/** A phone's alarm service that remembers what is armed. */
async function phone(ringing: string | null = null) {
  const armed = new Map<string, number>();
  vi.doMock('@/native/alarm-native', async (original) => {
    const { createAlarmNative } = await original<typeof import('@/native/alarm-native')>();
    return {
      AlarmNative: createAlarmNative({
        isSupported: () => true,
        getScheduled: async () => [...armed.keys()].map((alarmId) => ({ alarmId })),
        ringingNow: async () => ringing,
        cancelAlarm: async (id: string) => void armed.delete(id),
        scheduleAlarm: async (id: string, fire: number) => [armed.set(id, fire)],
      } as never),
    };
  });
  const app = await installApp();
  return { app, armed, off: vi.fn(async () => {}) };
}
afterEach(() => vi.doUnmock('@/native/alarm-native'));

const alarm = (id: string, fields: object = {}) => {
  const at = '2026-01-01T00:00:00Z';
  return AlarmSchema.parse({ id, hour: 7, minute: 0, createdAt: at, updatedAt: at, ...fields });
};
const today = (hour: number) => new Date(2026, 2, 2, hour).getTime();

test('the phone follows alarms that were changed, switched off or deleted elsewhere', async () => {
  const { app, armed, off } = await phone();
  await app.rearmAlarms([alarm('moved'), alarm('off'), alarm('gone'), alarm('same')], off);
  await vi.waitFor(() =>
    expect(Object.keys(JSON.parse(localStorage.getItem('brovik.alarmArmed') ?? ''))).toHaveLength(4),
  );
  await app.rearmAlarms([alarm('moved', { hour: 8 }), alarm('off', { enabled: false }), alarm('same')], off);
  expect([...armed]).toEqual([
    ['same', today(7)],
    ['moved', today(8)],
  ]);
});

test('who has signed out is not woken: nothing could stop the alarm', async () => {
  const settings = { userId: 'ann', alarms: [alarm('a')], updatedAt: '2026-01-01T00:00:00Z' };
  const backend = fakeBackend({ ...accountRoutes('ann'), '/alarm': { settings } });
  const { app, armed } = await phone();
  const store = app.useStore.getState;
  await store().bootstrap();
  await store().phoneVerify('5550100', '123456');
  await vi.waitFor(() => expect(armed.size).toBe(1));
  backend.away = true;
  await store().signOut();
  expect(armed.size).toBe(0);
});

test.each(['rearmAlarms', 'refreshAlarm'] as const)(
  'an alarm that was moved elsewhere and rang here at its old time is set to the new one: %s',
  async (action) => {
    const settingsWith = (hour: number, updatedAt: string) => ({
      settings: { userId: 'ann', alarms: [alarm('once', { hour, updatedAt })], updatedAt },
    });
    const backend = fakeBackend({
      ...accountRoutes('ann'),
      '/alarm': settingsWith(7, '2026-01-01T00:00:00Z'),
    });
    const { app, armed } = await phone();
    const store = app.useStore.getState;
    await store().bootstrap();
    await store().phoneVerify('5550100', '123456');
    await vi.waitFor(() => expect([...armed]).toEqual([['once', today(7)]]));
    backend.routes['/alarm'] = settingsWith(8, new Date().toISOString());

    vi.setSystemTime(today(7) + 60_000);
    armed.clear();
    app.markAlarmStopped('once');
    await store()[action]();
    expect([...armed]).toEqual([['once', today(8)]]);
  },
);

test('an alarm that rings is left alone until its Block stopped it; a single one is then switched off', async () => {
  const { app, armed, off } = await phone('once');
  app.useStore.setState({ userId: 'ann' });
  localStorage.setItem('brovik.alarmArmed', JSON.stringify({ once: today(6) }));
  armed.set('once', today(6));
  await app.rearmAlarms([], off);
  expect(armed.has('once')).toBe(true);
  app.markAlarmStopped('once');
  await app.rearmAlarms([alarm('once', { hour: 6 })], off);
  expect(off).toHaveBeenCalledOnce();
  expect(armed.size).toBe(0);
  // Without a connection it stayed on, and three time zones further west that ring was at another time.
  localStorage.setItem('brovik.alarmArmed', JSON.stringify({ once: today(3) }));
  await app.rearmAlarms([alarm('once', { hour: 6 })], off);
  expect([off.mock.calls.length, armed.size]).toEqual([2, 0]);
  const setAnew = new Date(today(6) + 60_000).toISOString();
  await app.rearmAlarms([alarm('once', { hour: 6, updatedAt: setAnew })], off);
  expect([...armed]).toEqual([['once', today(24 + 6)]]);
});
