/*
 * Checks the volume and set counts of single workouts, the totals by week and by month, and the
 * streak of weeks, with dates close to the edges of weeks and months.
 */
import { expect, test } from 'vitest';
import {
  monthlyVolume,
  setVolume,
  weeklyVolume,
  weekStreak,
  workoutSets,
  workoutVolume,
} from './lifted-volume';
import { setsPerMuscle } from './muscle-volume';
import { lift, sets, workout } from './test-workouts';

test('warm-ups never count; undone sets, cardio and unknown lifts count in no muscle', () => {
  const mixed = workout('2024-03-04', [
    lift('Bench press', sets([45, 10, { kind: 'warmup' }], [100, 5, { done: false }])),
    lift('Run'),
    lift('Battle ropes', sets([10, 10])),
  ]);
  expect(setsPerMuscle([mixed])).toEqual({});
  expect(workoutSets(mixed)).toBe(3);
  // The undone 100 × 5 still gives 500 and the ropes' 10 × 10 give 100; the 1000 is the run's one
  // default set.
  expect(workoutVolume(mixed)).toBe(500 + 1000 + 100);
  expect(setVolume(sets([45, 10, { kind: 'warmup' }], [50, 2, { kind: 'drop' }]))).toBe(100);
});

test('volume by week and by month leaves out what lies outside', () => {
  // 2023-12-31 is the Sunday before the first of the three weeks and 2024-01-22 the Monday after
  // the last, so both drop out of the weeks.
  const lifted = ['2023-12-31', '2024-01-01', '2024-01-14', '2024-01-15', '2024-01-22'].map((date) =>
    workout(date, [lift('Squat', sets([100, 1]))]),
  );
  expect(weeklyVolume(lifted, '2024-01-16', 3)).toEqual([
    { week: '2024-01-01', volume: 100 },
    { week: '2024-01-08', volume: 100 },
    { week: '2024-01-15', volume: 100 },
  ]);
  // A day after today still counts when its month does: 2024-01-22 is one of the four that make
  // 400.
  expect(monthlyVolume(lifted, '2024-01-15')).toEqual([
    { month: '2023-09', volume: 0 },
    { month: '2023-10', volume: 0 },
    { month: '2023-11', volume: 0 },
    { month: '2023-12', volume: 100 },
    { month: '2024-01', volume: 400 },
  ]);
});

// The 13th is a Wednesday in the week of the 11th. The first row has nothing in that week, so
// counting starts from the week of the 4th; in the last row that one is empty too, which leaves 0.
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
