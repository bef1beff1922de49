/*
 * Checks how a picked lift becomes an editable exercise, and that the store takes exercises only
 * while a draft is open.
 */
import { expect, test } from 'vitest';

import { editExercise, useEditDraft } from './edit-draft';

/**
 * One set for each case: a warm-up that is dropped, a set whose missing reps come from its target
 * of 8, and an empty one that stays.
 */
const custom = {
  name: 'Sled drag',
  restSec: 90,
  unit: 'kg' as const,
  sets: [
    { weight: '20', reps: '5', done: false, kind: 'warmup' as const },
    { weight: '40', reps: '', done: false, targetReps: 8 },
    { weight: '', reps: '', done: false },
  ],
};

test('a picked lift comes with its working sets as they would be typed', () => {
  const draft = editExercise(custom);
  expect(draft).toMatchObject({ name: 'Sled drag', added: true, unit: 'kg' });
  expect(draft).not.toHaveProperty('exerciseId');
  expect(draft.sets.map(({ w, r }) => [w, r])).toEqual([
    ['40', '8'],
    ['', ''],
  ]);
});

test('exercises join only a workout that is being edited', () => {
  // The first call has to come before `setDraft`, as it shows that adding without a draft doesn't
  // create one.
  const { addExercises, setDraft } = useEditDraft.getState();
  addExercises([editExercise(custom)]);
  expect(useEditDraft.getState().draft).toBeUndefined();
  setDraft({ workoutId: 'w1', title: 'Legs', notes: '', exercises: [] });
  addExercises([editExercise(custom)]);
  expect(useEditDraft.getState().draft).toMatchObject({ title: 'Legs', exercises: [{ name: 'Sled drag' }] });
});
