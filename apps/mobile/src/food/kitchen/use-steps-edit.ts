/*
 * Holds the draft while steps are edited: it is undefined outside of editing, `begin` fills it
 * from the given steps, and `save` empties it again once nothing is left to store.
 */
import type { Meal, MealPlan } from '@brovik/shared';
import { useState } from 'react';

import { haptic, showAlert, showFailure } from '@/ui';

import { saveSteps } from './prep-ticks';
import { type DraftStep, draftOf, sameSteps, stepsOf } from './steps-draft';

/** Edits the steps of a meal, or of the prep day, which needs at least one. */
export function useStepsEdit(plan: MealPlan, steps: Meal['steps'], mealId?: string) {
  const [draft, setDraft] = useState<readonly DraftStep[]>();
  const [isSaving, setSaving] = useState(false);

  async function save() {
    if (!draft || isSaving) return;
    const edited = stepsOf(draft);
    // Compared after trimming, so an added but empty step ends the editing without a request.
    if (sameSteps(steps, edited)) {
      setDraft(undefined);
      return;
    }
    if (mealId === undefined && edited.length === 0) {
      showAlert('Keep at least one step', 'Write what to do, or put back a step you took out.');
      return;
    }
    setSaving(true);
    try {
      // Gets the draft and not `edited`, as only the draft still has `from`.
      await saveSteps(plan, draft, mealId);
      haptic.success();
      setDraft(undefined);
    } catch (error) {
      // The draft stays, so the save can be tried again.
      haptic.warning();
      showFailure("Couldn't save the steps", error);
    } finally {
      setSaving(false);
    }
  }
  return { draft, setDraft, isSaving, begin: () => setDraft(draftOf(steps)), save };
}
