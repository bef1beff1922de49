/*
 * Builds complete records from defaults for tests; `rest` is spread last, so whatever a case gives
 * replaces the default.
 */
import type { Meal, MealIngredient, MealPrefs, MealSlotDays } from './plan-records';

/** Small records for tests: give only what the case is about. */
export const food = (name: string, rest: Partial<MealIngredient> = {}): MealIngredient => ({
  name,
  amount: 1,
  unit: '',
  aisle: 'pantry',
  costUsd: 1,
  ...rest,
});

/**
 * The id follows the given name, so meals with neither id nor name share "meal"; give one where a
 * test must tell them apart.
 */
export const meal = (rest: Partial<Meal> = {}): Meal => ({
  id: rest.name ?? 'meal',
  day: 0,
  slot: 'dinner',
  name: 'Chili',
  blurb: '',
  emoji: '',
  tags: [],
  minutes: 30,
  serves: 2,
  costUsd: 10,
  perServing: { kcal: 500, proteinG: 40, carbsG: 50, fatG: 15 },
  ingredients: [],
  steps: [],
  ...rest,
});

export const prefs = (rest: Partial<MealPrefs> = {}): MealPrefs => ({
  store: 'aldi',
  budgetUsd: 100,
  style: 'fresh',
  people: 1,
  kidFriendly: false,
  days: [0, 1, 2, 3, 4],
  goals: [],
  appliances: [],
  maxMinutes: 30,
  diets: [],
  dislikes: [],
  ...rest,
});

export const slots = (rest: Partial<MealSlotDays>): MealSlotDays => ({
  breakfast: [],
  lunch: [],
  dinner: [],
  snack: [],
  ...rest,
});
