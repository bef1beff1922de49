/*
 * Runs sentences through followWords and compares the meal that comes out, along with its flags
 * and the parts it could not follow. The sentences start from a plate of chicken, rice and
 * broccoli, from tacos with a side, or from an empty meal, where the words alone have to make the
 * meal. Expected weights come from the starting amounts and the servings of the known foods, so a
 * change to either shows up here.
 */
import { expect, test } from 'vitest';
import { PREPARED } from './prepared';
import { followWords } from './words';

/**
 * Taken by its place in PREPARED: 170 g of chicken, 185 g of rice and 90 g of broccoli, 445 g in
 * all. Another meal put first there would break the tables that use it.
 */
const chickenRiceBroccoli = PREPARED[0]?.items ?? [];

// An amount without a food applies to the whole plate: "300 g" scales each food by 300/445, so 170
// becomes 115. What is left is taken off, so leaving a quarter of the rice keeps 0.75 × 185, or
// 139. Parts are followed in order, each on the result of the one before: two eggs and then one
// more make three. "Brown rice" alone corrects the white rice, but after "you forgot" it is added
// beside it.
test.each([
  ['no rice', 'Chicken breast 170, Broccoli 90'],
  ['There’s no rice, and two eggs', 'Chicken breast 170, Broccoli 90, Egg 2x50'],
  ['It was 200 g of rice', 'Chicken breast 170, White rice 200, Broccoli 90'],
  ['half the chicken, more broccoli!', 'Chicken breast 85, White rice 185, Broccoli 135'],
  ['I only ate half', 'Chicken breast 85, White rice 93, Broccoli 45'],
  ['Only ate half the rice', 'Chicken breast 170, White rice 93, Broccoli 90'],
  ["that's tofu, not chicken", 'Tofu 170, White rice 185, Broccoli 90'],
  ['the rice is quinoa', 'Chicken breast 170, Quinoa 185, Broccoli 90'],
  ['the rice was 5 oz', 'Chicken breast 170, White rice 142, Broccoli 90'],
  ['it was brown rice', 'Chicken breast 170, Brown rice 185, Broccoli 90'],
  ['I left the broccoli', 'Chicken breast 170, White rice 185'],
  ['I left a quarter of the rice', 'Chicken breast 170, White rice 139, Broccoli 90'],
  ['1/2 cup of rice, more like 200g of chicken', 'Chicken breast 200, White rice 79, Broccoli 90'],
  ['two eggs, one more egg', 'Chicken breast 170, White rice 185, Broccoli 90, Egg 3x50'],
  ['replace the rice with quinoa', 'Chicken breast 170, Quinoa 185, Broccoli 90'],
  ["that's not chicken, it's tofu", 'Tofu 170, White rice 185, Broccoli 90'],
  ['one and a half cups of rice', 'Chicken breast 170, White rice 237, Broccoli 90'],
  ['three quarters of the rice', 'Chicken breast 170, White rice 139, Broccoli 90'],
  ['I left some rice and another egg', 'Chicken breast 170, White rice 93, Broccoli 90, Egg 1x50'],
  ['it was 300 g', 'Chicken breast 115, White rice 125, Broccoli 61'],
  ['add an avocado', 'Chicken breast 170, White rice 185, Broccoli 90, Avocado 101'],
  ['2 tbsp of peanut butter', 'Chicken breast 170, White rice 185, Broccoli 90, Peanut butter 32'],
  [
    '200ml milk and half a teaspoon of sugar',
    'Chicken breast 170, White rice 185, Broccoli 90, Whole milk 206, Sugar 2',
  ],
  ['6 nuggets, and the rice 150g', 'Chicken breast 170, White rice 150, Broccoli 90, Chicken nuggets 6x16'],
  ["It's pancakes with maple syrup", 'Pancakes 82, Maple syrup 20'],
  ["it's turkey", 'Roast turkey breast 170, White rice 185, Broccoli 90'],
  ["it's tofu", 'Tofu 170, White rice 185, Broccoli 90'],
  ["it's fried chicken", 'Fried chicken 170, White rice 185, Broccoli 90'],
  ['not chicken, turkey', 'Roast turkey breast 170, White rice 185, Broccoli 90'],
  ['you forgot the brown rice', 'Chicken breast 170, White rice 185, Broccoli 90, Brown rice 202'],
  ['the rice is brown', 'Chicken breast 170, Brown rice 185, Broccoli 90'],
  ['Sorry, it’s not chicken', 'White rice 185, Broccoli 90'],
  ['no rice or broccoli, please', 'Chicken breast 170'],
  ['There was no rice, chicken or cheese', 'Broccoli 90'],
  ['chicken 200 g rice 150 g', 'Chicken breast 200, White rice 150, Broccoli 90'],
  ['rice 1/2 cup', 'Chicken breast 170, White rice 79, Broccoli 90'],
  ['rice and beans', 'Chicken breast 170, White rice 185, Broccoli 90, Black beans 86'],
  ['coffee with milk', 'Chicken breast 170, White rice 185, Broccoli 90, Coffee 237, Whole milk 30'],
  ['two glasses of milk', 'Chicken breast 170, White rice 185, Broccoli 90, Whole milk 2x244'],
])('a meal is changed by "%s"', (said, expected) => {
  // Counted foods are written as count and weight of each, the others as rounded grams, so "Egg
  // 2x50" also proves that the count was kept.
  const { items, any } = followWords(chickenRiceBroccoli, said);
  expect(
    items
      .map(({ name, grams = 0, count, each }) => `${name} ${count ? `${count}x${each}` : Math.round(grams)}`)
      .join(', '),
  ).toBe(expected);
  expect(any).toBe(true);
});

