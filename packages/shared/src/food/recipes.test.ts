import { expect, it } from 'vitest';
import { buildGroceryList } from './recipe-groceries';
import { recipeActiveMin } from './recipe-steps';
import { FuelGroceryStateSchema, FuelWeekPlanSchema, fuelAddDays, fuelWeekStart } from './recipe-week';
import {
  FuelCookedRequestSchema,
  FuelCreateRecipeRequestSchema,
  type FuelIngredient,
  FuelUpdateRecipeRequestSchema,
} from './recipes';
import { FUEL_STARTER_RECIPES } from './starter-recipes';

it.each([
  [fuelWeekStart('2026-03-01'), '2026-02-23'],
  [fuelWeekStart('2026-02-23'), '2026-02-23'],
  [fuelAddDays('2026-12-31', 1), '2027-01-01'],
  [fuelAddDays('2026-03-01', -1), '2026-02-28'],
])('counts days on the calendar: %s', (day, expected) => {
  expect(day).toBe(expected);
});

const rice: FuelIngredient = { name: 'White rice, dry', amount: 150, unit: 'g', aisle: 'pantry' };
const batch = (servings: number, ingredients: FuelIngredient[]) => ({ servings, ingredients });

it('adds up one food of several recipes, each scaled to what is cooked', () => {
  const [item, ...others] = buildGroceryList([
    { recipe: batch(2, [rice]), servings: 2 },
    { recipe: { servingsTotal: 2, ingredients: [{ ...rice, name: 'white rice, dry ' }] }, servings: 4 },
  ]);
  expect(others).toEqual([]);
  expect(item).toEqual({
    key: 'pantry:white rice, dry:g',
    name: 'white rice, dry',
    aisle: 'pantry',
    amount: 450,
    unit: 'g',
    label: '450 g',
  });
});

it('keeps units and aisles apart, in the order of the shop', () => {
  const list = buildGroceryList([
    {
      recipe: batch(1, [
        { name: 'Eggs', aisle: 'other', amount: 2 },
        { name: 'Shredded cheese', aisle: 'dairy' },
        { name: 'Eggs', aisle: 'dairy', amount: 12 },
        { name: 'Broccoli', amount: 1, unit: 'head', aisle: 'produce' },
        { name: 'broccoli ', amount: 200, unit: 'g', aisle: 'produce' },
      ]),
      servings: 1,
    },
  ]);
  expect(list.map(({ key, label }) => [key, label])).toEqual([
    ['produce:broccoli:g', '200 g'],
    ['produce:broccoli:head', '1 head'],
    ['dairy:eggs:', '12'],
    ['dairy:shredded cheese:', 'as needed'],
    ['other:eggs:', '2'],
  ]);
});

it.each([
  { name: 'no amount, then one', amounts: [undefined, 100], servings: 1, made: 1, expected: 100 },
  { name: 'none of it cooked', amounts: [100], servings: 0, made: 1, expected: 0 },
  { name: 'a batch of nothing', amounts: [100], servings: 3, made: 0, expected: 100 },
])('lists $expected g of $name', ({ amounts, servings, made, expected }) => {
  const planned = amounts.map((amount) => ({
    recipe: batch(made, [{ name: 'Cheese', aisle: 'dairy' as const, unit: 'g', ...(amount && { amount }) }]),
    servings,
  }));
  expect(buildGroceryList(planned)[0]?.amount).toBe(expected);
});

it('offers starters that can be saved as they are, with steps that wait only for earlier ones', () => {
  for (const starter of FUEL_STARTER_RECIPES) {
    expect(FuelCreateRecipeRequestSchema.parse(starter)).toEqual(starter);
    starter.steps.forEach(({ needs = [] }, position) => {
      expect(needs.every((need) => need < position)).toBe(true);
    });
  }
  expect(FUEL_STARTER_RECIPES.map(({ steps }) => recipeActiveMin(steps))).toEqual([16, 15, 9, 10]);
  expect(recipeActiveMin()).toBe(0);
});

it('changes only the given fields of a recipe', () => {
  expect(FuelUpdateRecipeRequestSchema.parse({ name: 'Chili' })).toEqual({ name: 'Chili' });
});

it('bounds a batch, a week and its list', () => {
  const recipe = { name: 'Chili', kcal: 1, proteinG: 1, carbsG: 1, fatG: 1 };
  const weekStart = '2026-02-23';
  const items = (length: number, servings = 1) => Array(length).fill({ recipeId: 'a', servings });
  const accepted = [
    FuelCreateRecipeRequestSchema.safeParse({ ...recipe, servings: 30 }),
    FuelCookedRequestSchema.safeParse({ servings: 60 }),
    FuelWeekPlanSchema.safeParse({ weekStart, items: items(20, 30) }),
    FuelGroceryStateSchema.safeParse({ weekStart, checked: Array(400).fill('a') }),
  ];
  const refused = [
    FuelCreateRecipeRequestSchema.safeParse({ ...recipe, servings: 0 }),
    FuelCreateRecipeRequestSchema.safeParse({ ...recipe, servings: 31 }),
    FuelCookedRequestSchema.safeParse({ servings: 61 }),
    FuelWeekPlanSchema.safeParse({ weekStart, items: items(21) }),
    FuelWeekPlanSchema.safeParse({ weekStart, items: items(1, 31) }),
    FuelGroceryStateSchema.safeParse({ weekStart, checked: Array(401).fill('a') }),
  ];
  expect(accepted.filter(({ success }) => !success)).toEqual([]);
  expect(refused.filter(({ success }) => success)).toEqual([]);
});
