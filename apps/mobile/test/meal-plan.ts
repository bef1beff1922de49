import { type Meal, type MealPlan, MealPlanSchema } from '@brovik/shared';

export const rice = {
  name: 'Rice',
  amount: 2,
  unit: 'cup',
  aisle: 'pantry',
  costUsd: 2,
  grams: 370,
} as const;

/** A planned dish, of which a test says what it is about. */
export const dishOf = (dish: Partial<Meal> = {}) => ({
  id: 'a',
  day: dish.days?.[0] ?? 0,
  name: 'Rice bowl',
  blurb: '',
  emoji: '',
  tags: [],
  minutes: 20,
  serves: 2,
  costUsd: 2,
  perServing: { kcal: 500, proteinG: 20, carbsG: 80, fatG: 10 },
  ingredients: [rice],
  steps: [{ text: 'Boil 2 cups rice.' }],
  ...dish,
});

/** A week's plan, with that dish or others. */
export const planOf = (plan: object = {}): MealPlan =>
  MealPlanSchema.parse({
    weekStart: '2026-03-02',
    store: 'aldi',
    budgetUsd: 90,
    people: 2,
    totalUsd: 2,
    createdAt: '2026-03-01T10:00:00.000Z',
    meals: [dishOf()],
    ...plan,
  });
