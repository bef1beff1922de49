import {
  boughtOf,
  checkedAfter,
  type DayDate,
  DayDateSchema,
  ENOUGH,
  leftOf,
  MAX_STOCK_G,
  type Meal,
  MealPantrySchema,
  type MealPantryWeek,
  type MealPlan,
  MealSchema,
  mealPantryAfter,
  mealShopList,
  type PantryItem,
  PantryItemSchema,
  pantryStock,
  purchaseOf,
  type ShopList,
  takenOut,
} from '@brovik/shared';
import { z } from 'zod';
import { packsOf } from './shop';

export const StoredPantrySchema = MealPantrySchema.extend({
  /** The items as each week finds them: its grocery list goes on from there. */
  before: z.record(z.string(), z.record(z.string(), PantryItemSchema)).default({}),
  /** The week that was counted last. What is at home follows its plan and its ticks. */
  last: z
    .object({
      week: DayDateSchema,
      /** The grams on its list by food, where nothing was ticked: all of it was bought. */
      unticked: z.record(z.string(), z.number()),
      /** What was cooked on the prep day. It is used up, whatever takes its place later. */
      cooked: z.array(MealSchema).default([]),
      /** What the user has said since. It holds until more than so much of the food is bought. */
      said: z.record(z.string(), z.object({ item: PantryItemSchema.optional(), boughtG: z.number() })),
    })
    .optional(),
});
export type StoredPantry = z.infer<typeof StoredPantrySchema>;
type Items = StoredPantry['items'];
/** What the user says of foods, by pantry key; null where there is none. */
export type Said = Readonly<Record<string, PantryItem | null>>;

const KEPT_WEEKS = 8;

/** Whether it is cooked ahead. */
export const isBatch = ({ days = [] }: Meal) => days.length > 0;

/** Whether the week was under way at one time, and wasn't built anew since. */
export const hasBegun = ({ counted, skipped }: StoredPantry, week: DayDate): boolean =>
  week in counted || skipped.includes(week);

const isSame = (meal: Meal, other: Meal) => meal.name === other.name && meal.serves === other.serves;

/** The week's dishes with those that were cooked ahead and have since given way to others, or to fewer days. */
function withCooked(meals: readonly Meal[], cooked: readonly Meal[]): Meal[] {
  const gone = cooked.filter((meal) => !meals.some((other) => isSame(meal, other)));
  return [...meals.filter(({ name }) => !gone.some((meal) => meal.name === name)), ...gone];
}

/** The grams that dishes take, by pantry key. */
const usedBy = (meals: readonly Meal[]) =>
  new Map(mealShopList({ meals: [...meals] }, {}, {}).items.map((line) => [line.pantry, line.needG]));

/** What is there for a week's dishes: those that were cooked and have given way took their share. */
function stockFor({ before, items, last }: StoredPantry, week: DayDate, meals: readonly Meal[]) {
  const stock = pantryStock(before[week] ?? items);
  if (last?.week !== week) return stock;
  const [used, planned] = [usedBy(withCooked(meals, last.cooked)), usedBy(meals)];
  const left = ([key, grams]: [string, number]) => [
    key,
    Math.max(0, grams - ((used.get(key) ?? 0) - (planned.get(key) ?? 0))),
  ];
  return Object.fromEntries(Object.entries(stock).map(left));
}

export function weekOf(pantry: StoredPantry, plan: MealPlan | undefined, weekStart: DayDate): MealPantryWeek {
  const counted = weekStart in pantry.counted;
  return {
    weekStart,
    stock: stockFor(pantry, weekStart, plan?.meals ?? []),
    packs: plan ? packsOf(plan) : {},
    counted,
    undoable: counted && pantry.last?.week === weekStart,
    begun: hasBegun(pantry, weekStart),
  };
}

/** What is to be bought for a plan. */
export function listOf(pantry: StoredPantry, plan: MealPlan): ShopList {
  const { stock, packs } = weekOf(pantry, plan, plan.weekStart);
  return mealShopList(plan, stock, packs);
}

export const toBuy = (pantry: StoredPantry, plan: MealPlan) => listOf(pantry, plan).items.map(purchaseOf);

