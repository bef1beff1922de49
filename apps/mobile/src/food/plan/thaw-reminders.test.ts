/*
 * Runs syncThawReminders against a fake phone, whose map of scheduled reminders outlives each sync
 * as a real phone's would. The tests change the clock, the permission or the setting between two
 * syncs and look at what is left in the map.
 */
import type { MealPlan } from '@brovik/shared';
import { beforeEach, expect, test, vi } from 'vitest';

import { appState } from '@/store/state';

import { phone } from '../../../test/fake-notifications';
import { planOf as anyPlan, dishOf } from '../../../test/meal-plan';
import { syncThawReminders } from './thaw-reminders';

/**
 * Hoisted because mock factories run before the module's own constants exist. The mock hands out
 * this same object, so a test switches the setting by changing it in place.
 */
const prefs = vi.hoisted(() => ({ thaw: true }));
vi.mock('@/native/notifications', () => import('../../../test/fake-notifications'));
vi.mock('@/store/settings', () => ({ notifPrefs: async () => prefs }));

/**
 * Cooked on Sunday for Monday, Thursday and Friday; only the last two portions need a reminder.
 */
const chili = dishOf({ name: 'Chili', day: 6, days: [0, 3, 4], serves: 3 });
const prep = { day: 6, minutes: 60, steps: [] };
const planOf = (extra: object = {}) =>
  anyPlan({ weekStart: '2026-03-01', style: 'prep', meals: [chili], prep, ...extra });

const reminders = () => [...phone.scheduled.keys()];

beforeEach(() => {
  phone.granted = prefs.thaw = true;
  phone.scheduled.clear();
  // Without fake timers this moves only the date, so waitFor still polls in real time.
  vi.setSystemTime(new Date('2026-03-01T09:00:00'));
});

test('one evening’s reminder names the days whose meals thaw', async () => {
  expect(await syncThawReminders(planOf())).toBe(true);
  expect([...phone.scheduled.values()]).toMatchObject([
    {
      id: 'brovik-thaw-2026-03-01-3',
      when: new Date('2026-03-04T20:00:00'),
      body: "Move Thursday's and Friday's meals to the fridge so they thaw by tomorrow.",
    },
  ]);
});

// Weeks less than seven days apart overlap. Feb 28 is one day from Mar 1, whose reminder goes, but
// eight from Mar 8, whose reminder stays.
test('another prep day takes the old reminders away, but not those of other weeks', async () => {
  await syncThawReminders(planOf({ weekStart: '2026-03-08' }));
  await syncThawReminders(planOf());
  await syncThawReminders(planOf({ weekStart: '2026-02-28', prep: { day: 5, minutes: 60, steps: [] } }));
  expect(reminders().filter((id) => id.includes('03-01'))).toEqual([]);
  expect(reminders()).toContain('brovik-thaw-2026-03-08-3');
});

test('the next user is reminded of nothing that the one before has cooked', async () => {
  appState.setState({ userId: 'ana' });
  await syncThawReminders(planOf());
  expect(reminders()).toHaveLength(1);
  appState.setState({ userId: null });
  // The account change queues its cancelling without anyone awaiting it, so the test has to poll.
  await vi.waitFor(() => expect(reminders()).toEqual([]));
});

test.each<[string, () => Partial<MealPlan> | undefined, boolean]>([
  ['the evening has passed', () => void vi.setSystemTime(new Date('2026-03-04T20:30:00')), true],
  ['nothing is cooked ahead', () => ({ style: 'fresh' }), true],
  [
    'they are switched off',
    () => {
      prefs.thaw = false;
      return undefined;
    },
    false,
  ],
  [
    'the phone shows none',
    () => {
      phone.granted = false;
      return undefined;
    },
    false,
  ],
])('no reminder stays when %s', async (_, change, answer) => {
  // Sets the reminder that the second sync has to remove: cancelling comes before the checks that
  // end a sync early.
  await syncThawReminders(planOf());
  expect(await syncThawReminders(planOf(change()))).toBe(answer);
  expect(reminders()).toEqual([]);
});
