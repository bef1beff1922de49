/*
 * Holds the written dishes to what the fitter, the batches and the planner expect of them. Many of
 * the tests loop over `DISHES`, so an entry added there is checked without a change here. A dish
 * goes through `fitDish` with the preferences from `household`, which gives nothing when that
 * household can't have it; `makeBatch` and `stepsOf` then turn the result into amounts and texts.
 * The planner tests start from `makeCandidates` instead and look at the meals it offers for a
 * place. `foodsOf` is the short way from a name and a few preferences to the foods that are left.
 */
import {
  cookFoods,
  foodPhotoQuery,
  MEAL_APPLIANCE_IDS,
  MEAL_DIET_IDS,
  MEAL_SLOT_IDS,
  type MealPrefs,
  stepAmounts,
  sumOf,
} from '@brovik/shared';
import { expect, test } from 'vitest';
import { drawingOfKind } from '../../foods/drawings';
import { foodPicture } from '../../foods/food-picture';
import { makeCandidates } from '../planner/candidates';
import { batchPlace, singlePlace } from '../planner/places';
import { DISHES, type Dish, dishNamed, SERVINGS } from './dishes';
import { type FittedDish, fitDish, foodAt, makeBatch, stepsOf } from './fit';
import { stepWork } from './work';

/**
 * The starting point restricts little: every appliance, no diet, no dislikes. `rest` is spread
 * last, so what a test passes wins over these values, and lists are replaced, not merged.
 */
const household = (rest: Partial<MealPrefs> = {}): MealPrefs => ({
  store: 'walmart',
  budgetUsd: 100,
  style: 'fresh',
  people: 2,
  kidFriendly: false,
  days: [0],
  goals: [],
  appliances: [...MEAL_APPLIANCE_IDS],
  maxMinutes: 60,
  diets: [],
  dislikes: [],
  ...rest,
});

/** How much of each food the steps speak of: 1 is all of it. */
function mentions(dish: Dish): number[] {
  // One share for each food, in the order of `dish.foods`, so that the result can be compared by
  // position.
  const shares = dish.foods.map(() => 0);
  for (const { text } of dish.steps) {
    // Takes the optional half sign and the name up to `|` or `}`: `{red bell pepper|, diced,}`
    // gives "red bell pepper". A name can't begin with a digit, which passes over braces that hold
    // an amount of their own, such as `{3 cups water}` or `{12 small patties}`.
    for (const [, half, name = ''] of text.matchAll(/\{(½ )?([^}|\d][^}|]*)(?:\|[^}]*)?\}/g)) {
      // A name that is not among the foods of the dish has to fail here, or its share would be
      // lost without a word.
      const at = foodAt(dish, name);
      expect(at, `{${name}} in ${dish.name}`).toBeGreaterThanOrEqual(0);
      // Two halves make a whole: `{½ olive oil}` in two steps adds 0.5 + 0.5 = 1. A single half
      // stays at 0.5 and a food named twice in full reaches 2, and both fail the comparison with
      // 1.
      shares[at] = (shares[at] ?? 0) + (half ? 0.5 : 1);
    }
  }
  return shares;
}

test('each dish uses all that it lists, and can be read without what may be left out', () => {
  // Without a lower limit, an empty list would pass all the loops over `DISHES`.
  expect(DISHES.length).toBeGreaterThanOrEqual(120);
  for (const dish of DISHES) {
    expect(mentions(dish), dish.name).toEqual(dish.foods.map(() => 1));
    // What is left when the parts in [ ] are cut out, brackets included, is the text that is read
    // whichever foods are missing.
    const always = dish.steps.map(({ text }) => text.replace(/\[[^\]]*\]/g, '')).join(' ');
    for (const { grocery, isOptional } of dish.foods) {
      const mayLack = isOptional || grocery.standIns.some((standIn) => !standIn.grocery);
      if (mayLack) expect(always.toLowerCase(), dish.name).not.toContain(`{${grocery.name.toLowerCase()}}`);
    }
  }
});

