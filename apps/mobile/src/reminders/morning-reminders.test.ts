/*
 * Tests the morning reminders in two ways: the whole sync against a fake phone, and the three
 * builders alone with plain data. The time zone is fixed for the file, while the clock, the stores
 * and the backend's answers are set before each test, so the expected dates can be written out.
 * `of` reads back what the fake phone holds of one kind.
 */
import {
  DEFAULT_FEATURES,
  DEFAULT_NOTIFICATION_PREFS,
  type GymProgramState,
  type GymWorkout,
} from '@brovik/shared';
import { afterAll, beforeEach, expect, test, vi } from 'vitest';

import { api } from '@/api/account';
import { scanApi } from '@/gym/body/scan-api';
import { useGymData } from '@/gym/data';
import { useFeaturesStore, useNotifPrefs } from '@/store/settings';
import { appState } from '@/store/state';

import { phone } from '../../test/fake-notifications';
import { syncMorningReminders } from './morning-reminders';
import { scanReminders, weighReminders, workoutReminders } from './reminders';

vi.mock('@/native/notifications', () => import('../../test/fake-notifications'));

// A zone with a clock change inside the coming week: mornings counted in steps of 24 hours would
// be an hour off from the 8th on.
vi.stubEnv('TZ', 'America/New_York');
afterAll(() => vi.unstubAllEnvs());

/**
 * Three days a week put workouts round(7 / 3) = 2 days apart, which the expected dates below rest
 * on.
 */
const program: GymProgramState = {
  programId: 'custom',
  startedOn: '2026-03-02',
  weeks: 8,
  customDays: ['Push', 'Pull', 'Legs'].map((name) => ({ id: name, name, exercises: [] })),
};
const lift = (date: string, title: string): GymWorkout => ({
  id: date,
  createdAt: '',
  date,
  title,
  exercises: [],
});
/**
 * The first 21 characters of a date's text reach as far as the minutes, as in "Fri Mar 06 2026
 * 07:30", and leave out seconds and zone.
 */
const of = (kind: string) =>
  [...phone.scheduled].filter(([id]) => id.includes(kind)).map(([, { when }]) => `${when}`.slice(0, 21));
const prefs = (changes: object) =>
  useNotifPrefs.setState({ synced: true, prefs: { ...DEFAULT_NOTIFICATION_PREFS, ...changes } });

beforeEach(() => {
  // The clocks go forward on Sunday the 8th.
  vi.setSystemTime(new Date('2026-03-05T08:00'));
  appState.setState({ userId: 'sam', ready: true });
  phone.scheduled.clear();
  phone.granted = true;
  prefs({});
  useFeaturesStore.setState({ features: DEFAULT_FEATURES });
  useGymData.setState({ loaded: true, program, workouts: [] });
  // The weigh-in reminders have to come without a trend too; they then name no weight.
  vi.spyOn(api, 'getNutritionTrend').mockRejectedValue(new Error('offline'));
  // A week after 28 February is 7 March, the first scan reminder expected below.
  vi.spyOn(scanApi, 'list').mockResolvedValue([{ date: '2026-02-28' } as never]);
});

test('every reminder comes at the morning time on the wall, also after the clocks have changed', async () => {
  await syncMorningReminders();
  // At 8:00 today's 7:30 is over, which leaves seven of the eight candidate days.
  expect(of('weigh')).toHaveLength(7);
  expect(of('weigh').every((at) => at.endsWith('2026 07:30'))).toBe(true);
  expect(of('workout')).toEqual(['Fri Mar 06 2026 07:30', 'Sun Mar 08 2026 07:30']);
  expect(of('scan')).toEqual([
    'Sat Mar 07 2026 07:30',
    'Sat Mar 14 2026 07:30',
    'Sat Mar 21 2026 07:30',
    'Sat Mar 28 2026 07:30',
  ]);
  // 720 is noon, still ahead at 8:00, so the first workout moves up to today.
  prefs({ morningMin: 720, weighIn: false });
  await syncMorningReminders();
  expect(of('weigh')).toEqual([]);
  expect(of('workout')[0]).toBe('Thu Mar 05 2026 12:00');
});

test('no reminder outlives its user, or the permission', async () => {
  await syncMorningReminders();
  expect(phone.scheduled.size).toBeGreaterThan(0);
  phone.granted = false;
  await syncMorningReminders();
  expect(phone.scheduled.size).toBe(0);

  phone.granted = true;
  await syncMorningReminders();
  expect(phone.scheduled.size).toBeGreaterThan(0);
  // By then nothing of the app is on show that could ask for it.
  appState.setState({ userId: null });
  // The account change starts the sync without handing out its promise, so the test looks until
  // the phone is empty.
  await vi.waitFor(() => expect(phone.scheduled.size).toBe(0));
});

const week = ['2026-03-10', '2026-03-11', '2026-03-12', '2026-03-13', '2026-03-14'];

test('the next workout is as far off as the program’s days are apart', () => {
  const next = (...lifts: GymWorkout[]) =>
    workoutReminders(week, program, lifts, '2026-03-10').map(({ day, title }) => [day, title]);
  expect(next()).toEqual([
    ['2026-03-10', 'Push today'],
    ['2026-03-12', 'Push today'],
  ]);
  // Push is done today, so Pull follows two days on.
  expect(next(lift('2026-03-10', 'Push'))).toEqual([
    ['2026-03-12', 'Pull today'],
    ['2026-03-14', 'Pull today'],
  ]);
  // Legs ends the round: Push is next, two days after the 9th and not after today.
  expect(next(lift('2026-03-09', 'Legs'))[0]).toEqual(['2026-03-11', 'Push today']);
});

test('who weighed in today is reminded from tomorrow on', () => {
  const last = { date: '2026-03-10', weightLb: 171.24 };
  expect(
    weighReminders(week, last, '2026-03-10', 'lb')
      .map(({ day, body }) => [day, body])
      .slice(0, 2),
  ).toEqual([
    ['2026-03-11', 'Step on the scale before you eat. Yesterday: 171.2 lb'],
    ['2026-03-12', 'Step on the scale before you eat.'],
  ]);
});

test('an overdue body scan is due this morning, and then every week', () => {
  // Due on the 9th, moved to the 10th as the first day given. The 8, 15, 22 and 29 days since the
  // last scan round to 1 to 4 weeks.
  const due = scanReminders(week, [{ date: '2026-03-02' }, { date: '2026-01-02' }]);
  expect(due.map(({ day }) => day)).toEqual(['2026-03-10', '2026-03-17', '2026-03-24', '2026-03-31']);
  expect(due.map(({ body }) => body.match(/was (.*) ago/)?.[1])).toEqual([
    'a week',
    '2 weeks',
    '3 weeks',
    '4 weeks',
  ]);
});
