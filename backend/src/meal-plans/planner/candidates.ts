import {
  type DayDate,
  type Meal,
  type MealCook,
  type MealGoalId,
  type MealMacros,
  type MealPrefs,
  mealDaysSincePrep,
  mealWeekday,
  PANTRY_AISLES,
  type PrepTask,
  pantryKey,
  prepWallMin,
  sumOf,
} from '@brovik/shared';
import { forbiddenFoods, KETO_CARBS_G } from '../kitchen/diets';
import { DISHES, SERVINGS } from '../kitchen/dishes';
import { type Batch, type FittedDish, fitDish, makeBatch, stepsOf } from '../kitchen/fit';
import { type Grocery, isLoose } from '../kitchen/groceries';
import { stepWork } from '../kitchen/work';
import type { Place } from './places';
import { prepDayOf, prepLimit } from './places';
import { fittedTasks, inOneGo } from './prep-day';

/** How much more or less than the recipe says one may eat. */
const PORTIONS = [0.75, 1, 1.25, 1.5, 1.75, 2];
/** Nobody cooks one dish all day, however many eat. */
const LONGEST_MIN = 300;
/** With fewer the same would be eaten every day. */
const ENOUGH_DISHES = 7;

/** A dish in one size, for one place. */
export interface Candidate {
  name: string;
  /** Against the recipe's own. */
  portion: number;
  costUsd: number;
  perServing: MealMacros;
  /** The carbohydrates of a serving that count for keto: all but the fiber. */
  netCarbsG: number;
  /** From the first cut to the table, and at work. */
  minutes: number;
  activeMin: number;
  tasks: readonly PrepTask[];
  /** What is dull when it comes again: the foods with the most protein and the most carbohydrates, and the kind of dish. */
  mains: readonly string[];
  /** The grams of each food in a serving of the recipe's own. */
  eaten: readonly (readonly [name: string, grams: number])[];
  /** Of a serving, as it is bought. */
  grams: number;
  /** What comes in packs, and the price of what it leaves of them. */
  packs: readonly (readonly [name: string, leftUsd: number])[];
  goals: readonly MealGoalId[];
  /** All but what is rich in carbohydrates where few are wanted. */
  suits: boolean;
  toMeal: (place: Place) => Meal;
}

/** Those that are better, where there are any. */
export const preferred = <T>(choices: readonly T[], isBetter: (choice: T) => boolean): readonly T[] =>
  choices.some(isBetter) ? choices.filter(isBetter) : choices;

export const suitingOf = (choices: readonly Candidate[]) => preferred(choices, ({ suits }) => suits);

export interface Household {
  /** Of the week that is planned. */
  weekStart: DayDate;
  /** What was planned for the days before it is eaten. */
  today?: DayDate;
  /** The meals of today that are eaten. */
  logged?: readonly (string | undefined)[];
  /** What is cooked ahead lies in the fridge once the prep day is over. */
  isPrepped?: boolean;
  /** What was bought for a week that has begun, by `mealPackKey`. All else is bought today at the earliest. */
  bought?: ReadonlySet<string>;
  /** The dishes of the week before. */
  justHad?: ReadonlySet<string>;
  /** What this week had before. Who swapped a dish by mistake may swap it back. */
  gone?: readonly string[];
  prefs: MealPrefs;
  cook?: MealCook;
  /** The grams at home, by pantry key. */
  stock?: Readonly<Record<string, number>>;
}

/** "Lentil bolognese" and "Spaghetti bolognese" are one kind of dish, "Chicken with olives" is another. */
const kindOf = ({ name }: FittedDish['dish']) =>
  ` ${name
    .replace(/ (?:with|and) .*/, '')
    .split(' ')
    .at(-1)}`;

/** Red lentil pasta is pasta too, and so are noodles. */
const starchOf = ({ name }: Grocery) =>
  (name.toLowerCase().split(' ').at(-1) ?? name).replace('noodles', 'pasta');

function mainsOf({ dish, foods }: FittedDish): string[] {
  const most = (key: keyof MealMacros) =>
    foods
      .filter((food) => food !== null)
      .reduce((a, b) => (b.grocery.holds[key] * b.grams > a.grocery.holds[key] * a.grams ? b : a)).grocery;
  const protein = most('proteinG');
  return [protein.words[0] ?? protein.name, starchOf(most('carbsG')), kindOf(dish)];
}

const DRUNK = /(?<!coconut )(?:milk|broth)$/i;
const eatenOf = ({ foods }: FittedDish): Candidate['eaten'] =>
  foods.flatMap((food) =>
    food && !DRUNK.test(food.grocery.name) ? [[food.grocery.name, food.grams / SERVINGS] as const] : [],
  );

