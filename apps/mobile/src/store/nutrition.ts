import {
  type CreateMealPrepRequest,
  type CreateWorkoutRequest,
  type LogMealRequest,
  localDay,
  type NutritionDay,
  type NutritionTrend,
  sumOf,
  type UpdateNutritionSettingsRequest,
  type UpdateWorkoutRequest,
  withMeals,
} from '@brovik/shared';

import { api, WATER_PATH } from '@/api/account';
import { forgetTries } from '@/api/post-once';

import { onAccountChange, sameSession } from './account-change';
import { makeExchange } from './exchange';
import { copyFor } from './owner';
import { type AccountState, appState, takeRecords, whenSignedIn } from './state';

const NOTHING_EATEN = { kcal: 0, proteinG: 0, carbsG: 0, fatG: 0 };

/** What was last heard, for an opening without a connection. */
const copy = copyFor<{ nutritionDay: NutritionDay; nutritionTrend: NutritionTrend }>('brovik.nutrition');

/** What is on its way to the backend: its answers don't hold it yet. */
const pouring = new Set<{ ounces: number }>();
onAccountChange(() => pouring.clear());

/** Below nothing while a bottle is taken back that couldn't be saved: what is on its way still adds up. */
const withMore = ({ water, ...day }: NutritionDay, ounces: number): NutritionDay => ({
  ...day,
  water: { ...water, ounces: water.ounces + ounces },
});

const exchange = makeExchange<Partial<AccountState>>(({ nutritionDay, nutritionTrend, ...records }) => {
  if (!nutritionDay || !nutritionTrend) return;
  void copy.write({ nutritionDay, nutritionTrend });
  // It holds the glasses, too, whose answers were lost.
  forgetTries(WATER_PATH);
  const more = sumOf([...pouring], ({ ounces }) => ounces);
  takeRecords({ ...records, nutritionTrend, nutritionDay: withMore(nutritionDay, more) });
});

/** After midnight nothing is eaten yet, also while the new day can't be read. */
function beginDay() {
  const { nutritionDay } = appState.getState();
  const date = localDay();
  if (!nutritionDay || nutritionDay.water.date === date) return;
  const { targets, water } = nutritionDay;
  takeRecords({
    nutritionDay: { meals: [], totals: NOTHING_EATEN, targets, water: { ...water, date, ounces: 0 } },
  });
}

/** Reads the day; answers whether it came. */
export async function refreshNutrition(): Promise<boolean> {
  // Whoever began without a connection has no account yet.
  if (!(await whenSignedIn())) {
    takeRecords({ nutritionError: true });
    return false;
  }
  const still = sameSession();
  await copy.showUnless(() => appState.getState().nutritionDay !== null, takeRecords);
  beginDay();
  try {
    await exchange.read(async () => {
      const [nutritionDay, nutritionTrend] = await Promise.all([
        api.getNutritionDay(localDay()),
        api.getNutritionTrend(4),
      ]);
      return { nutritionDay, nutritionTrend, nutritionError: false };
    });
    return true;
  } catch (error) {
    console.warn('[store] refreshNutrition failed:', error);
    if (still()) takeRecords({ nutritionError: true });
    return false;
  }
}

export async function refreshMealPreps() {
  if (!(await whenSignedIn())) return;
  try {
    takeRecords({ mealPreps: (await api.listMealPreps()).preps });
  } catch (error) {
    console.warn('[store] refreshMealPreps failed:', error);
  }
}

const thenRefresh = async (change: Promise<unknown>) => {
  await change;
  await refreshNutrition();
};

const thenRefreshPreps = async (change: Promise<unknown>) => {
  await change;
  await refreshMealPreps();
};

export const logMeal = (meal: LogMealRequest) => thenRefresh(api.logMeal(meal));
export const saveWeight = (weightLb: number) => thenRefresh(api.upsertWeight(localDay(), weightLb));
export const deleteWorkout = (id: string) => thenRefresh(api.deleteWorkout(id));
export const updateNutritionSettings = (change: UpdateNutritionSettingsRequest) =>
  thenRefresh(api.updateNutritionSettings(change));

/** Saves a new workout or, with an id, changes of a saved one. */
export function saveWorkout(workout: CreateWorkoutRequest): Promise<void>;
export function saveWorkout(change: UpdateWorkoutRequest, id: string): Promise<void>;
export function saveWorkout(workout: CreateWorkoutRequest | UpdateWorkoutRequest, id?: string) {
  return thenRefresh(
    id ? api.updateWorkout(id, workout) : api.createWorkout(workout as CreateWorkoutRequest),
  );
}

/** Gone at once, and back when it couldn't be deleted. */
export async function deleteMeal(id: string) {
  const still = sameSession();
  const meal = appState.getState().nutritionDay?.meals.find((one) => one.id === id);
  const show = (more: NutritionDay['meals']) => {
    const { nutritionDay } = appState.getState();
    if (!meal || nutritionDay?.water.date !== meal.date) return;
    const others = nutritionDay.meals.filter((one) => one.id !== id);
    takeRecords({ nutritionDay: withMeals(nutritionDay, [...others, ...more]) });
  };
  show([]);
  try {
    await exchange.change(async () => {
      await api.deleteMeal(id);
      return {};
    });
  } catch (error) {
    if (meal && still()) show([meal]);
    throw error;
  }
  await refreshNutrition();
}

/** Shows at once, so that the next bottle is counted from it. */
export async function addWater(ounces: number) {
  const date = localDay();
  const glass = { ounces };
  const show = (more: number) => {
    const { nutritionDay } = appState.getState();
    if (nutritionDay?.water.date === date) takeRecords({ nutritionDay: withMore(nutritionDay, more) });
  };
  beginDay();
  pouring.add(glass);
  show(ounces);
  try {
    await exchange.change(async () => {
      const { water } = await api.addWater(date, ounces);
      pouring.delete(glass);
      const { nutritionDay, nutritionTrend } = appState.getState();
      return nutritionDay?.water.date === date
        ? { nutritionDay: { ...nutritionDay, water }, nutritionTrend }
        : {};
    });
  } catch (error) {
    if (pouring.delete(glass)) show(-ounces);
    // What was poured before this failure repeats nothing.
    if (pouring.size > 0) forgetTries(WATER_PATH);
    throw error;
  }
}

export const createMealPrep = (prep: CreateMealPrepRequest) => thenRefreshPreps(api.createMealPrep(prep));
export const deleteMealPrep = (id: string) => thenRefreshPreps(api.deleteMealPrep(id));

export async function eatMealPrep(id: string) {
  await api.eatMealPrep(id, localDay());
  await Promise.all([refreshMealPreps(), refreshNutrition()]);
}
