/*
 * Runs the whole planner through makeWeek and checks the finished weeks for what an eater would
 * notice: rules kept, budget, prep time, variety, protein, tags, and what to freeze. No dish is
 * expected by name, since the picks hang on the random numbers passed in; the tests look for
 * properties that hold over several runs or seeds. Most tests build their settings with prepper
 * and override only the answers that they are about. Where prices at the store or the schema
 * matter, the plan is parsed first and then handed to shopFor.
 */
import {
  addDaysIso,
  type MealPlan,
  MealPlanSchema,
  type MealPrefs,
  MealPrefsSchema,
  mealDayNutrition,
  mealPantryAfter,
  mealWeekOpens,
  pantryStock,
  sumOf,
} from '@brovik/shared';
import { expect, test } from 'vitest';
import { shopFor } from '../shop';
import { makeCandidates } from './candidates';
import { makeWeek, REST_WEEKS } from './make-week';
import { batchPlace, placesOf } from './places';
import { numbers, someHousehold, weekFaults } from './week-faults';

/**
 * Weekdays count from Monday as 0, so weekFor has to start from a Sunday: a week that opens on day
 * 6 gives (6 + 1) % 7 = 0 days later, one that opens on day 0 gives the Monday.
 */
const SUNDAY = '2026-03-01';
const MONDAY = '2026-03-02';
/** The week that opens on the day on which these settings' weeks do. */
const weekFor = (prefs: MealPrefs) => addDaysIso(SUNDAY, (mealWeekOpens(prefs) + 1) % 7);

/** The cheapest way to fill the plan's places, whatever it tastes like. */
function cheapestUsd(plan: MealPlan, prefs: MealPrefs): number {
  // The places are read back from the plan, so that its batches stay as they are. The cheapest
  // candidate of each, added up, is then the least that these places can cost.
  const candidatesFor = makeCandidates({ weekStart: plan.weekStart, prefs });
  return placesOf(plan).reduce(
    (sum, place) => sum + Math.min(...candidatesFor(place).map(({ costUsd }) => costUsd)),
    0,
  );
}

test('random households get a week that nobody would object to, within the budget wherever one is', () => {
  // Households and weeks draw from one sequence. A change in how many numbers makeWeek takes
  // therefore changes all the later households too.
  const random = numbers(7);
  let planned = 0;
  let overBudget = 0;
  for (let run = 0; run < 100; run++) {
    const { prefs, targets } = someHousehold(random);
    let made: ReturnType<typeof makeWeek>;
    try {
      made = makeWeek({ weekStart: weekFor(prefs), prefs, targets, lately: new Map(), random });
    } catch (error) {
      // Only the refusal for a place without candidates is accepted. The one for a week without
      // any meal, or a crash, has another text and fails here.
      expect(String(error)).toContain('fits all your answers');
      continue;
    }
    planned += 1;
    // makeWeek returns no createdAt, which is added here to make a whole plan for the schema.
    const plan = MealPlanSchema.parse({ ...made, createdAt: '' });
    expect(weekFaults(plan, prefs)).toEqual([]);
    if (plan.totalUsd <= prefs.budgetUsd) continue;
    overBudget += 1;
    // Going over the budget is excused only if even the cheapest dish in each place would do so.
    expect(cheapestUsd(plan, prefs)).toBeGreaterThan(prefs.budgetUsd);
  }
  // Without these two counts the test would also pass if nearly every household were refused, or
  // if no week ever reached the check of the cheapest price.
  expect(planned).toBeGreaterThan(80);
  expect(overBudget).toBeGreaterThan(1);
}, 120_000);

const everyDay = [0, 1, 2, 3, 4, 5, 6];
/**
 * The answers are spread last, so they replace the defaults whole: a test that passes meals has to
 * name every slot it wants.
 */
const prepper = (answers: object) =>
  MealPrefsSchema.parse({
    store: 'kroger',
    budgetUsd: 150,
    style: 'prep',
    meals: { breakfast: everyDay, lunch: everyDay, dinner: everyDay, snack: [] },
    days: everyDay,
    prepMinutes: 120,
    people: 1,
    appliances: ['stove', 'oven'],
    maxMinutes: 45,
    ...answers,
  });

test.each([
  { people: 1, diets: ['vegan', 'gluten_free'], isTooLong: false },
  { people: 2, diets: ['none'], isTooLong: false },
  { people: 8, diets: ['none'], budgetUsd: 900, isTooLong: true },
])('$people may cook for two hours, or hear that it takes longer', ({ isTooLong, ...answers }) => {
  const random = numbers(3);
  for (let run = 0; run < 5; run++) {
    const prefs = prepper(answers);
    const { prep, note } = makeWeek({ weekStart: SUNDAY, prefs, lately: new Map(), random });
    expect((prep?.minutes ?? 0) > 120).toBe(isTooLong);
    // The note has to agree with the minutes both ways: it warns when the prep is too long, and is
    // silent about it otherwise.
    expect(note?.includes('longer to prep') ?? false).toBe(isTooLong);
  }
});

