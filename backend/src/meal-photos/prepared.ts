/*
 * Holds a fixed set of meal readings and builds them from compact text when the module loads. Each
 * plate's lines go through `itemOf`, which finds the food and its amount, and then `photoItem`,
 * which works out the nutrients for that weight. `photoItem` is also used on its own, wherever a
 * known food and weight have to become an item.
 */
import type { FuelFood, FuelPhotoItem } from '@brovik/shared';
import { macrosFor } from '@brovik/shared';
import { foodNamed } from '../foods/foods';
import { searchMenu } from '../foods/search';

/**
 * An empty name with no items is a valid reading: a blank picture gives one.
 */
export interface Reading {
  name: string;
  items: FuelPhotoItem[];
  seen?: string;
  scale?: string;
  leftOut?: string[];
  restaurant?: string;
}

/** What is said of a photo, and a line for each food: its name in the table, "pieces x grams" or grams, and its place. */
interface Plate extends Omit<Reading, 'items'> {
  foods: string;
}

const PLATES: readonly Plate[] = [
  {
    name: 'Chicken, rice and broccoli',
    seen: 'A plate with a sliced chicken breast, a mound of white rice and steamed broccoli.',
    scale: 'the fork, about 19 cm long',
    leftOut: ['the glass of water'],
    foods: `
      Chicken breast, cooked | 170 | 0.32 0.48
      White rice, cooked | 185 | 0.68 0.42
      Broccoli, cooked | 90 | 0.56 0.68`,
  },
  {
    name: 'Eggs on toast with avocado',
    seen: 'Two fried eggs on a slice of whole wheat toast, with half an avocado beside it.',
    scale: 'the slice of bread, about 12 cm wide',
    foods: `
      Fried egg | 2 x 46 | 0.4 0.42
      Whole wheat bread | 1 x 32 | 0.5 0.58
      Avocado | 75 | 0.74 0.46`,
  },
  {
    name: 'Salmon with potatoes and green beans',
    seen: 'A salmon fillet with boiled potatoes and green beans, and a little butter on top.',
    scale: 'the plate, about 27 cm wide',
    leftOut: ['the slice of lemon', 'the herbs'],
    foods: `
      Salmon, cooked | 150 | 0.36 0.4
      Boiled potatoes | 180 | 0.66 0.54
      Green beans, cooked | 100 | 0.42 0.68
      Butter | 7 | 0.6 0.32`,
  },
  {
    name: 'Oatmeal with fruit',
    seen: 'A bowl of oatmeal with a sliced banana and a handful of blueberries.',
    scale: 'the spoon, about 17 cm long',
    foods: `
      Oatmeal, cooked | 240 | 0.5 0.62
      Banana | 1 x 118 | 0.34 0.44
      Blueberries | 50 | 0.66 0.42`,
  },
  {
    name: 'Pasta with meatballs',
    seen: 'A deep plate of pasta with four meatballs, tomato sauce and grated cheese.',
    scale: 'the fork, about 19 cm long',
    foods: `
      Pasta, cooked | 220 | 0.62 0.62
      Meatballs | 4 x 28 | 0.4 0.44
      Marinara sauce | 125 | 0.7 0.4
      Parmesan, grated | 8 | 0.5 0.34`,
  },
  {
    name: 'Tacos with chips',
    seen: 'Three tacos on a tray and a bag of chips, in the wrapping of a restaurant.',
    restaurant: 'Taco Town',
    leftOut: ['the napkins'],
    foods: `
      Beef taco | 3 x 102 | 0.38 0.5
      Chips and salsa | 110 | 0.74 0.44`,
  },
];

/** So much of a food, as it is read from a photo: "Chicken breast" for "Chicken breast, cooked". */
export function photoItem(
  food: FuelFood,
  { grams, count, each }: { grams: number; count?: number; each?: number },
): FuelPhotoItem {
  // The part after the first comma is dropped from the shown name only; `foodKey` still leads back
  // to the exact food.
  const [name = food.name] = food.name.split(',');
  // `per100g` is kept beside the totals so that a later change of weight can work them out anew.
  return {
    name,
    grams,
    ...macrosFor(food, grams),
    per100g: food.per100g,
    foodKey: food.key,
    ...(count && each && { count, each }),
  };
}

function itemOf(line: string, restaurant?: string): FuelPhotoItem {
  const [name = '', amount = '', place = ''] = line.split(' | ').map((field) => field.trim());
  // A restaurant's plate is looked up on that menu alone, by exact name, so its foods must be
  // spelled as they are there.
  const food = restaurant ? searchMenu(restaurant).find((each) => each.name === name) : foodNamed(name);
  // This runs while the module loads, so a misspelled food stops the start instead of failing a
  // later request.
  if (!food) throw new Error(`No food is called ${name}.`);
  // "2 x 46" gives a count of 2, 46 g each and 92 g in all; "170" leaves `each` undefined and is
  // the weight itself.
  const [first = 0, each] = amount.split(' x ').map(Number);
  const [x, y] = place.split(' ').map(Number);
  return { ...photoItem(food, each ? { grams: first * each, count: first, each } : { grams: first }), x, y };
}

/**
 * Without the first `trim`, the line break that opens each `foods` text would yield an empty line,
 * and `itemOf` would throw on it.
 */
const readingOf = ({ foods, ...plate }: Plate): Reading => ({
  ...plate,
  items: foods
    .trim()
    .split('\n')
    .map((line) => itemOf(line, plate.restaurant)),
});

/**
 * These objects are shared between requests, so callers must copy an item to change it. A photo's
 * digest modulo the length picks the entry: with six plates, 20 picks index 2. Adding or
 * reordering plates therefore changes which reading a photo gets.
 */
export const PREPARED: readonly Reading[] = PLATES.map(readingOf);
