import {
  type CreateMealPrepRequest,
  type CreateWorkoutRequest,
  type LogMealRequest,
  localDay,
  type UpdateNutritionSettingsRequest,
  type UpdateWorkoutRequest,
} from '@brovik/shared';

import { api } from '@/api/account';

import { sameSession } from './account-change';
import { appState, takeRecords, whenSignedIn } from './state';

export async function refreshNutrition() {
  // Whoever began without a connection has no account yet.
  if (!(await whenSignedIn())) return takeRecords({ nutritionError: true });
  const still = sameSession();
  try {
    const [nutritionDay, nutritionTrend] = await Promise.all([
      api.getNutritionDay(localDay()),
      api.getNutritionTrend(4),
    ]);
    takeRecords({ nutritionDay, nutritionTrend, nutritionError: false });
  } catch (error) {
    console.warn('[store] refreshNutrition failed:', error);
    if (still()) takeRecords({ nutritionError: true });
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
export const deleteMeal = (id: string) => thenRefresh(api.deleteMeal(id));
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

export async function addWater(ounces: number) {
  const { water } = await api.addWater(localDay(), ounces);
  const { nutritionDay } = appState.getState();
  if (nutritionDay) takeRecords({ nutritionDay: { ...nutritionDay, water } });
}

export const createMealPrep = (prep: CreateMealPrepRequest) => thenRefreshPreps(api.createMealPrep(prep));
export const deleteMealPrep = (id: string) => thenRefreshPreps(api.deleteMealPrep(id));

export async function eatMealPrep(id: string) {
  await api.eatMealPrep(id, localDay());
  await Promise.all([refreshMealPreps(), refreshNutrition()]);
}