test.each([
  {},
  { people: 2, budgetUsd: 190, prepMinutes: 60 },
  { diets: ['keto'], budgetUsd: 120 },
  { diets: ['vegan', 'gluten_free'] },
])('eight weeks of prep bring twenty different dishes: %o', (answers) => {
  const random = numbers(5);
  const prefs = prepper({ budgetUsd: 95, ...answers });
  const lately = new Map<string, number>();
  for (let week = 0; week < REST_WEEKS; week++) {
    // Every dish ages by a week before the next plan, as makeWeek only reads the map. A dish of
    // the week before then stands at 1 and loses 70 * (1 - 1/8) = 61.25 points; at 8 it would lose
    // nothing.
    for (const [name, weeks] of lately) lately.set(name, weeks + 1);
    const { meals } = makeWeek({ weekStart: addDaysIso(SUNDAY, 7 * week), prefs, lately, random });
    for (const { name } of meals) lately.set(name, 0);
  }
  // Names are never removed from the map, so its size is the number of different dishes over all
  // the weeks.
  expect(lately.size).toBeGreaterThanOrEqual(20);
});

test.each(['none', 'pescatarian'])('who wants few carbohydrates gets no pasta, with the diet %s', (diet) => {
  const random = numbers(4);
  for (const style of ['prep', 'fresh']) {
    const prefs = prepper({ diets: [diet], style, goals: ['low_carb'] });
    const { meals } = makeWeek({ weekStart: SUNDAY, prefs, lately: new Map(), random });
    // Comparing names with an empty list, rather than counting, lets a failure show which dishes
    // slipped in.
    expect(meals.filter(({ tags }) => !tags.includes('Low carb')).map(({ name }) => name)).toEqual([]);
  }
});

test.each(['vegan', 'vegetarian', 'keto', 'gluten_free'])(
  'a %s day has the protein that its eater wants',
  (diet) => {
    const targets = { kcal: 2000, proteinG: 140, carbsG: 210, fatG: 67 };
    const random = numbers(2);
    for (const style of ['prep', 'fresh']) {
      const prefs = prepper({ diets: [diet], style });
      const plan = makeWeek({ weekStart: SUNDAY, prefs, targets, lately: new Map(), random });
      // Each day is checked by itself, since an average could hide a poor one. The least is 0.9 *
      // 140 = 126 g.
      for (const day of everyDay)
        expect(mealDayNutrition(plan, day).macros.proteinG).toBeGreaterThanOrEqual(0.9 * targets.proteinG);
    }
  },
);

test.each([
  { goal: 'low_carb', style: 'fresh', tag: 'Low carb', least: 0.7 },
  { goal: 'low_carb', style: 'prep', tag: 'Low carb', least: 0.7 },
  { goal: 'comfort', style: 'fresh', tag: 'Comfort food', least: 0.45 },
  { goal: 'healthy', style: 'fresh', tag: 'High fiber', least: 0.45 },
])('who asks for $tag gets it: $style', ({ goal, tag, least, ...style }) => {
  const random = numbers(6);
  const prefs = prepper({ ...style, goals: [goal] });
  const targets = { kcal: 2000, proteinG: 130, carbsG: 230, fatG: 60 };
  const meals = Array.from({ length: 5 }).flatMap(
    () => makeWeek({ weekStart: weekFor(prefs), prefs, targets, lately: new Map(), random }).meals,
  );
  // The share is taken over the meals of five weeks together, and a batch counts once, however
  // many days it feeds.
  expect(meals.filter(({ tags }) => tags.includes(tag)).length / meals.length).toBeGreaterThan(least);
});

test('nobody has the same for lunch and dinner, however few quick dishes there are', () => {
  const days = [0, 1, 2, 3, 4];
  const meals = { breakfast: [], lunch: days, dinner: days, snack: [] };
  const few = { style: 'fresh', meals, days, diets: ['keto'], kidFriendly: true, maxMinutes: 20, people: 5 };
  const prefs = prepper({ ...few, budgetUsd: 250, goals: ['high_protein'] });
  const targets = { kcal: 2850, proteinG: 153, carbsG: 310, fatG: 79 };
  for (let seed = 1; seed <= 3; seed++) {
    const week = makeWeek({ weekStart: SUNDAY, prefs, targets, lately: new Map(), random: numbers(seed) });
    // The day is part of the key: a dish may come back on another day, but not twice on the same
    // one.
    const names = week.meals.map(({ day, name }) => `${day} ${name}`);
    expect(new Set(names).size, `seed ${seed}: ${names.join(', ')}`).toBe(names.length);
  }
});

