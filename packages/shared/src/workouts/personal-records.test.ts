/*
 * Checks estimated maximums, the records built from a history, the new ones that a workout sets
 * over it and the best of each week. The estimate, not the weight alone, decides a new record, so
 * many of the sets here land close to a limit. Machines of one lift are compared apart.
 */
import { expect, test } from 'vitest';
import { OWN_EXERCISE } from './exercises/match-exercise';
import { workoutVolume } from './lifted-volume';
import { computePRs, detectPRs, e1rmByWeek, epley1RM } from './personal-records';
import { lift, sets, workout } from './test-workouts';

// At one rep the weight itself is the estimate, where the formula would give 100 × 31 / 30 =
// 103.333. No weight or no reps gives 0.
test.each([
  [100, 10, 133.333],
  [100, 1, 100],
  [0, 5, 0],
  [100, 0, 0],
])('%d lb × %d estimates %d', (weight, reps, maximum) => {
  expect(epley1RM(weight, reps)).toBeCloseTo(maximum, 3);
});

test('the records of a lift under any of its names', () => {
  const history = [
    workout('2024-03-08', [lift('bb bench', sets([100, 8], [100, 6], [90, 12, { done: false }]))]),
    workout('2024-03-04', [lift('Bench', sets([100, 5])), lift('Bench press', sets([0, 20]))]),
    // The same estimated maximum as 100 × 8.
    workout('2024-03-10', [lift('Bench press', sets([95, 10]))]),
    workout('2024-03-11', [lift('Bench press', sets([200, 5, { kind: 'warmup' }]))]),
    workout('2024-03-12', [lift('Bench press', [])]),
  ];
  // Both come to 126.667. An equal estimate doesn't replace an older one, so the record stays with
  // the 8th.
  expect(epley1RM(95, 10)).toBe(epley1RM(100, 8));
  // Five entries have sets, two of them in one workout. The warm-up adds to the count and moves
  // the last date, but its 200 pounds make no record; the empty entry of the 12th does none of
  // this.
  expect([...computePRs(history).values()]).toEqual([
    {
      key: 'bench_press',
      name: 'Bench press',
      bestWeightLb: 100,
      bestWeightReps: 8,
      best1RM: epley1RM(100, 8),
      best1RMDate: '2024-03-08',
      bestSet: { weightLb: 100, reps: 8 },
      lastDate: '2024-03-11',
      timesTrained: 5,
    },
  ]);
});

test('a lift of one’s own has its own records, under its own name', () => {
  const own = { ...lift('Paused squat', sets([100, 5])), exerciseId: OWN_EXERCISE };
  // The library's name replaces a typed alias, while a lift of one's own keeps what was typed.
  const records = computePRs([workout('2024-03-04', [lift('squats', sets([150, 5])), own])]);
  expect([...records.values()].map(({ name }) => name)).toEqual(['Squat', 'Paused squat']);
});

test('a record beats the old best by more than half a pound', () => {
  const earlier = [workout('2024-03-04', [lift('Bench', sets([100, 10])), lift('Squat', sets([200, 1]))])];
  const news = (name: string, ...done: Parameters<typeof sets>) =>
    detectPRs(workout('2024-03-08', [lift(name, sets(...done))]), earlier).map((record) => record.weightLb);
  // The old best is 133.333, so a record needs more than 133.833. 105 × 8 gives 133; 105 × 9 gives
  // 136.5, which the 134.267 of 106 × 8 then fails to beat.
  expect(news('Bench', [105, 8])).toEqual([]);
  expect(news('Bench', [105, 9], [110, 5], [106, 8])).toEqual([105]);
  // Exactly half a pound more is not enough.
  expect(news('Squat', [200.5, 1])).toEqual([]);
  expect(news('Squat', [200.6, 1])).toEqual([200.6]);
  expect(news('Deadlift', [400, 5])).toEqual([]);

  // Two entries of a lift on one machine share one record, the better: 110 × 9 gives 143.
  const twice = [lift('Bench', sets([105, 9])), lift('Bench', sets([110, 9]))];
  expect(detectPRs(workout('2024-03-08', twice), earlier).map((record) => record.weightLb)).toEqual([110]);

  const both = workout('2024-03-08', [lift('Bench', sets([105, 9])), lift('Squat', sets([210, 1]))]);
  // The squat gains 10 pounds and the bench press about 3.2, so the squat comes first although it
  // was done second.
  expect(detectPRs(both, earlier).map(({ name, prev }) => [name, prev])).toEqual([
    ['Squat', 200],
    ['Bench', epley1RM(100, 10)],
  ]);
});

test('a change of machine is no gain', () => {
  const press = (date: string, machine: string, weightLb: number) =>
    workout(date, [{ ...lift('Leg press', sets([weightLb, 1])), machine }]);
  const history = [press('2024-03-11', 'B', 300), press('2024-03-04', 'A', 200)];
  // B was used last, so the week on A drops out instead of showing a jump from 200 to 300.
  expect(e1rmByWeek(history, 'leg_press').map(({ e1rm }) => e1rm)).toEqual([300]);
});

test('a heavier machine is no record, and one on the lighter machine is', () => {
  const press = (machine: string, weightLb: number) => ({
    ...lift('Leg press', sets([weightLb, 10])),
    machine,
  });
  const earlier = [workout('2024-03-04', [press('A', 200), press('B', 300)])];
  const records = (...done: ReturnType<typeof press>[]) =>
    detectPRs(workout('2024-03-08', done), earlier).map(({ weightLb }) => weightLb);
  // C has no past, so its 400 is a first time. On A, 210 beats that machine's 200 although B has
  // seen 300, and B only equals its own best.
  expect([records(press('C', 400)), records(press('A', 210), press('B', 300))]).toEqual([[], [210]]);
});

test('more help with pull-ups is no record, nor is it lifted', () => {
  const helped = (date: string, weightLb: number) =>
    workout(date, [lift('Assisted pull-up', sets([weightLb, 8]))]);
  const now = helped('2024-03-08', 70);
  // The weight of an assisted lift is taken as 0, so neither day has an estimate to compare and
  // the volume is 0 as well.
  expect([detectPRs(now, [helped('2024-03-04', 60)]), workoutVolume(now)]).toEqual([[], 0]);
});

test("a lift's best of each week", () => {
  const history = [
    workout('2024-03-11', [lift('Squat', sets([110, 1]))]),
    workout('2024-03-10', [lift('Squat', sets([105, 1], [100, 1]))]),
    workout('2024-03-05', [lift('Squat', sets([100, 1])), lift('Bench', sets([300, 1]))]),
  ];
  // 2024-03-10 is the Sunday of the week that began on the 4th, so its 105 beats the 100 of the
  // 5th. The weeks come out oldest first although the history runs the other way.
  expect(e1rmByWeek(history, 'back_squat')).toEqual([
    { week: '2024-03-04', e1rm: 105, date: '2024-03-10' },
    { week: '2024-03-11', e1rm: 110, date: '2024-03-11' },
  ]);
});
