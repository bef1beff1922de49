/*
 * Drives the cook run through its store on a fake clock and checks the timers, notifications,
 * texts and lock screen card that follow. One starter recipe is scheduled into five steps, and
 * beforeEach begins that week at epoch 0, so expected times read as minutes since the start. The
 * tests move on with finishStep or skipStep and let time pass with `wait`; afterEach ends the run,
 * so that it doesn't leak into the next test.
 */
import {
  FUEL_STARTER_RECIPES,
  type FuelRecipe,
  prepTasks,
  type ScheduledPrepStep,
  schedulePrep,
} from '@brovik/shared';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { cookCard } from '@/live-cards/cook-card';

import { fuelApi } from '../../fuel/fuel-api';
import { cancelNotification, notifyIn } from '../../fuel/timer-alerts';
import {
  beginRun,
  type Cooking,
  cookingNow,
  endRun,
  finishStep,
  skipStep,
  stillRunning,
  storeCooked,
  takeEnded,
  useCookRun,
} from './cook-run';
import { besideText, cookedText, howText, nextText } from './cook-texts';

// The id carries the seconds asked for, so a cancelled notification can be traced to its timer.
vi.mock('../../fuel/timer-alerts', () => ({
  notifyIn: vi.fn(async (seconds: number) => `after ${seconds}`),
  cancelNotification: vi.fn(async () => {}),
}));

type Step = ScheduledPrepStep;
const MINUTE = 60_000;
const chicken = {
  ...FUEL_STARTER_RECIPES.find(({ starterId }) => starterId === 'chicken-rice'),
  id: 'c',
} as FuelRecipe;
/** Season, roast (1 + 34 min), cook the rice (2 + 18), steam the broccoli (3 + 7), pack. */
const schedule = schedulePrep(prepTasks([chicken]));
const { steps, wallMin } = schedule;
const planned = [{ recipe: chicken, servings: 4 }];
const week: Cooking = { weekStart: '2025-03-03', planned, schedule };
const nextWeek: Cooking = { weekStart: '2025-03-10', planned: [], schedule: schedulePrep([]) };
const [season, roast, rice, steam, pack] = steps as [Step, Step, Step, Step, Step];
/**
 * Reads the store anew on each call: a change replaces the run, so one kept from before would be
 * stale.
 */
const run = () => {
  const held = useCookRun.getState().run;
  if (!held) throw new Error('Nothing is cooking');
  return held;
};
/**
 * Moves Date.now() along and also lets pending promises settle.
 */
const wait = (minutes: number) => vi.advanceTimersByTimeAsync(minutes * MINUTE);

// The clock has to be faked first, since beginRun takes its start times from it.
beforeEach(() => {
  vi.useFakeTimers({ now: 0 });
  beginRun(week);
});
// Ending the run may cancel notifications, so the mocks are cleared after it.
afterEach(() => {
  endRun();
  vi.useRealTimers();
  vi.clearAllMocks();
});

test('what cooks on its own goes on as a timer from when its step was shown, and is announced', async () => {
  finishStep(season);
  await wait(3);
  finishStep(roast);
  finishStep(rice);
  // No time passes, but the notification ids arrive in a promise and are written to the timers
  // here.
  await wait(0);
  expect(run()).toMatchObject({ index: 3, stepStartedAt: 3 * MINUTE });
  // The roast was shown at 0 and takes 35 min; 3 have passed, so 32 are left.
  expect(notifyIn).toHaveBeenCalledWith(
    32 * 60,
    'Roast the chicken thighs: done',
    'Chicken + rice · time for the next step.',
  );
  const { running } = run();
  expect(stillRunning(running, Date.now()).map(({ label, endsAt }) => [label, endsAt / MINUTE])).toEqual([
    ['Roast the chicken thighs', 35],
    ['Cook the rice', 23],
  ]);
  expect(besideText(steam, running, Date.now())).toBe(
    'While roast the chicken thighs runs · 32 min left in the oven',
  );
  // At minute 23 the rice is just due, as an end equal to now counts as ended; the roast has 12
  // min to go.
  await wait(20);
  expect(takeEnded(Date.now())).toMatchObject([{ label: 'Cook the rice' }]);
  expect(takeEnded(Date.now())).toEqual([]);
  endRun();
  // The rice's notification is cancelled as well, although that timer has already been taken.
  expect(vi.mocked(cancelNotification).mock.calls).toEqual([['after 1920'], ['after 1200']]);
});

test('a step that took its time, or was skipped, leaves no timer', async () => {
  skipStep();
  // The roast's 35 min are over exactly now, so nothing of it is left to time.
  await wait(35);
  finishStep(roast);
  skipStep();
  expect(run()).toMatchObject({ index: 3, running: [] });
});