/** The grams of each food that a plan's ticks stand for. */
export const ticked = (pantry: StoredPantry, plan: MealPlan) => boughtOf(plan.checked, toBuy(pantry, plan));

/** What was ticked for a plan and isn't on the list of the one in its place, as it lies at home now. */
export function spareOf(pantry: StoredPantry, before: MealPlan, plan: MealPlan, time: string) {
  const inCart = ticked(pantry, before);
  const news = toBuy(pantry, plan).map(({ food }) => food);
  const items = listOf(pantry, before).items.flatMap((line) => {
    const { pantry: key = '' } = line;
    const boughtG = news.includes(key) ? undefined : inCart.get(key);
    return boughtG ? [{ ...line, leftG: (pantry.items[key]?.grams ?? 0) + boughtG }] : [];
  });
  return mealPantryAfter({}, { items, covered: [] }, time);
}

/** The pantry once a week is under way. Who ticked nothing has bought all of its list. */
export function withWeek(pantry: StoredPantry, plan: MealPlan): StoredPantry {
  const week = plan.weekStart;
  const before = Object.entries({ ...pantry.before, [week]: pantry.items })
    .sort(([a], [b]) => a.localeCompare(b))
    .slice(-KEPT_WEEKS);
  const found = { ...pantry, before: Object.fromEntries(before) };
  const { items, covered } = listOf(found, plan);
  const bought = plan.checked.length > 0 ? [] : items.map(purchaseOf);
  const taken = [...items, ...covered].flatMap(({ pantry: key, needG = 0 }) => (key ? [[key, needG]] : []));
  const unticked = Object.fromEntries(bought.map(({ food, amount = 0 }) => [food, amount]));
  return {
    ...found,
    counted: { ...pantry.counted, [week]: Object.fromEntries(taken) },
    last: { week, unticked, cooked: plan.meals.filter(isBatch), said: {} },
  };
}

const afterSaid = (items: Items, said: Said): Items =>
  Object.fromEntries(
    Object.entries({ ...items, ...said }).flatMap(([key, item]) => (item ? [[key, item]] : [])),
  );

/** The pantry once so much of some foods was at home before its last week. */
export const withFound = (pantry: StoredPantry, week: DayDate, said: Said): StoredPantry => ({
  ...pantry,
  before: { ...pantry.before, [week]: afterSaid(pantry.before[week] ?? {}, said) },
});

/** The pantry with so much of some foods at home. `plan` is that of its last week. */
export function withSaid(pantry: StoredPantry, plan: MealPlan | undefined, said: Said): StoredPantry {
  const changed = { ...pantry, items: afterSaid(pantry.items, said) };
  const { last } = pantry;
  if (!last || !plan) return changed;
  const inCart = ticked(pantry, plan);
  const news = Object.entries(said).map(([key, item]) => [
    key,
    { ...(item && { item }), boughtG: inCart.get(key) ?? 0 },
  ]);
  return { ...changed, last: { ...last, said: { ...last.said, ...Object.fromEntries(news) } } };
}

/** The grams of each food that was bought without a tick. Who begins to tick the list late hasn't bought all of it. */
function assumedIn(unticked: Readonly<Record<string, number>>, inCart: ReadonlyMap<string, number>) {
  const isTicker = Object.keys(unticked).some((food) => inCart.has(food));
  return isTicker ? [] : Object.entries(unticked);
}

