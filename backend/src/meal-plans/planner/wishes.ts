import {
  MEAL_DAY_LABEL,
  MEAL_SLOT_IDS,
  type Meal,
  type MealDietId,
  type MealGoalId,
  type MealSlot,
  plainText,
} from '@brovik/shared';
import { forbiddenFoods, mentions } from '../kitchen/diets';
import { DISHES } from '../kitchen/dishes';
import { type Grocery, groceryNamed } from '../kitchen/groceries';
import type { Candidate } from './candidates';

/** What a sentence asks of a week. */
export interface Wishes {
  /** Foods and dishes to leave out, and to have more of. */
  without: string[];
  more: string[];
  diets: MealDietId[];
  goals: MealGoalId[];
  cheaper: boolean;
  quicker: boolean;
  varied: boolean;
  /** Other dishes for these slots or days. */
  slots: MealSlot[];
  days: number[];
}

const CHEAPER = /\b(?:cheap\w*|budget|expensive|save money|less money|costs?|price\w*)\b/;
const QUICKER =
  /\b(?:quick\w*|fast\w*|eas(?:y|ier)|simpl\w*|short\w*|less (?:prep |cooking )?time|less (?:prep|cooking|work)|no time|minutes?)\b/;
const VARIED = /\b(?:variety|varied|boring|repeat\w*|the same|mix it up)\b/;

const DIETS: readonly [RegExp, MealDietId][] = [
  [/\bvegan\b/, 'vegan'],
  [/\bvegetarian\b|\bmeatless\b|\bmeat[- ]free\b|\b(?:no|without) meat\b/, 'vegetarian'],
  [/\bgluten[- ]free\b|\b(?:no|without) gluten\b/, 'gluten_free'],
  [/\bdairy[- ]free\b|\b(?:no|without) dairy\b/, 'dairy_free'],
  [/\bketo\b/, 'keto'],
  [/\bred meat\b/, 'no_beef'],
  [/\bred meat\b/, 'no_pork'],
  [/\bred meat\b/, 'no_lamb'],
];
const GOALS: readonly [RegExp, MealGoalId][] = [
  [/\bprotein\b/, 'high_protein'],
  [/\b(?:low|less|fewer) carbs?\b/, 'low_carb'],
  [/\b(?:health\w*|light\w*|fiber|vegetables|veggies)\b/, 'healthy'],
  [/\b(?:less|not so much) meat\b|\bplant[- ]based\b/, 'plant_forward'],
  [/\b(?:comfort\w*|cozy|hearty)\b/, 'comfort'],
  [/\b(?:kids?|children|family)\b/, 'family'],
];

