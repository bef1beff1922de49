import type {
  DayDate,
  Meal,
  MealAmountChange,
  MealCook,
  MealPantryWeek,
  MealPhoto,
  MealPhotosRequest,
  MealPlan,
  MealPrefs,
  MealSlotDays,
  MealStepsEdit,
  MealStoreId,
  MealWeekBrief,
  PantryItem,
  PantrySet,
} from '@brovik/shared';

import { get, post, put, query } from '@/api/calls';
import { postOnce } from '@/api/post-once';

/** Where a zip code is, and which stores to offer there. */
export interface ZipPlace {
  zip: string;
  city: string;
  /** Two letters. */
  state: string;
  near: MealStoreId[];
  other: MealStoreId[];
}

export interface PantryAnswer {
  items: Record<string, PantryItem>;
  week?: MealPantryWeek;
}

export interface PhotosAnswer {
  photos: Record<string, MealPhoto | null>;
  more: Record<string, MealPhoto[]>;
}

const base = '/v2/fuel/mealplan';
const segment = encodeURIComponent;
const weekPath = (week: DayDate) => `${base}/week/${segment(week)}`;
const mealPath = (week: DayDate, mealId: string) => `${weekPath(week)}/meals/${segment(mealId)}`;

/** The app's one road to the meal planner of the backend. */
export const mealApi = {
  prefs: () => get<{ prefs: MealPrefs | null }>(`${base}/prefs`),
  savePrefs: (prefs: MealPrefs) => put<{ prefs: MealPrefs }>(`${base}/prefs`, prefs),
  /** Fails with 404 for a code that doesn't exist. */
  zip: (code: string) => get<ZipPlace>(`${base}/zip/${segment(code)}`),

  weeks: () => get<{ weeks: MealWeekBrief[] }>(`${base}/weeks`),
  week: (week: DayDate) => get<{ plan: MealPlan | null }>(`${weekPath(week)}?exact=1`),
  /** The meals to plan, else the days, else the whole week of the settings. */
  generate: (week: DayDate, days?: readonly number[], meals?: MealSlotDays) =>
    post<{ plan: MealPlan }>(`${weekPath(week)}/generate`, meals ? { meals } : days ? { days } : undefined),
  revise: (week: DayDate, feedback: string) =>
    post<{ plan: MealPlan; summary: string }>(`${weekPath(week)}/revise`, { feedback }),
  /** Meals to swap one for. */
  options: (week: DayDate, mealId: string) => post<{ options: Meal[] }>(`${mealPath(week, mealId)}/options`),
  replace: (week: DayDate, meal: Meal) => put<{ plan: MealPlan }>(mealPath(week, meal.id), meal),
  checked: (week: DayDate, keys: readonly string[]) => put(`${weekPath(week)}/checked`, { checked: keys }),
  editSteps: (week: DayDate, edit: MealStepsEdit) => put<{ plan: MealPlan }>(`${weekPath(week)}/steps`, edit),
  changeAmount: (week: DayDate, change: MealAmountChange) =>
    postOnce<{ plan: MealPlan; cook: MealCook }>(`${weekPath(week)}/amount`, change),

  photos: (request: MealPhotosRequest) => post<PhotosAnswer>(`${base}/photos`, request),

  pantry: (week?: DayDate) => get<PantryAnswer>(`${base}/pantry${query({ week })}`),
  setPantry: (items: PantrySet['items'], week?: DayDate) =>
    put<PantryAnswer>(`${base}/pantry/items${query({ week })}`, { items }),
  /** The week wasn't cooked: what it took goes back into the pantry. */
  skipWeek: (week: DayDate) => post<PantryAnswer>(`${base}/pantry/skip/${segment(week)}`),

  cook: () => get<{ cook: MealCook }>(`${base}/cook`),
  /** The unit that the cook prefers for a food; null drops it. */
  setUnit: (key: string, unit: string | null) => put(`${base}/cook/units`, { key, unit }),
};
