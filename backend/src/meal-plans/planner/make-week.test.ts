import {
  MEAL_APPLIANCE_IDS,
  MEAL_DIET_IDS,
  MEAL_DISLIKES,
  MEAL_FROZEN_IDS,
  MEAL_GOAL_IDS,
  MEAL_MINUTES,
  MEAL_PREP_MINUTES,
  MEAL_SLOT_IDS,
  MEAL_STORE_IDS,
  type Meal,
  type MealPlan,
  MealPlanSchema,
  type MealPrefs,
  MealPrefsSchema,
  mealCount,
  mealDayOffset,
  mealSlots,
  mealWeekOpens,
  plainText,
} from '@brovik/shared';
import { expect, test } from 'vitest';
import { dishNamed } from '../kitchen/dishes';
import { groceryNamed } from '../kitchen/groceries';
import { makeCandidates } from './candidates';
import { makeWeek } from './make-week';
import { placesOf } from './places';

/** The same numbers in every run. */
function numbers(seed: number) {
  let state = seed;
  return () => {
    state = (state * 1664525 + 1013904223) % 2 ** 32;
    return state / 2 ** 32;
  };
}

function someSettings(random: () => number): MealPrefs {
  const one = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)] as T;
  const some = <T>(list: readonly T[], share: number) => list.filter(() => random() < share);
  const meals = Object.fromEntries(MEAL_SLOT_IDS.map((slot) => [slot, some([0, 1, 2, 3, 4, 5, 6], 0.6)]));
  const people = one([1, 1, 2, 4, 8]);
  return MealPrefsSchema.parse({
    store: one(MEAL_STORE_IDS),
    budgetUsd: Math.ceil(people * (4 + random() ** 2 * 140)),
    style: one(['prep', 'fresh']),
    meals: { ...meals, dinner: [one([0, 3, 6]), one([1, 5])] },
    prepMinutes: one(MEAL_PREP_MINUTES),
    prepDay: one([5, 6, 0]),
    people,
    kidFriendly: random() < 0.2,
    days: [0, 1, 2, 3, 4, 5, 6],
    goals: some(MEAL_GOAL_IDS, 0.2),
    appliances: ['stove', ...some(MEAL_APPLIANCE_IDS.slice(1), 0.5)],
    maxMinutes: one(MEAL_MINUTES),
    diets: some(MEAL_DIET_IDS, 0.06),
    dislikes: some(MEAL_DISLIKES, 0.05).map(({ label }) => label),
    cookFresh: some(MEAL_SLOT_IDS, 0.2),
    frozen: { vegetables: one(MEAL_FROZEN_IDS), fruit: one(MEAL_FROZEN_IDS) },
  });
}

/** What each diet rules out, in words of its own. */
const MEAT = /chicken|turkey|beef|steak|pork|ham$|bacon|sausage|lamb/i;
const SEAFOOD = /salmon|cod|tilapia|tuna|shrimp/i;
const DAIRY =
  /^(?:milk|butter|cheddar|mozzarella|parmesan|feta|halloumi|sour cream|heavy cream|whey.*|greek yogurt|.* cheese|naan)$/i;
const RULED_OUT: Partial<Record<string, RegExp[]>> = {
  vegetarian: [MEAT, SEAFOOD],
  vegan: [MEAT, SEAFOOD, DAIRY, /^eggs|egg |honey|^mayo/i],
  pescatarian: [MEAT],
  gluten_free: [
    /^(?:pasta|flour.*|soy sauce|.*noodles|burger buns|whole wheat.*|sourdough.*|pitas|couscous|gnocchi|breadcrumbs|english.*|naan|rolled oats|granola)$/i,
  ],
  dairy_free: [DAIRY],
  nut_allergy: [/peanut|almond|walnut|granola/i],
  no_shellfish: [SEAFOOD, /thai curry paste/i],
  no_fish: [/salmon|cod|tilapia|tuna/i],
  no_pork: [/pork|^ham$|^bacon|italian sausage/i],
  no_beef: [/beef|steak/i],
  no_lamb: [/lamb/i],
  low_fodmap: [/^onion|^red onion|garlic|beans$|honey|mushroom|^apple$/i],
};
const isSubstitute = (name: string) => /rice noodles|green beans/i.test(name);

