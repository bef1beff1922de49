/*
 * Checks the figures drawn from logged workouts: sets per muscle, weight moved, weekly streaks and
 * volume zones. The workouts come from the test builders, and lifts are given by id, name or short
 * form, so matching a lift to its muscles is exercised along the way. Expected numbers depend on
 * where weeks and months begin.
 */
import { expect, test } from 'vitest';
import { addDaysIso, weekStart } from '../dates';
import {
  monthlyVolume,
  setVolume,
  weeklyVolume,
  weekStreak,
  workoutSets,
  workoutVolume,
} from './lifted-volume';
import {
  muscleSources,
  sessionIntensity,
  setsPerMuscle,
  setsPerMuscleAvg4w,
  volumeZone,
} from './muscle-volume';
import { lift, sets, workout } from './test-workouts';

// Weeks begin on Monday: 2024-03-10 is a Sunday and still belongs to the week of the 4th. 2024 is
// a leap year, so two days after 28 February is 1 March.
test('days and weeks follow the calendar', () => {
  expect(weekStart('2024-03-10')).toBe('2024-03-04');
  expect(weekStart('2024-03-04')).toBe('2024-03-04');
  expect(addDaysIso('2024-02-28', 2)).toBe('2024-03-01');
  expect(addDaysIso('2024-01-01', -1)).toBe('2023-12-31');
});

test('a set counts whole for the muscles it trains and half for those that help', () => {
  expect(setsPerMuscle([workout('2024-03-04', [lift('bench_press', 3)])])).toEqual({
    chest: 3,
    delts: 1.5,
    triceps: 1.5,
  });
  expect(setsPerMuscle([workout('2024-03-04', [lift('Deadlift', 2)])])).toEqual({
    lower_back: 2,
    glutes: 2,
    hamstrings: 2,
    lats: 1,
    traps: 1,
    forearms: 1,
    quads: 1,
  });
});

// Muscle counts are stricter than workout totals: the undone set, the run and the ropes give the 3
// sets and the volume, yet no muscle gets any.
test('warm-ups never count; undone sets, cardio and unknown lifts count in no muscle', () => {
  const mixed = workout('2024-03-04', [
    lift('Bench press', sets([45, 10, { kind: 'warmup' }], [100, 5, { done: false }])),
    lift('Run'),
    lift('Battle ropes', sets([10, 10])),
  ]);
  expect(setsPerMuscle([mixed])).toEqual({});
  expect(workoutSets(mixed)).toBe(3);
  expect(workoutVolume(mixed)).toBe(500 + 1000 + 100);
  expect(setVolume(sets([45, 10, { kind: 'warmup' }], [50, 2, { kind: 'drop' }]))).toBe(100);
});

// The 28 days include the last one, so they run from 2 to 29 March and the workout of 1 March
// falls out. Its 4 sets over 4 weeks make 1 for the chest.
test('weekly averages cover 28 days', () => {
  const bench = (date: string) => workout(date, [lift('Bench press', 4)]);
  expect(setsPerMuscleAvg4w([bench('2024-03-02'), bench('2024-03-01')], '2024-03-29')).toEqual({
    delts: 0.5,
    chest: 1,
    triceps: 0.5,
  });
});

test('what trained a muscle', () => {
  const sources = muscleSources(workout('2024-03-04', [lift('bench', 3), lift('cgbp', 2), lift('bench', 1)]));
  expect(sources.chest).toEqual({
    direct: [
      { name: 'Bench press', sets: 3 },
      { name: 'Bench press', sets: 1 },
    ],
    helped: ['Close-grip bench press'],
  });
});

// A muscle that one lift trains and another only helps keeps the full 1, as the triceps do here.
test('planned lifts colour the figure', () => {
  expect(sessionIntensity(['bench_press', 'close_grip_bench', 'unheard of'])).toEqual({
    chest: 1,
    triceps: 1,
    delts: 0.55,
  });
});

// Three weeks end with the one that holds 16 January. The month counts whole, so January includes
// the 22nd although the given day is the 15th.
test('volume by week and by month leaves out what lies outside', () => {
  const lifted = ['2023-12-31', '2024-01-01', '2024-01-14', '2024-01-15', '2024-01-22'].map((date) =>
    workout(date, [lift('Squat', sets([100, 1]))]),
  );
  expect(weeklyVolume(lifted, '2024-01-16', 3)).toEqual([
    { week: '2024-01-01', volume: 100 },
    { week: '2024-01-08', volume: 100 },
    { week: '2024-01-15', volume: 100 },
  ]);
  expect(monthlyVolume(lifted, '2024-01-15')).toEqual([
    { month: '2023-09', volume: 0 },
    { month: '2023-10', volume: 0 },
    { month: '2023-11', volume: 0 },
    { month: '2023-12', volume: 100 },
    { month: '2024-01', volume: 400 },
  ]);
});

// 2024-03-13 is in the week of the 11th. That week may still be empty without ending the streak,
// as in the first case; an empty week before it does end it.
test.each([
  [['2024-03-06', '2024-03-01', '2024-02-20'], 3],
  [['2024-03-12', '2024-02-28'], 1],
  [['2024-02-28'], 0],
])('weeks in a row up to 2024-03-13: %j', (dates, streak) => {
  expect(
    weekStreak(
      dates.map((date) => workout(date)),
      '2024-03-13',
    ),
  ).toBe(streak);
});

test.each([
  [0, 'none'],
  [9.5, 'under'],
  [10, 'range'],
  [20, 'max'],
])('%f weekly sets are %s', (count, zone) => {
  expect(volumeZone(count)).toBe(zone);
});
