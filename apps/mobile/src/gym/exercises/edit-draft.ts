import type { GymExerciseLog, GymSet, MassUnit } from '@brovik/shared';

import { isWorkingSet, type LiveExercise } from '@/gym/session';
import { createFor } from '@/store';
import { massUnit } from '@/store/units';

/** An exercise of a saved workout while it is edited. Its weights and reps are typed; saving turns them into numbers. */
export type DraftExercise = Omit<GymExerciseLog, 'sets'> & {
  unit: MassUnit;
  /** Picked during this edit. */
  added?: boolean;
  sets: (GymSet & { w: string; r: string })[];
};

export type EditDraft = {
  workoutId: string;
  title: string;
  notes: string;
  exercises: DraftExercise[];
};

type EditDraftStore = {
  draft?: EditDraft;
  /** Nothing ends the edit. */
  setDraft: (draft?: EditDraft) => void;
  addExercises: (added: readonly DraftExercise[]) => void;
};

/** The saved workout that is being edited. */
export const useEditDraft = createFor<EditDraftStore>('account', (set) => ({
  setDraft: (draft) => set({ draft }),
  addExercises: (added) =>
    set(({ draft }) => (draft ? { draft: { ...draft, exercises: [...draft.exercises, ...added] } } : {})),
}));

/** A picked lift as the edited workout takes it. */
export const editExercise = ({ name, exerciseId, unit, restSec, sets }: LiveExercise): DraftExercise => ({
  name,
  ...(exerciseId && { exerciseId }),
  added: true,
  unit: unit ?? massUnit(),
  sets: sets.filter(isWorkingSet).map(({ weight, reps, targetReps }) => ({
    weightLb: 0,
    reps: 0,
    kind: 'working',
    done: true,
    restSec,
    w: weight,
    r: reps || (targetReps ? String(targetReps) : ''),
  })),
});
