import type { Meal } from '@brovik/shared';

type PlanStep = Meal['steps'][number];

/** A step in the editor. */
export interface DraftStep extends PlanStep {
  /** Tells it from every other one. */
  key: number;
  /** Where it stood before the edit; nothing for a new one. */
  from?: number;
}

let lastKey = 0;

export const draftOf = (steps: readonly PlanStep[]): DraftStep[] =>
  steps.map((step, from) => ({ ...step, from, key: ++lastKey }));

export const newStep = (): DraftStep => ({ text: '', key: ++lastKey });

const written = (draft: readonly DraftStep[]) => draft.filter(({ text }) => text.trim());

export const stepsOf = (draft: readonly DraftStep[]): PlanStep[] =>
  written(draft).map(({ text, minutes }) => ({
    text: text.trim(),
    ...(minutes !== undefined && { minutes }),
  }));

export const sameSteps = (before: readonly PlanStep[], after: readonly PlanStep[]): boolean =>
  before.length === after.length &&
  before.every(({ text, minutes }, place) => text === after[place]?.text && minutes === after[place].minutes);

/** Where the ticked ones of the edited steps stand now. */
export const movedPlaces = (ticked: readonly number[], draft: readonly DraftStep[]): number[] =>
  written(draft).flatMap(({ from }, place) => (from !== undefined && ticked.includes(from) ? [place] : []));