const packsOf = (
  { foods }: FittedDish,
  { ingredients }: Pick<Batch, 'ingredients'>,
  atHome: (grocery: Grocery) => number,
): Candidate['packs'] =>
  foods.flatMap((food, at) => {
    const grams = ingredients[at]?.grams ?? 0;
    if (!food || isLoose(food.grocery) || grams <= atHome(food.grocery)) return [];
    const { name, pack } = food.grocery;
    const packs = grams / pack.grams;
    return [[name, (Math.ceil(packs) - packs) * pack.priceUsd] as const];
  });

/** The grams of a food that the kitchen has; fresh food isn't kept for another week. */
function stockIn({ stock = {} }: Household): (grocery: Grocery) => number {
  const known = new Map<Grocery, number>();
  return (grocery) => {
    const isKept = PANTRY_AISLES.includes(grocery.aisle);
    const grams = known.get(grocery) ?? (isKept ? (stock[pantryKey(grocery.name)] ?? 0) : 0);
    known.set(grocery, grams);
    return grams;
  };
}

const isPlant = ({ foods }: FittedDish) =>
  !foods.some((food) =>
    food?.grocery.words.some((word) => /^(beef|pork|lamb|poultry|fish|shellfish)$/.test(word)),
  );

const SOOTHING = /salmon|spinach|kale|berr|walnut|olive|turmeric|curry|ginger|broccoli|sweet potato|tuna/i;

/** What the dish meets in any size. */
function dishGoals(fitted: FittedDish) {
  const { comfort, kids, freezes, keeps = 0 } = fitted.dish;
  return {
    anti_inflammatory: fitted.foods.filter((food) => food && SOOTHING.test(food.grocery.name)).length >= 2,
    plant_forward: isPlant(fitted),
    family: kids && comfort,
    comfort,
    batch_cook: freezes && keeps >= 3,
  };
}

const QUICK_MIN = 20;
/** What a serving that is called high in fiber has of it, also a snack. */
const FIBER_G = 5;

/** The most carbohydrates that so much energy may have to be low in them. */
export const lowCarbsG = (kcal: number) => (0.26 * kcal) / 4;

function goalsOf(
  always: ReturnType<typeof dishGoals>,
  { perServing, fiberG }: Pick<Batch, 'perServing' | 'fiberG'>,
  minutes: number,
): MealGoalId[] {
  const { kcal, proteinG, carbsG } = perServing;
  const meets: Record<MealGoalId, boolean> = {
    high_protein: proteinG * 4 >= 0.27 * kcal,
    healthy: fiberG >= Math.max(FIBER_G, 0.014 * kcal) && !always.comfort,
    low_carb: carbsG <= lowCarbsG(kcal),
    quick_prep: minutes <= QUICK_MIN,
    ...always,
  };
  return (Object.keys(meets) as MealGoalId[]).filter((goal) => meets[goal]);
}

/** Whether a batch is still good on each of the place's days. */
function lasts({ dish }: FittedDish, { days }: Place, { prefs, weekStart }: Household): boolean {
  const { keeps, freezes } = dish;
  if (!keeps) return false;
  const since = days.map((day) => mealDaysSincePrep(day, prepDayOf(prefs), mealWeekday(weekStart)));
  return freezes || since.every((count) => count <= keeps);
}

type Timing = Pick<Candidate, 'tasks' | 'activeMin'> & { wallMin: number };
const MOST_TIMINGS = 20_000;
const timings = new Map<string, Timing>();

/** The work of so many times a dish, and how long it takes with these appliances. */
function timing(fitted: FittedDish, isBatch: boolean, amount = 1): Timing {
  let key = `${fitted.dish.name} ${isBatch}`;
  for (const step of fitted.steps) {
    const { activeMin, passiveMin, appliance } = stepWork(step, amount);
    key += ` ${appliance} ${activeMin}+${passiveMin}`;
  }
  const known = timings.get(key);
  if (known) return known;
  const tasks = fittedTasks(fitted, amount, isBatch);
  const made = {
    tasks: inOneGo(tasks),
    wallMin: prepWallMin(tasks),
    activeMin: sumOf(tasks, (task) => task.activeMin),
  };
  if (timings.size < MOST_TIMINGS) timings.set(key, made);
  return made;
}

