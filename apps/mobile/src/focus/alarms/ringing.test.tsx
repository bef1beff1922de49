import { AlarmSchema } from '@brovik/shared';
import { act, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { accountRoutes, lockOf } from '../../../test/account';
import { fakeBackend, refuse } from '../../../test/fake-backend';
import { renderRoutes } from '../../../test/routes';

/** The phone: what it did, the alarms it holds, the one it rings itself, and the tag that lies near it. */
const phone = vi.hoisted(() => ({
  log: [] as string[],
  armed: [] as string[],
  ringing: null as string | null,
  tag: null as string | null,
}));
const note = (text: string) => async () => void phone.log.push(text);

vi.mock('@/native/nfc-reader', () => ({ scanTokenOnce: async () => phone.tag }));
vi.mock('./sound/siren', () => ({
  startSiren: (name = 'siren') => phone.log.push(`sound ${name}`),
  stopSiren: () => phone.log.push('silence'),
  holdSiren: (on: boolean) => phone.log.push(on ? 'hold' : 'sound again'),
  setSirenRinging: () => phone.log.push('the service sounds'),
}));
vi.mock('@/native/alarm-native', async (original) => {
  const { createAlarmNative } = await original<typeof import('@/native/alarm-native')>();
  const service = {
    isSupported: () => true,
    ringingNow: async () => phone.ringing,
    getScheduled: async () => phone.armed.map((alarmId) => ({ alarmId })),
    scheduleAlarm: async (id: string) => {
      phone.armed.push(id);
      return [phone.log.push(`arm ${id}`)];
    },
    cancelAlarm: (id: string) => {
      phone.armed = [];
      phone.log.push(`cancel ${id}`);
      return Promise.reject(new Error('The service is busy.'));
    },
    holdBackstop: note('will ring on'),
    lockVolume: note('full volume'),
    unlockVolume: note('volume free'),
  };
  return { AlarmNative: createAlarmNative(service as never) };
});

beforeEach(() => {
  localStorage.clear();
  Object.assign(phone, { log: [], armed: [], ringing: null });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => vi.restoreAllMocks());

const at = '2026-01-01T00:00:00Z';
const alarm = AlarmSchema.parse({
  id: 'a1',
  label: 'Rise',
  hour: 6,
  minute: 30,
  repeatDays: [1],
  soundName: 'radar',
  modeId: 'deep',
  createdAt: at,
  updatedAt: at,
});

/** The ringing screen of an alarm, on a phone whose account has the alarm above. */
async function ring(alarmId: string, meanwhile: Record<string, object> = {}) {
  const backend = fakeBackend({
    ...accountRoutes('ann'),
    '/lock': lockOf('ann', { modes: [{ id: 'default' }, { id: 'deep', name: 'Deep work' }] }),
    '/v2/lock/sessions': { sessions: [] },
    '/alarm': { settings: { userId: 'ann', alarms: [alarm], tagId: 'block', updatedAt: at } },
    'POST /alarm/dismiss': ({ body }) =>
      (body as { tagId: string }).tagId === 'block' ? {} : refuse(409, "That's not your account's Block."),
    'POST /alarm/emergency-stop': { ok: false, error: 'None left.' },
    'POST /alarm/pair-tag': refuse(409),
    'POST /lock/pair-tag': refuse(409),
    'PATCH /lock/settings': lockOf('ann'),
    'POST /lock/toggle': { ...lockOf('ann'), locked: true, paired: true },
  });
  const { useStore, sendAlarmStops } = await import('@/store');
  const store = useStore.getState();
  await store.bootstrap();
  await store.phoneVerify('5550100', '123456');
  await vi.waitFor(() => {
    expect(useStore.getState().lockSettings).not.toBeNull();
    expect(localStorage.getItem('brovik.alarmArmed')).toContain('a1');
  });
  phone.log.length = 0;
  Object.assign(backend.routes, meanwhile);
  const { RingingScreen } = await import('./ringing-screen');
  renderRoutes(
    {
      './alarm-ringing.tsx': { default: RingingScreen },
      './lock/index.tsx': { default: () => 'Home' },
      './lock/alarm.tsx': { default: () => 'Editor' },
    },
    `/alarm-ringing?alarmId=${alarmId}`,
  );
  await act(async () => {});
  const user = userEvent.setup();
  const tap = async (tag: string) => {
    // While a tag is read, a press does nothing.
    await screen.findByText('Tap your Block to stop it');
    phone.tag = tag;
    return user.click(screen.getByRole('button', { name: 'Stop the alarm with your Block' }));
  };
  const sent = () =>
    backend.requests
      .filter(({ method }) => method !== 'GET')
      .map(({ method, path, body }) => [method, path, body]);
  return { backend, sent, tap, sendAlarmStops };
}

test('a strange tag stops nothing; the Block does, whatever the phone says, and the lock-in begins', async () => {
  const { sent, tap } = await ring('a1');
  expect(phone.log).toEqual(['full volume', 'sound radar']);
  expect(screen.getByRole('heading', { name: '6:30' })).toBeTruthy();
  expect(screen.getByText('Then Deep work locks.')).toBeTruthy();

  await tap('library card');
  expect(phone.log).not.toContain('silence');

  const before = sent().length;
  await tap('block');
  await screen.findByText('Editor');
  expect(phone.log.slice(2, 5)).toEqual(['silence', 'volume free', 'cancel a1']);
  await vi.waitFor(() =>
    expect(sent().slice(before)).toEqual([
      [
        'POST',
        '/alarm/dismiss',
        { alarmId: 'a1', tagId: 'block', anyTag: true, stoppedAt: expect.any(String) },
      ],
      ['PATCH', '/lock/settings', { activeModeId: 'deep' }],
      ['POST', '/lock/pair-tag', { tagId: 'block' }],
      ['POST', '/lock/toggle', { locked: true, startedAt: expect.any(String) }],
      ['POST', '/events', expect.anything()],
    ]),
  );
  expect(phone.armed).toEqual(['a1']);
});

const unanswered: (() => void)[] = [];
const silent = () =>
  new Promise<object>((answer) => {
    unanswered.push(() => answer(refuse(503)));
  });
afterEach(() => {
  for (const answer of unanswered.splice(0)) answer();
});
test.each<[string, object]>([
  ['is failing', refuse(503)],
  ['takes the request and says nothing', silent],
  ['no longer knows the session', refuse(401)],
])('the Block stops the alarm while the backend %s', async (_what, answer) => {
  const { backend, tap } = await ring('a1');
  for (const route of Object.keys(backend.routes)) backend.routes[route] = answer;
  await tap('block');
  await screen.findByText('Editor');
  expect(phone.log).toContain('silence');
});

test('an alarm whose account was deleted meanwhile stops with any Block', async () => {
  const { backend, tap } = await ring('a1');
  for (const route of Object.keys(backend.routes)) backend.routes[route] = refuse(401);
  const { useStore } = await import('@/store');
  await act(() => useStore.getState().refresh());
  expect(useStore.getState().userId).toBeNull();
  expect(phone.log).not.toContain('silence');
  await tap('block');
  await screen.findByText('Editor');
  expect(phone.log).toContain('silence');
});

test.each([
  ['before it rang', true],
  ['while it rings, on another device', false],
])('an alarm whose mode was deleted starts no lock-in: %s', async (_when, isKnown) => {
  const { backend, sent, tap } = await ring('a1');
  const { useStore } = await import('@/store');
  backend.routes['/lock'] = lockOf('ann');
  if (isKnown) {
    await act(() => useStore.getState().refreshLock());
    expect(screen.getByText('No snooze.')).toBeTruthy();
  }
  const before = sent().length;
  await tap('block');
  await screen.findByText('Editor');
  await vi.waitFor(() => expect(phone.armed).toEqual(['a1']));
  await act(async () => {});
  expect(
    sent()
      .slice(before)
      .map(([, path]) => path),
  ).toEqual(['/alarm/dismiss']);
});

test('without a connection the Block still stops it, and the stop is told later', async () => {
  const { backend, sent, tap, sendAlarmStops } = await ring('a1');
  backend.away = true;
  await tap('library card');
  expect(phone.log).not.toContain('silence');
  await tap('block');
  await screen.findByText('Editor');
  expect(phone.log).toContain('silence');

  backend.away = false;
  const before = sent().length;
  await sendAlarmStops();
  const stops = sent().filter(([, path], place) => place >= before && path === '/alarm/dismiss');
  expect(stops).toEqual([
    [
      'POST',
      '/alarm/dismiss',
      { alarmId: 'a1', tagId: 'block', anyTag: true, stoppedAt: expect.any(String) },
    ],
  ]);
});

test('an alarm that the account does not have is left, unless the phone itself rings it', async () => {
  await ring('stray');
  await screen.findByText('Home');
  expect(phone.log).toEqual([]);
});

test('a link to an unknown alarm holds nobody while the backend says nothing', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  await ring('stray', { '/alarm': silent });
  expect(screen.getByRole('heading', { name: 'Alarm' })).toBeTruthy();
  await act(() => vi.advanceTimersByTimeAsync(10_000));
  vi.useRealTimers();
  await screen.findByText('Home');
  expect(phone.log).toEqual([]);
});

test('the phone rings on when the app is closed, until the alarm was stopped', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  await ring('a1');
  await act(() => vi.advanceTimersByTimeAsync(8000));
  expect(phone.log.at(-1)).toBe('will ring on');
  const { stopWithBlock } = await import('./stop-alarm');
  await stopWithBlock('a1', 'block');
  phone.log.length = 0;
  await act(() => vi.advanceTimersByTimeAsync(30_000));
  vi.useRealTimers();
  expect(phone.log).not.toContain('will ring on');
});

test('what the phone’s alarm service sounds, the app does not sound again', async () => {
  phone.ringing = 'old';
  await ring('old');
  expect(phone.log).toEqual(['full volume', 'the service sounds']);
  expect(screen.getByRole('heading', { name: 'Alarm' })).toBeTruthy();
});

test('an emergency stop that is refused lets the alarm sound again; one that is granted ends it', async () => {
  const { backend } = await ring('a1');
  const { hushAlarm, stopInEmergency } = await import('./stop-alarm');
  hushAlarm(true);
  expect(await stopInEmergency('a1')).toBe('None left.');
  expect(phone.log.slice(2)).toEqual(['hold', 'sound again']);

  backend.routes['POST /alarm/emergency-stop'] = { ok: true };
  expect(await stopInEmergency('a1')).toBeUndefined();
  expect(phone.log.slice(4, 7)).toEqual(['silence', 'cancel a1', 'volume free']);
});