const NOT =
  /\b(?:no|nothing with|without|not|too (?:much|many)|(?:sick|tired) of|hates?|avoid|skip|less|fewer|remove|drop|allergic to|instead of|replace|swap(?: out)?|leave out|don'?t (?:like|want|eat))\s+/;
const MORE = /\b(?:more|add|want|include|likes?|loves?|prefer|some|craving|with)\s+/;
/** "spicy food" */
const NOUN = / (?:foods?|dish(?:es)?|meals?|stuff|things?)$/;
const FILLERS = /^(?:the|any|a|an|more|some|so much|of|our|my)\s+/;
/** Where the list of foods ends. */
const END =
  /[.;!?]|(?<=\w),?\s+(?:and\s+)?(?:more|add)\b|\b(?:this week|next week|please|but|instead|for|on|in|with|because)\b/;

/** "mushrooms, and olives please" names two foods. */
function listed(rest: string): string[] {
  const [list = ''] = rest.split(END);
  return list
    .split(/,|\bor\b|\band\b/)
    .map((text) => {
      let food = text.trim();
      while (FILLERS.test(food)) food = food.replace(FILLERS, '');
      return food.replace(NOUN, '');
    })
    .filter((food) => food.length > 2);
}

/** Whether any dish is meant by the words. */
const isKnown = (food: string) => {
  const meets = forbiddenFoods({ diets: [], dislikes: [food] });
  return DISHES.some(
    ({ name, foods }) => mentions(name, [food]) || foods.some(({ grocery }) => meets(grocery)),
  );
};

const foodsAfter = (text: string, mark: RegExp) =>
  text.split(new RegExp(mark.source, 'g')).slice(1).flatMap(listed).filter(isKnown);

const idsIn = <Id>(text: string, rules: readonly [RegExp, Id][]) =>
  rules.filter(([pattern]) => pattern.test(text)).map(([, id]) => id);

/** "More protein" is more than a scoop of whey. */
const isGoal = (food: string) => GOALS.some(([pattern]) => pattern.test(food));

/** Understands what a user writes about the week; nothing when no word of it is known. */
export function readWishes(feedback: string): Wishes | undefined {
  const text = plainText(feedback).replaceAll('’', "'");
  const without = foodsAfter(text, NOT);
  const others = without.reduce((rest, food) => rest.replace(food, ' '), text);
  const more = foodsAfter(others, MORE).filter((food) => !isGoal(food));
  const wishes: Wishes = {
    without,
    // The name of a food alone is a wish for it.
    more:
      more.length + without.length > 0 ? more : listed(text).filter((food) => isKnown(food) && !isGoal(food)),
    diets: idsIn(text, DIETS),
    goals: idsIn(others, GOALS),
    cheaper: CHEAPER.test(text),
    quicker: QUICKER.test(text),
    varied: VARIED.test(text),
    slots: MEAL_SLOT_IDS.filter((slot) => text.includes(slot)),
    days: MEAL_DAY_LABEL.flatMap((name, day) => (text.includes(name.toLowerCase()) ? [day] : [])),
  };
  const isWish = (wish: unknown) => (Array.isArray(wish) ? wish.length > 0 : wish === true);
  return Object.values(wishes).some(isWish) ? wishes : undefined;
}

/** The meals that the wishes speak of; all of them when no day or slot is named. */
export const isMeant = (
  { slots, days }: Wishes,
  place: { slot: MealSlot; days: readonly number[] },
): boolean =>
  (slots.length === 0 || slots.includes(place.slot)) &&
  (days.length === 0 || place.days.some((day) => days.includes(day)));

export const hasWants = ({ more, goals }: Wishes): boolean => more.length + goals.length > 0;

/** "A different dinner": nothing but another dish is asked for. */
export const isOnlyPlace = (wishes: Wishes): boolean =>
  wishes.slots.length + wishes.days.length > 0 &&
  !hasWants(wishes) &&
  wishes.without.length + wishes.diets.length === 0 &&
  !(wishes.cheaper || wishes.quicker || wishes.varied);

/** Tells which planned meals have something that is to be left out. */
export function rulesOut({ diets, without }: Wishes): (meal: Pick<Meal, 'name' | 'ingredients'>) => boolean {
  const isForbidden = forbiddenFoods({ diets, dislikes: without });
  return ({ name, ingredients }) =>
    mentions(name, without) ||
    ingredients.some((food) => {
      const grocery = groceryNamed(food.name);
      return grocery !== undefined && isForbidden(grocery);
    });
}

/** A stew with chicken broth is no chicken. */
const SEASONING = /broth|sauce|paste|powder/i;

/** Tells which dishes have what there is to be more of. */
export function wants({ more, goals }: Wishes): (dish: Pick<Candidate, 'name' | 'goals'>) => boolean {
  const meets = forbiddenFoods({ diets: [], dislikes: more });
  const isLiked = (grocery: Grocery) => meets(grocery) && !SEASONING.test(grocery.name);
  const liked = new Set(
    DISHES.filter(
      ({ name, foods }) => mentions(name, more) || foods.some(({ grocery }) => isLiked(grocery)),
    ).map(({ name }) => name),
  );
  return (dish) =>
    (more.length === 0 || liked.has(dish.name)) && goals.every((goal) => dish.goals.includes(goal));
}
