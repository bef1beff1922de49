/*
 * Turns a stored workout into the text fields of an edit form and back into exercises to save. The
 * draft keeps the stored numbers of each set beside the texts w and r, and only on saving are the
 * texts read again. Both directions write weights through weightText, which is how a field that
 * still holds its first text is recognised.
 */
import { type GymExerciseLog, type GymSet, type GymWorkout, isWarmup, type MassUnit } from '@brovik/shared';

import type { DraftExercise, EditDraft } from '@/gym/exercises/edit-draft';
import { letterSupersets, typedNumber } from '@/gym/session';
import { fmtMass, toLb } from '@/store/mass';

type DraftSet = DraftExercise['sets'][number];

/**
 * Zero or less becomes an empty field. savedSet compares against this same output, so a changed
 * format must apply to both.
 */
const weightText = (weightLb: number, unit: MassUnit) => (weightLb > 0 ? fmtMass(weightLb, unit) : '');

export function workoutToDraft(
  { id, title, notes = '', exercises }: Pick<GymWorkout, 'id' | 'title' | 'notes' | 'exercises'>,
  unitFor: (name: string, exerciseId?: string) => MassUnit,
): EditDraft {
  return {
    workoutId: id,
    title,
    notes,
    exercises: exercises.map((exercise) => {
      const unit = unitFor(exercise.name, exercise.exerciseId);
      const sets = exercise.sets.map((set) => ({
        ...set,
        w: weightText(set.weightLb, unit),
        r: String(set.reps),
      }));
      return { ...exercise, unit, sets };
    }),
  };
}

/**
 * Negative input counts as 0.
 */
const positive = (text: string) => Math.max(0, typedNumber(text));

/** A weight that wasn't touched stays as exact as it is stored. */
const savedSet = ({ w, r, ...set }: DraftSet, unit: MassUnit): GymSet => ({
  ...set,
  weightLb: w === weightText(set.weightLb, unit) ? set.weightLb : toLb(positive(w), unit),
  reps: Math.round(positive(r)),
});

/** The exercises to save. One without sets stays for its note. */
export function draftToExercises({ exercises }: Pick<EditDraft, 'exercises'>): GymExerciseLog[] {
  // added and unit belong to the draft alone and are taken out before the rest is spread into the
  // log.
  const logs = exercises.map(({ sets, notes, added: _added, unit, ...exercise }): GymExerciseLog => {
    const note = notes?.trim();
    return { ...exercise, ...(note && { notes: note }), sets: sets.map((set) => savedSet(set, unit)) };
  });
  // Filtering comes first, so that letterSupersets sees only the exercises that stay.
  return letterSupersets(logs.filter(({ sets, notes }) => sets.length > 0 || notes));
}

/** One more set, as the last working one. */
export function nextEditSet(sets: readonly DraftSet[]): DraftSet {
  // When there are only warm-ups the last of them is copied, but as a working set.
  const like = sets.findLast((set) => !isWarmup(set)) ?? sets.at(-1);
  if (!like) return { weightLb: 0, reps: 0, kind: 'working', done: true, w: '', r: '' };
  // weightLb and w are copied as a pair, so an untouched copy still passes the comparison in
  // savedSet and keeps the exact weight.
  const { weightLb, reps, restSec, targetReps, targetLb, w, r } = like;
  return {
    weightLb,
    reps,
    ...(restSec !== undefined && { restSec }),
    ...(targetReps !== undefined && { targetReps }),
    ...(targetLb !== undefined && { targetLb }),
    kind: 'working',
    done: true,
    w,
    r,
  };
}