/** Finds what may stand in each place: only dishes that keep all of the household's rules. */
export function makeCandidates(household: Household) {
  const { prefs, cook } = household;
  const isForbidden = forbiddenFoods(prefs);
  const atHome = stockIn(household);
  const dishes = DISHES.map((dish) => fitDish(dish, prefs, isForbidden))
    .filter((fitted) => fitted !== undefined)
    .map((fitted) => ({
      fitted,
      leastMin: timing(fitted, true).wallMin,
      mains: mainsOf(fitted),
      eaten: eatenOf(fitted),
      always: dishGoals(fitted),
    }));
  const batches = new Map<string, Candidate[]>();

  function sizes(
    { fitted, mains, eaten, always }: (typeof dishes)[number],
    { serves, isBatch }: Pick<Place, 'serves' | 'isBatch'>,
  ) {
    const key = `${fitted.dish.name}:${serves}:${isBatch}`;
    const known = batches.get(key);
    if (known) return known;
    const made = PORTIONS.map((portion): Candidate => {
      // Thousands are weighed up, and few are cooked: what is in it isn't kept.
      const batch = () => makeBatch(fitted, serves, portion, prefs.store, cook);
      const made = batch();
      const { costUsd, perServing, fiberG, amount } = made;
      const { tasks, wallMin, activeMin } = timing(fitted, isBatch, amount);
      const goals = goalsOf(always, { perServing, fiberG }, wallMin);
      return {
        name: fitted.dish.name,
        portion,
        costUsd,
        perServing,
        netCarbsG: perServing.carbsG - fiberG,
        minutes: wallMin,
        activeMin,
        tasks,
        mains,
        eaten,
        grams: sumOf(made.ingredients, (food) => food?.grams ?? 0) / serves,
        packs: packsOf(fitted, made, atHome),
        goals,
        suits: goals.includes('low_carb') || !prefs.goals.includes('low_carb'),
        toMeal: (place) => ({
          ...mealOf(fitted, batch(), place, portion),
          tags: tagsOf(goals, prefs.goals),
          minutes: Math.max(1, wallMin),
        }),
      };
    });
    batches.set(key, made);
    return made;
  }

  return (place: Place): Candidate[] => {
    const limit = place.isBatch ? prepLimit(prefs) : prefs.maxMinutes;
    const carbsG = prefs.diets.includes('keto') ? KETO_CARBS_G[place.slot] : Number.POSITIVE_INFINITY;
    const fitting = dishes
      .filter(
        ({ fitted, leastMin }) =>
          fitted.dish.slots.includes(place.slot) &&
          leastMin <= limit &&
          (place.isBatch ? lasts(fitted, place, household) : !fitted.dish.isForTomorrow),
      )
      .flatMap((dish) =>
        sizes(dish, place).filter(({ netCarbsG, minutes }) => netCarbsG <= carbsG && minutes <= LONGEST_MIN),
      );
    if (place.isBatch) return fitting;
    // For a large household even quick dishes take their time.
    const inTime = fitting.filter(({ minutes }) => minutes <= limit);
    return new Set(inTime.map(({ name }) => name)).size >= ENOUGH_DISHES ? inTime : fitting;
  };
}

const GOAL_TAG: Partial<Record<MealGoalId, string>> = {
  high_protein: 'High protein',
  low_carb: 'Low carb',
  quick_prep: 'Quick',
  plant_forward: 'Meatless',
  comfort: 'Comfort food',
  healthy: 'High fiber',
  batch_cook: 'Freezes well',
};

/** What two words say of a meal: first what the household asked for. */
function tagsOf(goals: readonly MealGoalId[], wanted: readonly MealGoalId[]): string[] {
  const order = [...wanted.filter((goal) => goals.includes(goal)), ...goals];
  return [...new Set(order.flatMap((goal) => GOAL_TAG[goal] ?? []))].slice(0, 2);
}

function mealOf(
  fitted: FittedDish,
  batch: Batch,
  place: Place,
  portion: number,
): Omit<Meal, 'tags' | 'minutes'> {
  const { name, emoji, blurb, keeps, freezes } = fitted.dish;
  const { id, slot, days, serves, isBatch } = place;
  return {
    id,
    day: days[0] ?? 0,
    slot,
    ...(isBatch && { days: [...days], freezes, fridgeDays: keeps }),
    name,
    blurb,
    emoji,
    serves,
    costUsd: batch.costUsd,
    perServing: batch.perServing,
    micros: batch.micros(),
    ingredients: batch.ingredients.filter((food) => food !== null),
    steps: stepsOf(fitted, batch, serves, portion, isBatch ? days.length : undefined),
  };
}
