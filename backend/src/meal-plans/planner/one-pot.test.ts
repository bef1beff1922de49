/*
 * Plans dishes as batches of one prep day and checks in the finished step texts whether their rice
 * shares a pot. The meals go through `prepOf`, so joining, scheduling and the recipe name put
 * before each text are tested along with the merging. The servings decide between one pot and
 * several.
 */
import { MealPlanSchema, MealPrefsSchema, planWithAmount } from '@brovik/shared';
import { expect, test } from 'vitest';
import { makeCandidates } from './candidates';
import { batchPlace } from './places';
import { prepOf } from './prep-day';

const weekStart = '2026-03-02';
const prefs = MealPrefsSchema.parse({
  store: 'kroger',
  budgetUsd: 100,
  style: 'prep',
  people: 1,
  days: [0, 1, 2, 3, 4],
  appliances: ['stove'],
  maxMinutes: 60,
});

/**
 * Each dish covers two days, so it serves twice `people`. A name that no candidate has is dropped
 * without an error and shows only in the expectations below.
 */
function prepDay(people: number, names: readonly string[]) {
  const candidatesFor = makeCandidates({ weekStart, prefs });
  const meals = names.flatMap((name, day) => {
    const place = batchPlace(weekStart, 'dinner', [day, day + 1], people);
    const dish = candidatesFor(place).find((one) => one.name === name && one.portion === 1);
    return dish ? [dish.toMeal(place)] : [];
  });
  return { meals, prep: prepOf(meals, 6, prefs.appliances) };
}

const DISHES = ['Chicken burrito bowl', 'Veggie fried rice with egg', 'Rice and beans'];
const ricePots = (steps: readonly { text: string; minutes?: number }[] = []) =>
  steps.filter(({ text, minutes = 0 }) => /cook .*twice its volume/i.test(text) && minutes > 10);

test('three dishes with rice cook it once, and each has its part', () => {
  const { meals, prep } = prepDay(1, DISHES);
  expect(ricePots(prep?.steps)).toHaveLength(1);
  const texts = prep?.steps.map(({ text }) => text) ?? [];
  const pot = texts.findIndex((text) => text.includes('cook it all'));
  expect(texts[pot]).toContain('Spread out the part for Veggie fried rice with egg to cool.');
  // The last dish cooks for all, so only the other two measure, and the pot waits for both.
  expect(
    texts.filter((text) => text.includes('into the rice pot')).map((text) => texts.indexOf(text)),
  ).toEqual([0, 1]);
  expect(texts.findIndex((text) => /serve over the rice|the rice, /i.test(text))).toBeGreaterThan(pot);

  // More rice for one of them is more in the pot for that one alone.
  const plan = MealPlanSchema.parse({
    ...{ weekStart, meals, prep, people: 1, store: 'kroger', budgetUsd: 100, totalUsd: 20, createdAt: '' },
  });
  const changed = planWithAmount(plan, meals[0]?.id ?? '', 'White rice', 2).prep?.steps ?? [];
  // Steps are compared by position, so a changed order would count as a difference too.
  const isOther = ({ text }: { text: string }, at: number) => text !== plan.prep?.steps[at]?.text;
  expect(changed.filter(isOther)).toMatchObject([{ text: expect.stringContaining(`${DISHES[0]}: `) }]);
});

test('what no pot holds is cooked apart', () => {
  // Two days for eight people are 16 servings a dish; with no room for a second dish, the tasks
  // stay as they were.
  expect(ricePots(prepDay(8, DISHES).prep?.steps)).toHaveLength(3);
});