test('a single dinner is cooked from what a week has left at home', () => {
  const random = numbers(4);
  const planFor = (answers: object, stock = {}) => {
    // An explicit undefined still replaces the helper's meals in the spread, which leaves the
    // slots to the schema.
    const prefs = prepper({ style: 'fresh', meals: undefined, ...answers });
    const made = makeWeek({ weekStart: SUNDAY, prefs, stock, lately: new Map(), random });
    return MealPlanSchema.parse({ ...made, createdAt: '' });
  };
  const stock = pantryStock(mealPantryAfter({}, shopFor(planFor({})), ''));
  // Both dinners are shopped for with the same stock at home; only what the planner knew of it
  // differs. The saving thus has to come from the choice of dish.
  const storeUsd = (known: object) => shopFor(planFor({ days: [0] }, known), stock).storeUsd;
  for (let run = 0; run < 5; run++) expect(storeUsd(stock)).toBeLessThan(0.7 * storeUsd({}));
});

test('who has a small budget does not pay three times as much for packs that stay half full', () => {
  const prefs = prepper({ style: 'fresh', budgetUsd: 40 });
  const paid = [1, 2, 3, 4, 5].map((seed) => {
    const made = makeWeek({ weekStart: SUNDAY, prefs, lately: new Map(), random: numbers(seed) });
    return shopFor(MealPlanSchema.parse({ ...made, createdAt: '' })).storeUsd;
  });
  // The mean of five seeds has to stay below 2.5 * 40 = 100 dollars, so a single week may cost
  // more.
  expect(sumOf(paid, (usd) => usd) / paid.length).toBeLessThan(2.5 * prefs.budgetUsd);
});

test('a day is cooked for ahead as long as any dish keeps until then', () => {
  const prefs = prepper({ appliances: ['microwave'], budgetUsd: 200 });
  const candidatesFor = makeCandidates({ weekStart: SUNDAY, prefs });
  const { meals } = makeWeek({ weekStart: SUNDAY, prefs, lately: new Map(), random: numbers(1) });
  // A meal without days is cooked by itself and not on the prep day.
  const cookedLater = meals.filter(({ days }) => !days?.length);
  expect(cookedLater).not.toHaveLength(0);
  // For such a day even a batch of that day alone must have no candidate, or it could have been
  // cooked ahead.
  for (const { slot, day } of cookedLater)
    expect(candidatesFor(batchPlace(SUNDAY, slot, [day], 1)), `${slot} on day ${day}`).toHaveLength(0);
});

test('raw fish is eaten within two days of shopping, or the week says what to freeze', () => {
  const random = numbers(6);
  for (let run = 0; run < 10; run++) {
    const prefs = prepper({ style: 'fresh', diets: run % 2 ? ['low_fodmap'] : [], people: 2 });
    const { meals, note = '' } = makeWeek({ weekStart: MONDAY, prefs, lately: new Map(), random });
    // Day 3 is Thursday, the first that is more than two days after the Monday on which this week
    // starts.
    const fish = meals.filter(
      ({ day, ingredients }) => day > 2 && ingredients.some(({ name }) => /fillets|shrimp/i.test(name)),
    );
    if (fish.length > 0)
      expect(note).toMatch(/Freeze raw meat and fish for (?:Thursday|Friday|Saturday|Sunday) and later/);
  }
});

test('who preps on Sunday has shopped by then, however late the first dinner is cooked', () => {
  const random = numbers(3);
  const weekdays = [0, 1, 2, 3, 4];
  const prefs = prepper({
    meals: { breakfast: weekdays, lunch: [], dinner: weekdays, snack: [] },
    cookFresh: ['dinner'],
    goals: ['high_protein'],
    budgetUsd: 85,
    maxMinutes: 30,
  });
  const targets = { kcal: 1910, proteinG: 140, carbsG: 218, fatG: 53 };
  // Twelve weeks are planned, and those kept that cook ground meat or chicken fresh on Wednesday,
  // which is day 2. That is three days after the Sunday, but only two after the first dinner.
  const notes = Array.from({ length: 12 }, () =>
    makeWeek({ weekStart: SUNDAY, prefs, targets, lately: new Map(), random }),
  )
    .filter(({ meals }) =>
      meals.some(
        ({ day, days, ingredients }) =>
          day === 2 &&
          !days?.length &&
          ingredients.some(({ name }) => /^Ground|^Chicken (?:breast|thighs)/.test(name)),
      ),
    )
    .map(({ note }) => note);
  // The loop below would pass on an empty list, so at least one such week has to turn up.
  expect(notes).not.toHaveLength(0);
  for (const note of notes) expect(note).toMatch(/Freeze raw meat and fish for (?:Tues|Wednes)day and later/);
});