const BOUGHT = DISHES.flatMap(({ foods }) =>
  foods.flatMap(({ grocery }) => [grocery, ...grocery.standIns.flatMap((standIn) => standIn.grocery ?? [])]),
);
const pictureOf = (name: string) => foodPicture(foodPhotoQuery({ name }), '')?.url;

test('every food that is bought has a picture', () => {
  // Comparing the names with an empty list, rather than a count with zero, makes a failure print
  // which foods lack a picture.
  expect(BOUGHT.map(({ name }) => name).filter((name) => !pictureOf(name))).toEqual([]);
});

test.each([
  ['dairy', 'cheese'],
  ['egg', 'eggs'],
  ['pork', 'bacon'],
  ['nuts', 'nuts'],
])('what has no %s in it is not drawn as %s', async (trait, kind) => {
  const drawing = await drawingOfKind(kind);
  // Brings dishes into the same form as groceries. A dish carries the words of all its foods, so
  // it counts as free of a trait only if none of them has it.
  const dishes = DISHES.map(({ name, foods }) => ({
    name,
    words: foods.flatMap(({ grocery }) => grocery.words),
  }));
  // The kind is read from the part after `food/` in the address of the picture. The drawings
  // themselves are compared, not the names of the kinds, so a second kind that leads to the same
  // drawing is caught too.
  for (const { name } of [...BOUGHT, ...dishes].filter((food) => !food.words.includes(trait)))
    expect(await drawingOfKind(/food\/(\w+)/.exec(pictureOf(name) ?? '')?.[1] ?? ''), name).not.toBe(drawing);
});

test.each(MEAL_DIET_IDS)(
  '%s: what takes the place of a food is another one than the dish has already',
  (diet) => {
    for (const dish of DISHES) {
      const fitted = fitDish(dish, household({ diets: [diet] }));
      // Foods that were left out are dropped, and a dish that doesn't fit the diet gives an empty
      // list, which passes.
      const names = fitted?.foods.flatMap((food) => food?.grocery.name ?? []) ?? [];
      // A `Set` keeps the order of first appearance, so the two lists differ only when a name
      // occurs twice.
      expect(names, dish.name).toEqual([...new Set(names)]);
    }
  },
);

// Each row has one more pair of brackets than it seems to need: `test.each` spreads a row over the
// arguments, and the whole list of diets has to arrive as one.
test.each([[['no_seed_oils']], [['gluten_free']], [['vegan', 'gluten_free']]] as const)(
  '%s: who has two slices of bread has two of another bread, too',
  (diets) => {
    for (const dish of DISHES) {
      const fitted = fitDish(dish, household({ diets: [...diets] }));
      dish.foods.forEach(({ unit, amount }, at) => {
        // The fitted foods keep the positions of the written ones, so the same index finds what
        // took the place of a food.
        const bread = fitted?.foods[at];
        if (bread?.grocery.words.includes('bread') && unit === 'slice')
          expect(bread.amount, dish.name).toBe(amount);
      });
    }
  },
);

test('every amount that a step names is understood, so that it can be changed there', () => {
  for (const dish of DISHES) {
    const fitted = fitDish(dish, household());
    // This household has every appliance and no diet or dislikes, so a dish that fails to fit here
    // is an error in the entry and not a case to skip.
    if (!fitted) throw new Error(`Nobody can cook ${dish.name}.`);
    // One serving is a quarter of the written amounts and six are one and a half times as much, so
    // amounts are read both scaled down and scaled up.
    for (const serves of [1, 6]) {
      const batch = makeBatch(fitted, serves, 1, 'walmart');
      // A food that the fitted dish does without is null in the batch.
      const ingredients = batch.ingredients.filter((food) => food !== null);
      const foods = cookFoods([{ id: 'a', name: dish.name, ingredients }]);
      const found = stepsOf(fitted, batch, serves, 1).flatMap(({ text }) => stepAmounts(text, foods));
      // All steps are taken together: a food may be named in any of them, but at least one has to
      // give an amount that leads back to it.
      const named = new Set(found.map(({ food }) => food?.ingredient.name));
      for (const { name } of ingredients) expect(named, `${dish.name}: ${name}`).toContain(name);
    }
  }
});

