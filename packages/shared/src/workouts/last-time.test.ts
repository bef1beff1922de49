/*
 * Checks what is looked up from earlier workouts: a lift's last entry and note, the last run of a
 * program day, and the day with last time's swaps put in place. Histories are small lists built
 * with the `workout`, `lift` and `sets` helpers. Runs of the planned day carry the template id
 * 'day', which ties them to what `plan` returns.
 */
import { expect, test } from 'vitest';
import { asLastDone } from './last-swaps';
import { buildLastByExercise, buildLastNoteByExercise, lastOfTemplate, lastWorkoutNote } from './last-time';
import type { WorkoutTemplate } from './program-records';
import { lift, sets, workout } from './test-workouts';

const plan = (...ids: string[]): WorkoutTemplate => ({
  id: 'day',
  name: 'Upper A',
  exercises: ids.map((exerciseId) => ({ exerciseId, sets: 3, reps: 8 })),
});
const run = (date: string, exercises: Parameters<typeof workout>[1]) =>
  workout(date, exercises, { templateId: 'day' });

test("a lift's last entry, with the heart rate carried over", () => {
  const history = [
    workout('2024-03-08', [lift('Squat', sets([200, 5])), lift('Bench', [])]),
    // Logged days later, which doesn't make it the last one.
    workout('2024-03-04', [lift('Squat', sets([190, 5]), { avgHr: 120 })], {
      createdAt: '2024-03-10T08:00:00.000Z',
    }),
  ];
  // The sets come from the 8th, but that entry has no heart rate, so 120 is taken from the 4th.
  // Bench was logged without sets and gets no entry.
  expect(buildLastByExercise(history)).toEqual(
    new Map([['back_squat', { date: '2024-03-08', title: 'Workout', sets: sets([200, 5]), avgHr: 120 }]]),
  );
});

test('of two workouts of a day the one saved later is the last', () => {
  const morning = workout('2024-03-08', [lift('Squat', sets([100, 5]), { notes: 'stiff' })], {
    createdAt: '2024-03-08T08:00:00.000Z',
  });
  const evening = workout('2024-03-08', [lift('Squat', sets([200, 5]), { notes: ' easy ' })]);
  // Both orders are tried, so the answer can't hang on the position in the list.
  for (const history of [
    [evening, morning],
    [morning, evening],
  ]) {
    expect(buildLastByExercise(history).get('back_squat')?.sets).toEqual(sets([200, 5]));
    expect(buildLastNoteByExercise(history).get('back_squat')).toEqual({ date: '2024-03-08', text: 'easy' });
  }
});

test('the last run of a program day, by its id or its name', () => {
  const named = workout('2024-03-08', [], { title: ' upper a' });
  const history = [workout('2024-03-09'), run('2024-03-04', []), named];
  // The 9th is newer but has neither the id nor the name. The 8th matches by its title, despite
  // case and spaces, and beats the 4th, which matches by id.
  expect(lastOfTemplate(history, plan())).toBe(named);
});

test('the last note on a workout of the same day or title', () => {
  const history = [
    workout('2024-03-09', [], { notes: 'other', title: 'Legs' }),
    workout('2024-03-08', [], { notes: ' ' }),
    workout('2024-03-04', [], { notes: 'slept badly', templateId: 'day', title: 'Renamed' }),
    workout('2024-03-01', [], { notes: 'old' }),
  ];
  // The template id finds the note although that workout has another title.
  expect(lastWorkoutNote(history, { title: 'upper', templateId: 'day' })?.text).toBe('slept badly');
  // The workout of the 8th has this title too, but its blank note is passed over for the older
  // one.
  expect(lastWorkoutNote(history, { title: 'WORKOUT ' })).toEqual({ date: '2024-03-01', text: 'old' });
  expect(lastWorkoutNote(history, { title: 'Arms' })).toBeUndefined();
});

/**
 * A T-bar row logged in place of the planned barbell row.
 */
const swapped = lift('T-bar row', 3, { exerciseId: 't_bar_row', swappedFrom: 'barbell_row' });

// Each row gives the planned day, the exercises of its runs from newest to oldest, and the lift
// ids expected. The newest run that did or swapped the planned lift decides; one that left it out
// is skipped.
test.each([
  ['a swap stays', plan('bench_press', 'barbell_row'), [[swapped]], ['bench_press', 't_bar_row']],
  [
    'the planned lift was done too',
    plan('barbell_row'),
    [[swapped, lift('Barbell row', 3)]],
    ['barbell_row'],
  ],
  [
    'the swap came in the middle of it, and was for that day',
    plan('barbell_row'),
    [[lift('Barbell row', sets([45, 8, { kind: 'warmup' }])), swapped]],
    ['barbell_row'],
  ],
  ['the newer run went by the plan', plan('barbell_row'), [[lift('row')], [swapped]], ['barbell_row']],
  ['the newer run left it out', plan('barbell_row'), [[lift('Squat')], [swapped]], ['t_bar_row']],
  ['it stands in the day already', plan('t_bar_row', 'barbell_row'), [[swapped]], ['t_bar_row']],
  [
    'it was done in both places',
    plan('t_bar_row', 'barbell_row'),
    [[lift('T-bar row', 3), swapped]],
    ['t_bar_row', 't_bar_row'],
  ],
  [
    'no lift stands in twice',
    plan('barbell_row', 'pull_up'),
    [[swapped, { ...swapped, swappedFrom: 'pull_up' }]],
    ['t_bar_row', 'pull_up'],
  ],
])('a program day as last done: %s', (_, day, runs, ids) => {
  // The first run gets the 9th and the next the 8th, so the list stays newest first.
  const history = runs.map((exercises, index) => run(`2024-03-0${9 - index}`, exercises));
  const { template, from } = asLastDone(day, history);
  expect(template.exercises).toEqual(plan(...ids).exercises);
  const position = ids.lastIndexOf('t_bar_row');
  const standsIn = position < 0 ? [] : [[position, expect.objectContaining({ exerciseId: 'barbell_row' })]];
  expect([...from]).toEqual(standsIn);
});

// The T-bar row takes the barbell row's place and hands its own to the pull-up. Its planned place
// must not be removed as a duplicate, since that would lose the pull-up and leave one lift of two.
test('no lift leaves the day when one stands in for another and has a stand-in itself', () => {
  const standIn = lift('Pull-up', 3, { exerciseId: 'pull_up', swappedFrom: 't_bar_row' });
  const { template } = asLastDone(plan('barbell_row', 't_bar_row'), [run('2024-03-09', [swapped, standIn])]);
  expect(template.exercises).toEqual(plan('t_bar_row', 'pull_up').exercises);
});

test('a day without swaps comes back itself', () => {
  const day = plan('barbell_row');
  // Without swaps the same object is returned, not an equal copy.
  expect(asLastDone(day, []).template).toBe(day);
});
