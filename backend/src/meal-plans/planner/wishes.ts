import type { Meal, MealDietId, MealGoalId, MealSlot } from '@brovik/shared';
import { forbiddenFoods, isDishCalled, mentions } from '../kitchen/diets';
import { DISHES } from '../kitchen/dishes';
import { type Grocery, groceryNamed } from '../kitchen/groceries';
import { meaningOf, singular } from '../kitchen/vocabulary';
import type { Candidate } from './candidates';

/** What a sentence asks of a week. */
export interface Wishes {
  /** Foods and dishes to leave out, and to have more of. */
  without: string[];
  /** Foods to have in fewer meals. */
  less: string[];
  more: string[];
  /** What is wished for and no dish has, or no word for a food at all. */
  unknown: string[];
  diets: MealDietId[];
  goals: MealGoalId[];
  cheaper: boolean;
  quicker: boolean;
  varied: boolean;
  /** Wished for in each of the meals, not in some. */
  everywhere: boolean;
  /** Wished for on each of the days: "on Monday and Friday", not "at the weekend". */
  eachDay: boolean;
  /** Wished for in more than one meal. */
  often: boolean;
  /** In how many meals, where that is said. */
  count?: number | undefined;
  /** The meals that are meant. */
  slots: MealSlot[];
  days: number[];
  /** Other dishes are wished for, whichever they are. */
  other: boolean;
  /** Nobody eats then. */
  away: boolean;
}

/** Whether a wish is understood, beyond the meals that it is for. */
export const isClear = ({ without, less, more, diets, goals, cheaper, quicker, varied }: Wishes): boolean =>
  [without, less, more, diets, goals].some(({ length }) => length > 0) || cheaper || quicker || varied;

/** "A different dinner": nothing but another dish is asked for. */
export const isOnlyPlace = (wishes: Wishes): boolean =>
  wishes.other &&
  wishes.slots.length + wishes.days.length > 0 &&
  !isClear(wishes) &&
  wishes.unknown.length === 0;

export const isUnderstood = (wishes: Wishes): boolean => isClear(wishes) || isOnlyPlace(wishes);

/** The meals that the wishes speak of; all of them when no day or slot is named. */
export const isMeant = (
  { slots, days }: Wishes,
  place: { slot: MealSlot; days: readonly number[] },
): boolean =>
  (slots.length === 0 || slots.includes(place.slot)) &&
  (days.length === 0 || place.days.some((day) => days.includes(day)));

export const hasWants = ({ more, goals }: Wishes): boolean => more.length + goals.length > 0;

/** Tells which planned meals have something that is to be left out. */
export function rulesOut({ diets, without }: Wishes): (meal: Pick<Meal, 'name' | 'ingredients'>) => boolean {
  const isForbidden = forbiddenFoods({ diets, dislikes: without });
  return ({ name, ingredients }) =>
    isDishCalled(name, without) ||
    ingredients.some((food) => {
      const grocery = groceryNamed(food.name);
      return grocery !== undefined && isForbidden(grocery);
    });
}

/** A stew with chicken broth is no chicken, but one with chili powder is spicy. */
const SEASONING = /broth|sauce|paste|powder/i;

/** "Tacos" are tacos sooner than tostadas, and "potatoes" baked ones sooner than gnocchi. */
export const isCalledSo =
  ({ more }: Wishes) =>
  ({ name }: Pick<Candidate, 'name'>): boolean =>
    mentions(name, more);

const wordsOf = (name: string) => singular(name).replace(/ (?:and|with)(?= )/g, '');

/** "Pork and green beans" is the dish of that name, not any with pork or green beans. */
export function isNamed({ more }: Wishes): (dish: Pick<Candidate, 'name'>) => boolean {
  const words = wordsOf(more.join(' '));
  return ({ name }) => wordsOf(name) === words;
}

/** Tells which dishes have what there is to be more of. */
export function wants({
  more,
  goals,
}: Pick<Wishes, 'more' | 'goals'>): (dish: Pick<Candidate, 'name' | 'goals'>) => boolean {
  const meets = forbiddenFoods({ diets: [], dislikes: more });
  const isSpicy = more.some((food) => meaningOf(food).foods.includes('spicy'));
  const isLiked = (grocery: Grocery) =>
    SEASONING.test(grocery.name) ? isSpicy && grocery.words.includes('spicy') : meets(grocery);
  const liked = new Set(
    DISHES.filter(
      ({ name, foods }) => isDishCalled(name, more) || foods.some(({ grocery }) => isLiked(grocery)),
    ).map(({ name }) => name),
  );
  return (dish) =>
    (more.length === 0 || liked.has(dish.name)) && goals.every((goal) => dish.goals.includes(goal));
}

/** Tells which dishes have all of the foods that there are to be more of. */
export function wantsEach({ more }: Pick<Wishes, 'more'>): ReturnType<typeof wants> {
  const each = more.map((food) => wants({ more: [food], goals: [] }));
  return (dish) => each.every((has) => has(dish));
}

/** Tells which dishes have what there is to be less of. */
export const hasLess = ({ less }: Wishes): ReturnType<typeof wants> =>
  less.length > 0 ? wants({ more: less, goals: [] }) : () => false;