test('a batch for a week says how it is warmed up, what one day takes at the table, and how many pots it needs', () => {
  const textOf = (name: string) => {
    const fitted = fitDish(dishNamed(name) as Dish, household()) as FittedDish;
    // 28 servings over the seven days passed to `stepsOf` are four a day, so the 8 tortillas
    // expected below are for one day, not for the week.
    const batch = makeBatch(fitted, 28, 1, 'walmart');
    return stepsOf(fitted, batch, 28, 1, 7).map(({ text }) => text);
  };
  expect(textOf('Seitan fajitas').at(-1)).toBe(
    'When you eat, heat what you need in the microwave until it steams, then warm and fill 8 flour tortillas.',
  );
  // No comma may follow: with nothing left to do at the table, the sentence ends after the
  // heating.
  expect(textOf('Lentils and rice').at(-1)).toMatch(/^When you eat, heat [^,]*\.$/);
  // This dish is marked `cold`, so it must not get a sentence about heating.
  expect(textOf('Peanut butter overnight oats').join()).not.toContain('When you eat');
  expect(textOf('Salsa chicken with beans')[0]).toContain('into three large pots');
  expect(textOf('Beef taco bowl')[1]).toContain('in a large pan (in batches) with');
});

test.each(MEAL_DIET_IDS)('%s fills seven days of each slot and leaves three dishes to swap', (diet) => {
  // Tighter than the default household: two appliances and half an hour.
  const prefs = household({ diets: [diet], appliances: ['stove', 'oven'], maxMinutes: 30 });
  const candidatesFor = makeCandidates({ weekStart: '2026-03-02', prefs });
  for (const slot of MEAL_SLOT_IDS) {
    const found = candidatesFor(singlePlace('2026-03-02', slot, 0, 2));
    // Seven days and three dishes to swap make ten. Names are counted once, so offering a dish
    // twice doesn't help to reach it.
    expect(new Set(found.map(({ name }) => name)).size, slot).toBeGreaterThanOrEqual(10);
  }
});

test('what is cooked fresh takes as long as all of its steps, also those that a prep day leaves for the table', () => {
  const place = singlePlace('2026-03-02', 'dinner', 0, 2);
  const candidatesFor = makeCandidates({ weekStart: '2026-03-02', prefs: household({ diets: ['vegan'] }) });
  const fajitas = candidatesFor(place).find(({ name }) => name === 'Seitan fajitas');
  // If the dish isn't offered, `minutes` is undefined and can't equal a sum, so the test fails
  // instead of passing on nothing.
  const { minutes, steps = [] } = fajitas?.toMeal(place) ?? {};
  expect(minutes).toBe(sumOf(steps, (step) => step.minutes ?? 0));
});

test.each(MEAL_SLOT_IDS)('a %s for many is called quick or high in fiber only where it is', (slot) => {
  const place = batchPlace('2026-03-01', slot, [0, 1, 2], 4);
  const meals = makeCandidates({ weekStart: '2026-03-01', prefs: household() })(place).map((one) =>
    one.toMeal(place),
  );
  const called = (tag: string) => meals.filter(({ tags }) => tags.includes(tag));
  // Collects the meals that break the rule, so a failure shows them. A slot where no meal has the
  // tag passes.
  expect(called('Quick').filter(({ minutes }) => minutes > 20)).toEqual([]);
  // A meal without a fiber value counts as 0 and may not carry the tag.
  expect(called('High fiber').filter(({ micros }) => (micros?.fiberG ?? 0) < 4.9)).toEqual([]);
});