// The name of a food on the plate is matched as a whole before the sentence is split at "and", so
// "no chips and salsa" is one removal. Salsa alone is just part of that food and can't be swapped.
test('a food with two names in its own is taken out whole', () => {
  const tacos = PREPARED.find(({ name }) => name === 'Tacos with chips')?.items ?? [];
  const { items } = followWords(tacos, 'no chips and salsa, and a banana');
  expect(items.map(({ name }) => name)).toEqual(['Beef taco', 'Banana']);
  expect(followWords(tacos, 'guacamole instead of salsa').any).toBe(false);
  expect(followWords(tacos, "they're burritos").items.map(({ name }) => name)).toEqual([
    'Bean and cheese burrito',
    'Chips and salsa',
  ]);
});

// A food inside a dish changes the dish and keeps its count: three beef tacos become three chicken
// tacos, with the weight of a chicken taco each. When the dish itself is replaced, its total
// weight stays: 3 × 102 is 306 g of burrito.
test.each([
  ['chicken instead of beef', 'Chicken taco 3x105'],
  ['pork instead of beef', 'Beef taco 3x102'],
  ['I left a taco', 'Beef taco 2x102'],
  ['the tacos were small', 'Beef taco 3x102'],
  ['they were burritos, not tacos', 'Bean and cheese burrito 306'],
])('of tacos, "%s" makes a dish that there is', (said, expected) => {
  const tacos = PREPARED.find(({ name }) => name === 'Tacos with chips')?.items ?? [];
  const { name, grams, count, each } = followWords(tacos, said).items[0] ?? { name: '' };
  expect(`${name} ${count ? `${count}x${each}` : grams}`).toBe(expected);
});

// Two outcomes look alike here: words that can't be followed, and words that are followed but
// leave each food as it was, such as "there is chicken" or fewer eggs when there are none.
test.each([
  'it had no cheese',
  'no oil on the broccoli',
  'not sure about the rice',
  'the rice was cold',
  'the broccoli was fried',
  'the chicken was fried in oil',
  'it was more like a cup and a half',
  'zebra steak',
  "it's soup",
  'it was my lunch',
  'it was a big plate',
  'my husband ate the chips',
  'wat, no zebra',
  'there is chicken',
  'chicken with rice',
  'two eggs less',
  'only one',
])('"%s" changes nothing, and doesn’t seem to', (said) => {
  expect(followWords(chickenRiceBroccoli, said)).toMatchObject({
    items: chickenRiceBroccoli,
    any: false,
    names: false,
  });
});

