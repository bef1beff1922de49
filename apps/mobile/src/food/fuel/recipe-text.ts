/*
 * Turns typed recipe text into structured values by matching patterns, and writes an amount and
 * its unit back as text. The aisle and equipment tables are ordered lists in which the first match
 * wins, so moving an entry can change the answer. Text that matches nothing still gets a result:
 * no amount, the aisle "other", or the equipment "none".
 */
import {
  cookNumber,
  FRACTIONS,
  type FuelAisle,
  type FuelEquipment,
  type FuelIngredient,
  type FuelRecipeStep,
  roundTo,
} from '@brovik/shared';

import { plainNumber } from './texts';

/** "450 g", "1" */
export const amountText = ({ amount, unit }: Pick<FuelIngredient, 'amount' | 'unit'>) =>
  [amount, unit].filter((part) => part !== undefined && part !== '').join(' ');

const GLYPH = `[${[...FRACTIONS.keys()].join('')}]`;
/**
 * Fractions are tried before plain numbers; the other way round, "1/2 cup" would give 1 with the
 * unit "/2 cup".
 */
const NUMBER_FIRST = new RegExp(
  `^((?:\\d+\\s+)?\\d+/\\d+|\\d+(?:[.,]\\d+)?\\s?${GLYPH}?|${GLYPH})(.*)$`,
  's',
);

/** What a typed amount says: "1,5 kg", "2cans", "1 1/2 cups", "½ cup", "a pinch". */
export function parseAmount(text: string): Pick<FuelIngredient, 'amount' | 'unit'> {
  // Without a leading number the match is null, so the number is empty and the whole text becomes
  // the unit, as with "pinch".
  const [, number = '', rest = text] = NUMBER_FIRST.exec(text.trim()) ?? [];
  const amount = roundTo(cookNumber(plainNumber(number)), 3);
  // Zero, NaN and infinity leave the `amount` key out altogether: "0 g" gives only the unit "g",
  // and "1/0" has no amount.
  return { ...(amount > 0 && Number.isFinite(amount) && { amount }), unit: rest.trim() };
}

/** Finds words that begin with one of these. */
const begins = (...words: string[]) => new RegExp(`\\b(?:${words.join('|')})`, 'i');

/** The first that matches counts: chicken broth stands with the broths, not with the meat. */
const AISLES: [FuelAisle, RegExp][] = [
  ['frozen', begins('frozen')],
  [
    'pantry',
    begins(
      'peanut butter',
      'almond butter',
      'coconut milk',
      'black pepper',
      'canned',
      'broth',
      'stock',
      'sauce',
      'powder',
      'dried',
      'seasoning',
    ),
  ],
  [
    'meat',
    begins(
      ...'chicken beef pork turkey steak bacon sausage ham lamb mince ground salmon tuna shrimp prawn fish cod tilapia'.split(
        ' ',
      ),
    ),
  ],
  [
    'dairy',
    begins(...'egg milk cheese yogurt yoghurt butter cream cottage feta parmesan mozzarella'.split(' ')),
  ],
  [
    'produce',
    begins(
      'green bean',
      ...'broccoli cauliflower spinach kale lettuce tomato potato carrot onion garlic ginger'.split(' '),
      ...'pepper zucchini cucumber mushroom celery cabbage asparagus corn avocado lime lemon apple banana'.split(
        ' ',
      ),
      ...'berr cilantro parsley basil herb fruit'.split(' '),
    ),
  ],
  [
    'pantry',
    begins(
      ...'rice pasta noodle bean lentil chickpea oat quinoa flour sugar honey oil salt spice salsa vinegar'.split(
        ' ',
      ),
      ...'soy tortilla bread wrap nut seed can jar'.split(' '),
    ),
  ],
];

export const guessAisle = (ingredient: string): FuelAisle =>
  AISLES.find(([, words]) => words.test(ingredient))?.[0] ?? 'other';

const AIR_FRYER = /air[- ]?fr/i;
const FINISHING = begins('pack', 'assemble', 'portion', 'divide', 'serve');
/**
 * The air fryer comes first because "fry" in "Air-fry" also starts a word and would match the
 * stove.
 */
const EQUIPMENT: [FuelEquipment, RegExp][] = [
  ['airfryer', AIR_FRYER],
  ['oven', begins('roast', 'bake', 'broil', 'oven')],
  ['ricecooker', begins('rice')],
  ['stove', begins(...'boil simmer brown saut fry sear steam stir poach reduce pan'.split(' '))],
];
const UNATTENDED = begins(
  'air[- ]?fr',
  ...'roast bake broil rice boil simmer steam poach slow marinate chill rest cool soak set'.split(' '),
);
const HANDS_ON_MIN = 2;

/** A recipe step from its text: where it happens, and how much of its time it needs somebody. */
export function guessStep(
  text: string,
  minutes: number,
): Pick<FuelRecipeStep, 'text' | 'activeMin' | 'passiveMin' | 'equipment'> {
  const isFinishing = FINISHING.test(text);
  const equipment = isFinishing ? 'none' : (EQUIPMENT.find(([, words]) => words.test(text))?.[0] ?? 'none');
  // The cap keeps passive time from going below zero: 35 minutes of roasting split into 2 and 33,
  // while a 1-minute step stays 1 and 0. Finishing words win over unattended ones, so "Pack the
  // rice" for 10 minutes is active throughout.
  const activeMin = !isFinishing && UNATTENDED.test(text) ? Math.min(minutes, HANDS_ON_MIN) : minutes;
  return { text, activeMin, passiveMin: minutes - activeMin, equipment };
}