test('the same steps go on where they were, others begin anew', () => {
  skipStep();
  // A new array with the same step ids gives the same key.
  beginRun({ ...week, schedule: { ...schedule, steps: [...steps] } });
  expect(run().index).toBe(1);
  beginRun({ ...week, schedule: { ...schedule, steps: steps.slice(1) } });
  expect(run().index).toBe(0);
});

test('a week that ends meanwhile is cooked to its end, unless the new one has something to cook', () => {
  expect(cookingNow(nextWeek, run())).toEqual(week);
  expect(cookingNow(nextWeek, null)).toBe(nextWeek);
  // Within the same week an emptied plan wins over the run.
  expect(cookingNow({ ...week, planned: [], schedule: nextWeek.schedule }, run()).planned).toEqual([]);
  const planned = { ...nextWeek, schedule };
  expect(cookingNow(planned, run())).toBe(planned);
});

test('after a failure only the servings that are missing are stored again', async () => {
  const cooked = vi.spyOn(fuelApi, 'cooked').mockImplementation(async (id) => {
    // The first round makes calls 1 and 2, so 'b' fails; its second try is call 3 and passes.
    if (id === 'b' && cooked.mock.calls.length < 3) throw new Error('no connection');
  });
  const planned = ['a', 'b'].map((id) => ({ recipe: { id } as FuelRecipe, servings: 2 }));
  await expect(storeCooked(planned)).rejects.toThrow('no connection');
  await storeCooked(planned);
  expect(cooked.mock.calls.map(([id]) => id)).toEqual(['a', 'b', 'b']);
});

test('the texts say what to do, what follows and how long it took', async () => {
  // Without a detail the text is made from the minutes. The match stops at "Tap Done", as the
  // ending depends on whether notifications are available.
  expect(howText({ ...rice, detail: undefined })).toMatch(
    /^2 min hands on, then 18 min on its own\. Tap Done/,
  );
  expect(howText(pack)).toBe('5 min hands on.');
  expect(nextText(roast, rice)).toBe('In about 1 min, while this one roasts');
  // Packing waits for the roast. The broccoli is done after 3 + 7 = 10 min, before packing begins,
  // so no "while" is added.
  expect(nextText(steam, pack)).toBe('In about 32 min');
  await wait(40);
  for (const _ of steps) skipStep();
  expect(cookedText(planned, wallMin, run())).toBe('Chicken + rice × 4. Planned at 44 min, took 40 min.');
  expect(cookedText(planned, wallMin, null)).toBe('Chicken + rice × 4. Planned at 44 min.');
});

test('how long it took is said once nothing cooks on its own anymore', async () => {
  for (const step of steps) finishStep(step);
  expect(cookedText(planned, wallMin, run())).toBe('Chicken + rice × 4. Planned at 44 min.');
  await wait(50);
  // Marks the timers as ended, without which no duration is given. It counts to the roast's end at
  // 35, not to now at 50.
  takeEnded(Date.now());
  expect(cookedText(planned, wallMin, run())).toBe('Chicken + rice × 4. Planned at 44 min, took 35 min.');
});

test('the card on the lock screen counts down the step, then what still cooks', () => {
  finishStep(season);
  finishStep(roast);
  expect(cookCard(steps, 4, run(), 0)).toEqual({
    kind: 'cook',
    title: 'Chicken + rice · step 3 of 5',
    url: '/fuel/cook',
    endsAt: 20 * MINUTE,
    progressFrom: 0,
    bigUnit: 'rice cooker',
    sideTop: 'Makes',
    sideStrong: '4 meals',
    linePrefix: 'Next: ',
    lineStrong: 'steam the broccoli',
    lineMuted: 'then pack',
    compactLabel: 'Rice cooker',
    expandedKey: 'Cook the rice',
  });
  // The rice's 20 min are over at minute 30, so the card turns to the roast, which ends at 35.
  const late = cookCard(steps, 0, run(), 30 * MINUTE);
  expect(late).toMatchObject({ endsAt: 35 * MINUTE, bigUnit: 'oven', compactLabel: 'Oven' });
  expect(late).not.toHaveProperty('progressFrom');
  skipStep();
  skipStep();
  // By minute 36 the roast and the last step have both run out, so a step number takes the
  // countdown's place.
  expect(cookCard(steps, 0, run(), 36 * MINUTE)).toMatchObject({ big: 'Step 5', lineMuted: 'Last step' });
  skipStep();
  // Past the last step there is no card, even at time 0, when the roast's timer would still run.
  expect(cookCard(steps, 0, run(), 0)).toBeUndefined();
});
