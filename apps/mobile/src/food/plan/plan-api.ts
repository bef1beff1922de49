import type {
  DayDate,
  Meal,
  MealAmountChange,
  MealAmountResponse,
  MealCookResponse,
  MealDislikes,
  MealDislikesResponse,
  MealOptionsResponse,
  MealPantryResponse,
  MealPhotosRequest,
  MealPhotosResponse,
  MealPlanResponse,
  MealPrefs,
  MealPrefsResponse,
  MealReviseResponse,
  MealSlotDays,
  MealStepsEdit,
  MealWeeksResponse,
  MealZipPlace,
  PantrySet,
  SavedMealPlanResponse,
  SavedMealPrefsResponse,
} from '@brovik/shared';

import { get, post, postUnrepeated, put, query } from '@/api/calls';
import { postOnce } from '@/api/post-once';

const base = '/v2/fuel/mealplan';
const segment = encodeURIComponent;
const weekPath = (week: DayDate) => `${base}/week/${segment(week)}`;
const mealPath = (week: DayDate, mealId: string) => `${weekPath(week)}/meals/${segment(mealId)}`;

/** The app's one road to the meal planner of the backend. */
export const mealApi = {
  prefs: () => get<SavedMealPrefsResponse>(`${base}/prefs`),
  savePrefs: (prefs: MealPrefs) => put<MealPrefsResponse>(`${base}/prefs`, prefs),
  unknownDislikes: (dislikes: string[]) =>
    post<MealDislikesResponse>(`${base}/prefs/dislikes`, { dislikes } satisfies MealDislikes),
  /** Fails with 404 for a code that doesn't exist. */
  zip: (code: string) => get<MealZipPlace>(`${base}/zip/${segment(code)}`),

  weeks: () => get<MealWeeksResponse>(`${base}/weeks`),
  /** The plan whose week holds the day, on whatever day that week began. */
  holding: (day: DayDate) => get<SavedMealPlanResponse>(weekPath(day)),
  week: (week: DayDate) => get<SavedMealPlanResponse>(`${weekPath(week)}?exact=1`),
  /** The meals to plan, else the days, else the whole week of the settings. */
  generate: (week: DayDate, days?: readonly number[], meals?: MealSlotDays) =>
    postUnrepeated<MealPlanResponse>(
      `${weekPath(week)}/generate`,
      meals ? { meals } : days ? { days } : undefined,
    ),
  revise: (week: DayDate, feedback: string) =>
    postUnrepeated<MealReviseResponse>(`${weekPath(week)}/revise`, { feedback }),
  /** Meals to swap one for. */
  options: (week: DayDate, mealId: string) => post<MealOptionsResponse>(`${mealPath(week, mealId)}/options`),
  replace: (week: DayDate, meal: Meal) => put<MealPlanResponse>(mealPath(week, meal.id), meal),
  checked: (week: DayDate, keys: readonly string[]) => put(`${weekPath(week)}/checked`, { checked: keys }),
  editSteps: (week: DayDate, edit: MealStepsEdit) => put<MealPlanResponse>(`${weekPath(week)}/steps`, edit),
  changeAmount: (week: DayDate, change: MealAmountChange) =>
    postOnce<MealAmountResponse>(`${weekPath(week)}/amount`, change),

  photos: (request: MealPhotosRequest) => post<MealPhotosResponse>(`${base}/photos`, request),

  pantry: (week?: DayDate) => get<MealPantryResponse>(`${base}/pantry${query({ week })}`),
  setPantry: (items: PantrySet['items'], week?: DayDate) =>
    put<MealPantryResponse>(`${base}/pantry/items${query({ week })}`, { items }),
  /** The week wasn't cooked: what it took goes back into the pantry. */
  skipWeek: (week: DayDate) => post<MealPantryResponse>(`${base}/pantry/skip/${segment(week)}`),

  cook: () => get<MealCookResponse>(`${base}/cook`),
  /** The unit that the cook prefers for a food; null drops it. */
  setUnit: (key: string, unit: string | null) => put(`${base}/cook/units`, { key, unit }),
};