/** The pantry with what is at home now: what its last week found and bought, less what the meals use. */
export function reckoned(
  pantry: StoredPantry,
  plan: MealPlan | undefined,
  time: string,
  isCooked: (meal: Meal) => boolean = () => true,
): StoredPantry {
  const { last } = pantry;
  if (!last || !plan) return pantry;
  const inCart = ticked(pantry, plan);
  const bought = new Map([...assumedIn(last.unticked, inCart), ...inCart]);
  const found = pantry.before[last.week] ?? {};
  const gramsOf = (key = '') => Math.min((found[key]?.grams ?? 0) + (bought.get(key) ?? 0), MAX_STOCK_G);

  const meals = withCooked(plan.meals, last.cooked);
  const eaten = pantry.skipped.includes(last.week) ? [] : meals.filter(isCooked);
  const used = usedBy(eaten);
  const { items, covered } = listOf(pantry, { ...plan, meals });
  const lines = [...items, ...covered]
    .filter(({ pantry: key = '' }) => bought.has(key) || (used.has(key) && gramsOf(key) > 0))
    .map((line) => {
      const [grams, needG] = [gramsOf(line.pantry), used.get(line.pantry)];
      return { ...line, leftG: needG ? leftOf(grams, { ...line, needG }) : grams };
    });
  const left = mealPantryAfter(found, { items: lines, covered: [] }, time);
  // What was bought for a dish that has been swapped out.
  for (const key of bought.keys()) {
    const item = pantry.items[key];
    if (item && !lines.some((line) => line.pantry === key)) left[key] = { ...item, grams: gramsOf(key) };
  }
  for (const [key, { item, boughtG }] of Object.entries(last.said)) {
    if ((inCart.get(key) ?? 0) > boughtG) continue;
    if (item) left[key] = item;
    else delete left[key];
  }
  return { ...pantry, items: left };
}

/** The last week, and its plan, with a tick for all that counts as bought: once its list changes, what is new stands out. */
export function withBought(pantry: StoredPantry, plan: MealPlan) {
  const { last } = pantry;
  if (last?.week !== plan.weekStart) return { pantry, plan };
  const list = toBuy(pantry, plan);
  const assumed = assumedIn(last.unticked, boughtOf(plan.checked, list));
  const shopped = { ...pantry, last: { ...last, unticked: {} } };
  if (assumed.length === 0) return { pantry: shopped, plan };
  const bought = [
    ...assumed.map(([key, amount]) => ({ key, amount })),
    ...list.filter(({ amount }) => !amount),
  ];
  const checked = checkedAfter(
    bought.map(({ key }) => key),
    bought,
    list,
  );
  const said = Object.entries(last.said).map(([key, { item }]) => [key, item ?? null]);
  const listed = { ...plan, checked };
  return { pantry: withSaid(shopped, listed, Object.fromEntries(said)), plan: listed };
}

/**
 * The last week, and its plan, without the dishes that were cooked ahead and give way to these: what was ticked lies at
 * home by now, and the fresh food of those dishes is gone.
 */
export function withoutCooked(pantry: StoredPantry, plan: MealPlan, meals: readonly Meal[], time: string) {
  const { last } = pantry;
  const isIn = (dishes: readonly Meal[], meal: Meal) => dishes.some((other) => isSame(meal, other));
  const gone = plan.meals.filter((meal) => isIn(last?.cooked ?? [], meal) && !isIn(meals, meal));
  if (last?.week !== plan.weekStart || gone.length === 0) return { pantry, plan };
  const { items } = reckoned({ ...pantry, last: { ...last, said: {} } }, plan, time, () => false);
  const said = Object.entries(last.said).map(([key, { item }]) => [key, { item, boughtG: 0 }]);
  const known: StoredPantry = {
    ...pantry,
    before: { ...pantry.before, [last.week]: items },
    last: { ...last, said: Object.fromEntries(said) },
  };
  const rest = { ...plan, meals: plan.meals.filter((meal) => !gone.includes(meal)) };
  const news = toBuy(known, { ...plan, meals: [...meals] }).map(({ food }) => food);
  const inCart = ticked(pantry, plan);
  // The rest of a block of butter is there for the next dish.
  const isEnough = ({ food, amount = 0 }: ReturnType<typeof purchaseOf>) =>
    news.includes(food) && (inCart.get(food) ?? 0) >= amount * ENOUGH;
  const left = toBuy(known, { ...plan, meals: withCooked(meals, last.cooked) }).filter(isEnough);
  const taken = mealShopList({ meals: gone }, {}, {})
    .items.map((line) => purchaseOf(line).food)
    .filter((food) => !left.some((line) => line.food === food));
  const list = toBuy(known, rest);
  const checked = takenOut(checkedAfter(plan.checked, toBuy(pantry, plan), list), [
    ...list.filter(({ food }) => food in items),
    ...[...Object.keys(items), ...taken].map((key) => ({ key })),
  ]);
  return { pantry: known, plan: { ...rest, checked } };
}
