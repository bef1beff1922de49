import { type MealPrefs, type MealZipPlace, mealSlots, SUNDAY } from '@brovik/shared';

import { draftDefaults, type MealDraft, type WeekPick } from './weeks';

/** The part of the plan store that holds the setup's answers until they are saved. */
export interface SetupDraft {
  /** The answers so far, and what the user was looking at when the setup was opened. */
  draft: MealDraft;
  /** The draft as it began. */
  begun: MealDraft;
  afterSetup: WeekPick | null;
  zip: MealZipPlace | null;
  startDraft: (afterSetup?: WeekPick) => void;
  setDraft: (answers: MealDraft) => void;
  setZip: (zip: MealZipPlace | null) => void;
}

/** The saved answers as the setup begins with them. */
const draftOf = (prefs: MealPrefs): MealPrefs => ({
  ...prefs,
  meals: mealSlots(prefs),
  prepMinutes: prefs.prepMinutes ?? 120,
  prepDay: prefs.prepDay ?? SUNDAY,
});

export const setupDraft = (
  set: (change: Partial<SetupDraft> | ((held: SetupDraft) => Partial<SetupDraft>)) => void,
  saved: () => MealPrefs | null | undefined,
): SetupDraft => ({
  draft: {},
  begun: {},
  afterSetup: null,
  zip: null,

  startDraft(afterSetup) {
    const prefs = saved();
    const begun = prefs ? draftOf(prefs) : draftDefaults();
    set({ afterSetup: afterSetup ?? null, draft: begun, begun });
  },
  setDraft: (answers) => set(({ draft }) => ({ draft: { ...draft, ...answers } })),
  setZip: (zip) => set({ zip }),
});