// Matching is done in lower case without apostrophes, yet the unread parts must come back as they
// were typed. Greetings are dropped and not reported. A bare weight after another part belongs to
// that part, so "maybe 100 g" must not scale the whole plate.
test.each([
  ['two eggs and some blorp', ['some blorp']],
  ['No rice. I didn’t finish it', ['I didn’t finish it']],
  ['hi, no rice please', []],
  ['no rice, chicken was smaller, maybe 100 g', ['chicken was smaller', 'maybe 100 g']],
])('of "%s" is not understood: %j', (said, unread) => {
  expect(followWords(chickenRiceBroccoli, said)).toMatchObject({ any: true, unread });
});

// The joining "and" is removed while matching, so it has to be found again in the original text.
test('what is not understood of a food of two words joined is told as it was written', () => {
  const { items } = followWords([], 'a taco, fries and a banana');
  expect(followWords(items, 'No banana, it was Mac and cheese').unread).toEqual(['it was Mac and cheese']);
});

// Both foods share one weight here, so one can be taken out, but "twice the rice" has no amount of
// its own to double.
test('a dish without one of its two foods is the other', () => {
  const { items } = followWords([], 'chicken with rice');
  expect(followWords(items, 'no rice').items.map(({ name }) => name)).toEqual(['Chicken breast']);
  expect(followWords(items, 'twice the rice').any).toBe(false);
});

// Pieces, cups and servings are turned into grams by the food they belong to: one coffee is 237 g,
// so two are 474.
test.each([
  ['8 pieces of sushi', 218],
  ['10 almonds', 12],
  ['a cup of grapes', 151],
  ['two servings of fries', 234],
  ['2 coffees', 474],
  ['half a cup of dry oats', 41],
])('"%s" are %i g', (said, grams) => {
  expect(Math.round(followWords([], said).items[0]?.grams ?? 0)).toBe(grams);
});

// Foods joined by "with" or "and" stay one only when a known food has the same words: fish with
// chips does, steak with fries doesn't. "Half a burrito" names a meal, while "half the rice" would
// be a change.
test.each([
  ['porridge with banana and milk', 'Oatmeal, Banana, Whole milk'],
  ['steak with fries', 'Sirloin steak, French fries'],
  ['fish with chips', 'Fish and chips'],
  ['mac and cheese', 'Mac and cheese'],
  ['mac and cheese with peas and a glass of milk', 'Mac and cheese, Green peas, Whole milk'],
  ['a peanut butter and jelly sandwich with milk', 'Peanut butter and jelly sandwich, Whole milk'],
  ['pancakes with syrup', 'Pancakes, Maple syrup'],
  ['half a burrito', 'Bean and cheese burrito'],
  ['coffee without sugar', 'Coffee'],
  ['half an avocado on toast', 'Avocado, White bread'],
  ["chicken, rice and veggies, my mom's", 'Chicken breast, White rice, Mixed vegetables'],
  ['a bowl of cereal with milk', 'Cereal with milk'],
  ['noodle soup, one small bowl', 'Chicken noodle soup'],
])('"%s" is a meal of its own', (said, expected) => {
  const { items, names } = followWords([], said);
  expect(items.map(({ name }) => name).join(', ')).toBe(expected);
  expect(names).toBe(true);
});

// It is the first part that decides. When that can't be followed, a later "extra hummus" still
// doesn't name a meal, and neither does a beginning that only adds something.
test.each([
  ['pasta with tomato sauce, my grandmother’s', true],
  ['Cava bowl, extra hummus', true],
  ['what I always have, extra hummus', false],
  ['extra hummus', false],
  ['with a glass of milk', false],
])('whether "%s" names a meal: %s', (said, names) => {
  expect(followWords([], said).names).toBe(names);
});
