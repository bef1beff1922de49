import type { MealCook } from './cook-records';
import type { MealPantryWeek, PantryItem } from './pantry-records';
import type { Meal, MealPhoto, MealPlan, MealPrefs } from './plan-records';
import type { MealWeekBrief } from './saved-weeks';
import type { MealStoreId } from './stores';

/** What the backend answers about the planned weeks. */

export type MealPrefsResponse = { prefs: MealPrefs };
/** null until the setup is done. */
export type SavedMealPrefsResponse = { prefs: MealPrefs | null };

/** The dislikes that mean nothing to the planner: it can't keep them out. */
export type MealDislikesResponse = { unknown: string[] };

/** Where a zip code is, and which stores to offer there. */
export type MealZipPlace = {
  zip: string;
  city: string;
  /** Two letters. */
  state: string;
  near: MealStoreId[];
  other: MealStoreId[];
};

export type MealWeeksResponse = { weeks: MealWeekBrief[] };
export type MealPlanResponse = { plan: MealPlan };
/** null for a week that isn't planned. */
export type SavedMealPlanResponse = { plan: MealPlan | null };
/** What a change in words did, in words. */
export type MealReviseResponse = MealPlanResponse & { summary: string };
export type MealOptionsResponse = { options: Meal[] };

export type MealCookResponse = { cook: MealCook };
export type MealAmountResponse = MealPlanResponse & MealCookResponse;

/** By photo key: null where there is none, nothing while it is being looked for. */
export type MealPhotosResponse = {
  photos: Record<string, MealPhoto | null>;
  more: Record<string, MealPhoto[]>;
};

/** By pantry key; with the week that was asked for. */
export type MealPantryResponse = { items: Record<string, PantryItem>; week?: MealPantryWeek };