function brokenRules(meal: Meal, prefs: MealPrefs): string[] {
  const dish = dishNamed(meal.name);
  const names = meal.ingredients.map(({ name }) => name);
  const isBatch = Boolean(meal.days?.length);
  const broken: string[] = [];
  for (const diet of prefs.diets) {
    const found = [meal.name, ...names].find(
      (name) => !isSubstitute(name) && RULED_OUT[diet]?.some((pattern) => pattern.test(name)),
    );
    if (found && !(found === 'Chicken broth')) broken.push(`${diet}: ${found}`);
  }
  for (const disliked of prefs.dislikes.map((text) => plainText(text).replace(/s$/, ''))) {
    const found = names.find(
      (name) =>
        plainText(name).includes(disliked) &&
        name !== 'Olive oil' &&
        !(disliked === 'egg' && /eggplant/i.test(name)),
    );
    if (found) broken.push(`dislikes ${disliked}: ${found}`);
  }
  if (prefs.kidFriendly && !dish?.kids) broken.push('not for kids');
  if (meal.minutes > (isBatch ? (prefs.prepMinutes ?? 0) : prefs.maxMinutes)) broken.push('takes too long');
  const lacks = dish?.steps.some(
    ({ appliances }) => appliances.length > 0 && !appliances.some((one) => prefs.appliances.includes(one)),
  );
  const heats = !prefs.appliances.includes('oven') && meal.steps.some(({ text }) => /\boven\b/.test(text));
  if (lacks || heats) broken.push('lacks an appliance');
  const isFrozen = names.some((name) => groceryNamed(name)?.aisle === 'frozen');
  if (isFrozen && prefs.frozen?.vegetables === 'fresh' && prefs.frozen.fruit === 'fresh')
    broken.push('frozen');
  const late = meal.days?.some(
    (day) => mealDayOffset(day, prefs.prepDay ?? 6) > (meal.fridgeDays ?? 0) && !meal.freezes,
  );
  if (late) broken.push('spoils');
  return broken;
}

/** The cheapest way to fill the plan's places, whatever it tastes like. */
function cheapest(plan: MealPlan, prefs: MealPrefs) {
  const candidatesFor = makeCandidates({ weekStart: plan.weekStart, prefs });
  const picks = placesOf(plan).map((place) =>
    candidatesFor(place).reduce((a, b) => (b.costUsd < a.costUsd ? b : a)),
  );
  return {
    costUsd: picks.reduce((sum, { costUsd }) => sum + costUsd, 0),
    /** One after another they take no longer than this. */
    minutes: picks.reduce((sum, { minutes }, at) => sum + (plan.meals[at]?.days ? minutes : 0), 0),
  };
}

test('three hundred random households: no rule is ever broken, and the budget holds wherever it can', () => {
  const random = numbers(7);
  let planned = 0;
  let overBudget = 0;
  for (let run = 0; run < 300; run++) {
    const prefs = someSettings(random);
    const weekStart = ['2026-03-02', '2026-02-28', '2026-03-01'][
      [0, 5, 6].indexOf(mealWeekOpens(prefs))
    ] as string;
    let made: ReturnType<typeof makeWeek>;
    try {
      made = makeWeek({ weekStart, prefs, lately: new Set(), random });
    } catch (error) {
      expect(String(error)).toContain('fits all your answers');
      continue;
    }
    planned += 1;
    const plan = MealPlanSchema.parse({ ...made, createdAt: '' });
    const eaten = plan.meals.reduce((sum, { days }) => sum + (days?.length || 1), 0);
    expect(eaten).toBe(mealCount(mealSlots(prefs)));
    expect(plan.meals.flatMap((meal) => brokenRules(meal, prefs))).toEqual([]);
    const isOver = plan.totalUsd > prefs.budgetUsd;
    expect(plan.note?.includes('costs less') ?? false).toBe(isOver);
    const isLate = (plan.prep?.minutes ?? 0) > (prefs.prepMinutes ?? 0);
    expect(plan.note?.includes('longer to prep') ?? false).toBe(isLate);
    if (!isOver) continue;
    overBudget += 1;
    const least = cheapest(plan, prefs);
    if (least.minutes <= (prefs.prepMinutes ?? 0)) expect(least.costUsd).toBeGreaterThan(prefs.budgetUsd);
  }
  expect(planned).toBeGreaterThan(200);
  expect(overBudget).toBeGreaterThan(5);
}, 120_000);

test.each([
  { diets: ['vegan', 'gluten_free'], heat: 'oven', budgetUsd: 213 },
  { diets: ['gluten_free'], heat: 'oven', budgetUsd: 180 },
  {
    diets: ['low_fodmap', 'dairy_free'],
    heat: 'air_fryer',
    budgetUsd: 300,
    kidFriendly: true,
    isTooLong: true,
  },
])('an hour of prep for every meal of the week, or a word that it takes longer: $diets', (household) => {
  const everyDay = [0, 1, 2, 3, 4, 5, 6];
  const { isTooLong = false, heat, ...answers } = household;
  const prefs = MealPrefsSchema.parse({
    ...answers,
    store: 'kroger',
    style: 'prep',
    meals: { breakfast: everyDay, lunch: everyDay, dinner: everyDay, snack: everyDay },
    days: everyDay,
    prepMinutes: 60,
    people: 4,
    appliances: ['stove', heat],
    maxMinutes: 45,
  });
  const random = numbers(3);
  for (let run = 0; run < 5; run++) {
    const { prep, note } = makeWeek({ weekStart: '2026-03-01', prefs, lately: new Set(), random });
    expect((prep?.minutes ?? 0) > 60).toBe(isTooLong);
    expect(note?.includes('longer to prep') ?? false).toBe(isTooLong);
  }
});
