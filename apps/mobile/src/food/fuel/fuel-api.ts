import type {
  DayDate,
  FuelBarcodeResponse,
  FuelCheckinAnswer,
  FuelCheckinAnswered,
  FuelCheckinResponse,
  FuelCreateRecipeRequest,
  FuelDiaryResponse,
  FuelGroceryResponse,
  FuelGroceryState,
  FuelLogMealRequest,
  FuelMealResponse,
  FuelPastResponse,
  FuelPhotoReadRequest,
  FuelPhotoReadResponse,
  FuelRecentsResponse,
  FuelRecipeResponse,
  FuelRecipesResponse,
  FuelSearchResponse,
  FuelSlot,
  FuelUpdateRecipeRequest,
  FuelUsualResponse,
  FuelWeekPlan,
  FuelWeekPlanResponse,
} from '@brovik/shared';

import { get, patch, post, put, query } from '@/api/calls';
import { forgetTries, newRequestId, postOnce, sendOnce } from '@/api/post-once';
import { req, reqUpload, type UploadOptions } from '@/api/req';

const base = '/v2/fuel';
const MEALS = `${base}/meals`;
const id = encodeURIComponent;
/** Somebody stands there with the package in their hand. */
const BARCODE_MS = 12_000;

export type MealChange = Partial<
  Pick<FuelLogMealRequest, 'name' | 'slot' | 'kcal' | 'proteinG' | 'carbsG' | 'fatG' | 'items'>
>;

/** The food backend: one method for each of its calls. */
export const fuelApi = {
  search: (text: string) => get<FuelSearchResponse>(`${base}/search${query({ q: text, menu: 0 })}`),
  /** What the restaurant chain in the text serves. It takes longer than `search`. */
  menu: (text: string) => get<FuelSearchResponse>(`${base}/search/menu${query({ q: text })}`),
  barcode: (code: string) =>
    req<FuelBarcodeResponse>(`${base}/barcode/${id(code)}`, { answerMs: BARCODE_MS }),
  photo: (request: FuelPhotoReadRequest, onProgress?: UploadOptions['onProgress']) =>
    sendOnce(`${base}/photo`, request, (path, named) =>
      reqUpload<FuelPhotoReadResponse>(path, named, { stallMs: 8000, answerMs: 25_000, onProgress }),
    ),

  /** Is the same try as the one before from the press on, also when the day is read while `isShared` still asks. */
  logMeal: (meal: FuelLogMealRequest, isShared: () => Promise<boolean>) =>
    sendOnce(MEALS, meal, async (path, named) =>
      post<FuelMealResponse>(path, { ...named, ...((await isShared()) && { share: true }) }),
    ),
  meal: (mealId: string) => get<FuelMealResponse>(`${base}/meals/${id(mealId)}`),
  updateMeal: (mealId: string, change: MealChange) => patch(`${base}/meals/${id(mealId)}`, change),
  recents: () => get<FuelRecentsResponse>(`${base}/recents`),
  usual: (slot: FuelSlot, hour: number, date: DayDate) =>
    get<FuelUsualResponse>(`${base}/usual${query({ slot, hour, date })}`),
  past: (days: number, today: DayDate) => get<FuelPastResponse>(`${base}/past${query({ days, today })}`),

  preps: () => get<FuelRecipesResponse>(`${base}/preps`),
  createRecipe: (recipe: FuelCreateRecipeRequest) => postOnce<FuelRecipeResponse>(`${base}/recipes`, recipe),
  updateRecipe: (recipeId: string, change: FuelUpdateRecipeRequest) =>
    patch(`${base}/recipes/${id(recipeId)}`, change),
  cooked: (recipeId: string, servings: number) =>
    postOnce(`${base}/recipes/${id(recipeId)}/cooked`, { servings }),
  /** A serving that wasn't eaten after all. */
  giveBack: (recipeId: string) =>
    post(`${base}/recipes/${id(recipeId)}/cooked`, { servings: 1, requestId: newRequestId() }),

  week: (weekStart: DayDate) => get<FuelWeekPlanResponse>(`${base}/week/${id(weekStart)}`),
  saveWeek: (plan: FuelWeekPlan) => put(`${base}/week/${id(plan.weekStart)}`, plan),
  grocery: (weekStart: DayDate) => get<FuelGroceryResponse>(`${base}/grocery/${id(weekStart)}`),
  saveGrocery: (state: FuelGroceryState) => put(`${base}/grocery/${id(state.weekStart)}`, state),

  diary: (month: string, until: DayDate) => get<FuelDiaryResponse>(`${base}/diary${query({ month, until })}`),
  checkin: () => get<FuelCheckinResponse>(`${base}/checkin`),
  answerCheckin: (checkinId: string, answer: FuelCheckinAnswer['answer']) =>
    post<FuelCheckinAnswered>(`${base}/checkin/${id(checkinId)}`, { answer }),
};

/** The user has seen the day as the backend has it: the same food once more is a second helping. */
export const forgetLostMeals = () => forgetTries(MEALS);
