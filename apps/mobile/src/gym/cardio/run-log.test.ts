/*
 * Tests the way from a stopped run to a saved workout: what the form offers, how typed texts
 * become a block, which numbers are dropped, and what is sent to the backend. The backend's create
 * call is replaced by one that echoes its input, so the tests can check exactly what was sent.
 */
import {
  CARDIO_LIBRARY,
  type CardioBlock,
  type CardioPlan,
  DEFAULT_PRIVACY,
  type GymWorkoutInput,
  localDay,
} from '@brovik/shared';
import { beforeEach, expect, test, vi } from 'vitest';

import { gymApi, useGymData } from '@/gym/data';
import { usePrivacy } from '@/store/settings';

import { cardioBlock, leftOut, measuredLog, saveRun } from './run-log';
import type { CardioRun } from './timeline';

const plan = CARDIO_LIBRARY.find(({ id }) => id === 'intervals_1min') as CardioPlan;
/**
 * Starts one second after the epoch and runs for 1440 seconds, so 24 minutes are measured. The
 * stop is at 1000 + 1,440,000 ms.
 */
const run: CardioRun = { plan, startedAt: 1000, stoppedAt: 1_441_000, banked: 1440, skipped: 0 };
const typed = (minutes: string, distance = '', heartRate = '') => ({ minutes, distance, heartRate });

test('what was measured stands for numbers that can’t be', () => {
  expect(measuredLog(run).minutes).toBe('24');
  // A decimal comma is read like a point, and the heart rate is rounded to a whole number.
  expect(cardioBlock(run, typed('30', '2,5', '145.4'))).toMatchObject({
    minutes: 30,
    distanceMi: 2.5,
    avgHr: 145,
    rounds: 10,
    placement: 'session',
  });
  // Each number is too high. The minutes fall back to the 24 that were measured, while distance
  // and heart rate have nothing to fall back to and are left out.
  const measured = cardioBlock(run, typed('601', '2500', '250'));
  expect([measured?.minutes, measured?.distanceMi, measured?.avgHr]).toEqual([24, undefined, undefined]);
  // A timer left running for 12 hours measures 720 minutes, which are cut to 600.
  const forgotten = { ...run, plan: { ...plan, intervals: undefined, minutes: 30 }, banked: 12 * 3600 };
  expect(cardioBlock(forgotten, typed(''))?.minutes).toBe(600);
});

// An empty field isn't reported, since nothing was typed that could be lost.
test('the user is told which typed numbers aren’t saved', () => {
  const missing = (distance: string, heartRate: string) => {
    const log = typed('30', distance, heartRate);
    return leftOut(log, cardioBlock(run, log) as CardioBlock);
  };
  expect(missing('2.5', '118')).toBeUndefined();
  expect(missing('', '')).toBeUndefined();
  expect(missing('2.5', '18')).toBe('the heart rate of 18');
  expect(missing('250', '18')).toBe('the distance of 250 and the heart rate of 18');
});

// Two parts are minutes and seconds, three are hours, minutes and seconds. 22:17 is 22 + 17 / 60,
// kept to two decimals as 22.28, and 1:13:00 is 73 minutes.
test('a time copied from a watch keeps its seconds and hours', () => {
  const times = ['22.5', '22:30', '22:17', '1:13:00'];
  expect(times.map((time) => cardioBlock(run, typed(time))?.minutes)).toEqual([22.5, 22.5, 22.28, 73]);
});

// The 29 minutes are a suggestion in the field. Once the field is emptied there is no measured
// time to fall back to, so there is no block to save.
test('the plan’s minutes are offered for cardio without the timer, never logged unseen', () => {
  const untimed: CardioRun = { plan, banked: 0, skipped: 0 };
  expect(measuredLog(untimed).minutes).toBe('29');
  expect(cardioBlock(untimed, typed(''))).toBeUndefined();
});

// The run points at block 0 and has no time of its own, so the fields start from what the block
// holds. Placement and rounds, which the form has no field for, carry over from it.
test('cardio that was logged before keeps what isn’t measured again', () => {
  const block = { plan, placement: 'warmup', minutes: 20, distanceMi: 3, rounds: 9, done: true } as const;
  const again: CardioRun = { plan, block: 0, banked: 0, skipped: 0 };
  expect(measuredLog(again, block)).toEqual(typed('20', '3'));
  expect(cardioBlock(again, typed('21'), block)).toMatchObject({
    placement: 'warmup',
    minutes: 21,
    rounds: 9,
  });
});

const create = vi.spyOn(gymApi, 'create');
beforeEach(() => {
  create.mockImplementation(async (input: GymWorkoutInput) => ({ ...input, id: 'w1', createdAt: '' }));
});

test('a run is saved as a workout; who sees it the backend decides unless it told', async () => {
  const block = cardioBlock(run, typed('24')) as CardioBlock;
  // The last argument is a start for runs that were never timed. This one has its own, so 1000
  // counts and not 0, and the end is 24 minutes after it.
  await saveRun(run, block, 0);
  expect(create.mock.lastCall?.[0]).toMatchObject({
    date: localDay(new Date(1000)),
    activity: 'running',
    startedAt: '1970-01-01T00:00:01.000Z',
    endedAt: '1970-01-01T00:24:01.000Z',
    durationMin: 24,
    cardio: [{ planId: plan.id, rounds: 10 }],
  });
  // Checked before the loop below puts privacy settings in place: until they are known, the field
  // is left out altogether and not sent as false.
  expect(create.mock.lastCall?.[0]).not.toHaveProperty('private');
  expect(useGymData.getState().workouts).toMatchObject([{ id: 'w1' }]);

  // Keeping cardio to oneself or turning off auto-posting makes the run private. Keeping workouts
  // to oneself doesn't, as a run goes by the cardio setting.
  for (const [kept, isPrivate] of [
    [{}, false],
    [{ workouts: 'me' }, false],
    [{ cardio: 'me' }, true],
    [{ autoPost: false }, true],
  ] as const) {
    usePrivacy.setState({ load: async () => ({ ...DEFAULT_PRIVACY, ...kept }) });
    await saveRun(run, block, 0);
    expect(create.mock.lastCall?.[0]).toMatchObject({ private: isPrivate });
  }
});