test('for one, too, a step takes as long as it says', () => {
  // Adds up the minutes that a text names, in digits or as one of three words. Of a range the
  // lower number counts, and "a side" counts double: "4 minutes a side" is 8. Hours are not read,
  // so chilling "for two hours or overnight" need not fit into the minutes of a step.
  const minutesIn = (text: string) =>
    sumOf(
      [...text.matchAll(/\b(\d+|two|four|five)(?: to \d+)? minutes( a side)?/g)],
      ([, said = '', sides]) => {
        const minutes = { two: 2, four: 4, five: 5 }[said] ?? Number(said);
        return sides ? 2 * minutes : minutes;
      },
    );
  for (const { name, steps } of DISHES)
    for (const step of steps) {
      // A share of 1/4, as dishes are written for four: work may shrink with the amount, but a
      // cooking time named in the text may not.
      const { activeMin, passiveMin } = stepWork(step, 1 / SERVINGS);
      expect(activeMin + passiveMin, `${name}: ${step.text}`).toBeGreaterThanOrEqual(minutesIn(step.text));
    }
});

/**
 * Undefined for a name that isn't in the collection as well as for a dish that doesn't fit, so
 * names in the tests below must be spelled exactly as in the dishes.
 */
const foodsOf = (name: string, rest: Partial<MealPrefs>) => {
  const dish = dishNamed(name);
  return dish && fitDish(dish, household(rest))?.foods.flatMap((food) => food?.grocery.name ?? []);
};

test('a dish adapts to a diet where another food does as well, and is left out where none does', () => {
  const stirFry = 'Chicken and broccoli stir-fry';
  expect(foodsOf(stirFry, { diets: ['gluten_free'] })).toContain('Tamari');
  // Here only the food goes and the dish stays, unlike the undefined results below, where the
  // whole dish is left out.
  expect(foodsOf(stirFry, { dislikes: ['Garlic'] })).not.toContain('Garlic');
  expect(foodsOf(stirFry, { frozen: { vegetables: 'fresh', fruit: 'fresh' } })).toContain('Broccoli');
  expect(foodsOf(stirFry, { diets: ['vegetarian'] })).toBeUndefined();
  expect(foodsOf(stirFry, { appliances: ['oven'] })).toBeUndefined();
});

test.each(MEAL_DIET_IDS)('%s: no dish is praised for the taste of what it is made without', (diet) => {
  const tastes = { buttery: 'butter', garlicky: 'garlic', nutty: 'nuts' };
  for (const dish of DISHES) {
    const foods = fitDish(dish, household({ diets: [diet] }))?.foods.flatMap((food) => food?.grocery ?? []);
    // Names and words together, as either may carry the food. It is undefined for a dish that the
    // diet rules out, and then there is no praise to check.
    const has = foods?.flatMap(({ name, words }) => [name.toLowerCase(), ...words]);
    // "Thick, nutty and low in carbs", for example, requires that a food called or tagged "nuts"
    // is still there after fitting.
    for (const [taste, food] of Object.entries(tastes))
      if (has && dish.blurb.toLowerCase().includes(taste)) expect(has, dish.name).toContain(food);
  }
});

// Dislikes are free text. The rows show that several foods in one phrase each count, that
// "allergic to milk products" rules out a dish with cheddar and butter, and that a likeness isn't
// enough: "Eggplant" leaves an egg dish in the plan, and "mac and cheese" one with cheddar.
test.each([
  ['Olives', 'Greek chickpea salad', false],
  ['Olives', 'Lemon herb chicken with green beans', true],
  ['Egg', 'Tuna melts', false],
  ['beans', 'Minestrone', false],
  ['peanuts', 'Peanut noodles with vegetables', false],
  ['curry', 'Chicken coconut curry', false],
  ['Eggplant', 'Ham and cheddar omelet', true],
  ['Peanuts and cashews', 'Peanut noodles with vegetables', false],
  ['allergic to milk products', 'Ham and cheddar omelet', false],
  ['egg white', 'Ham and cheddar omelet', false],
  ['mac and cheese', 'Ham and cheddar omelet', true],
])('who dislikes %s: %s is planned: %s', (disliked, name, isPlanned) => {
  // Only whether the dish remains counts; one that merely loses or swaps a food is still planned.
  expect(foodsOf(name, { dislikes: [disliked] }) !== undefined).toBe(isPlanned);
});
