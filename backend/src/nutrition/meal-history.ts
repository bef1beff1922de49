import {
  addDaysIso,
  type DayDate,
  type FuelDiaryDay,
  type FuelMealLog,
  type FuelRecent,
  type FuelRecipe,
  type FuelSlot,
  type FuelUsualMeal,
  joinAnd,
  mealSlot,
  sumMicros,
  sumOfTenths,
  type WallClock,
} from '@brovik/shared';
import { foodNamed } from '../foods/foods';
import { type MealServing, macrosOf, type StoredMeal } from './nutrition';

const MOST_RECENTS = 40;

const sameName = ({ name }: Pick<FuelMealLog, 'name'>) => name.trim().toLowerCase();

/** What makes two logged meals one and the same food. */
const keyOf = (meal: StoredMeal) =>
  meal.prepId ? `prep:${meal.prepId}` : (meal.foodKey ?? `name:${sameName(meal)}`);

function groupsOf<T>(things: readonly T[], key: (thing: T) => string): Map<string, T[]> {
  const groups = new Map<string, T[]>();
  for (const thing of things) groups.set(key(thing), [...(groups.get(key(thing)) ?? []), thing]);
  return groups;
}

const newestFirst = (a: FuelMealLog, b: FuelMealLog) =>
  b.createdAt.localeCompare(a.createdAt) || b.id.localeCompare(a.id);

/** The logs of each food, the latest first. A meal copied from a past one has no key: its name says which food it is. */
function logsByFood(meals: readonly StoredMeal[]): Map<string, StoredMeal[]> {
  const logs = [...meals].sort(newestFirst);
  const keys = new Map(logs.flatMap((log) => (log.foodKey ? [[sameName(log), log.foodKey]] : [])));
  const isCopy = ({ source, prepId, foodKey }: StoredMeal) => source === 'recent' && !prepId && !foodKey;
  return groupsOf(logs, (log) => (isCopy(log) && keys.get(sameName(log))) || keyOf(log));
}

const gramsOf = ({ items = [] }: StoredMeal) => (items.length === 1 && items[0]?.grams) || undefined;

const asServing = (meal: StoredMeal): MealServing => ({ ...macrosOf(meal), items: meal.items });

/**
 * What one serving of a meal is after a change. One food without a weight is changed by its portion alone; other new
 * numbers correct it.
 */
export function servingAfter(
  before: StoredMeal,
  after: StoredMeal,
  { items, kcal }: Partial<MealServing>,
): MealServing | undefined {
  const isPortion = items?.length === 1 && !items[0]?.grams;
  if (!isPortion && kcal !== undefined) return asServing(after);
  return before.serving ?? (isPortion && before.source !== 'recent' ? asServing(before) : undefined);
}

/**
 * The log by which a food is offered again: its latest. Without a weight it is offered as one serving, and a half or
 * two of that may have been logged again.
 */
function offered(logs: readonly StoredMeal[]): StoredMeal | undefined {
  const [last] = logs;
  if (!last || gramsOf(last)) return last;
  const log = logs.find(({ source, serving }) => serving || source !== 'recent') ?? last;
  return log.serving ? { ...log, items: undefined, ...log.serving } : log;
}

/** The meal by which a recent food is offered, by its key. */
export const offeredOf = (meals: readonly StoredMeal[], key: string): StoredMeal | undefined =>
  offered(logsByFood(meals).get(key) ?? []);

function secondLine({ items = [], prepId }: StoredMeal, grams: number | undefined): string | undefined {
  if (prepId) return 'Your recipe · 1 serving';
  if (items.length > 1) return `${items.length} foods`;
  return grams ? `${Math.round(grams)} g` : undefined;
}

type FindRecipe = (id: string) => FuelRecipe | undefined;

/** A serving of an own recipe as it would be logged again: as the recipe is now. A deleted one has no more. */
function asServedNow(meal: StoredMeal, findRecipe: FindRecipe): StoredMeal {
  const recipe = meal.prepId ? findRecipe(meal.prepId) : undefined;
  return recipe ? { ...meal, name: recipe.name, ...macrosOf(recipe) } : { ...meal, prepId: undefined };
}

/** Each food that was logged, in the amount in which it is offered again; the latest first. */
export function recentsOf(meals: readonly StoredMeal[], findRecipe: FindRecipe): FuelRecent[] {
  return [...logsByFood(meals)].slice(0, MOST_RECENTS).flatMap(([key, logs]) => {
    const log = offered(logs);
    const meal = log && asServedNow(log, findRecipe);
    if (!meal || meal.prepId !== log.prepId) return [];
    const { name, kcal, proteinG, carbsG, fatG, prepId, items = [] } = meal;
    const grams = gramsOf(meal);
    // "recent" says only how it was logged again; a photo belongs to the one meal that it shows.
    const source = logs.find((log) => log.source !== 'recent')?.source;
    return {
      key,
      name,
      sub: secondLine(meal, grams),
      kcal,
      proteinG,
      carbsG,
      fatG,
      grams,
      source: source === 'photo' ? undefined : source,
      prepId,
      usedAt: logs[0]?.createdAt ?? log.createdAt,
      count: logs.length,
      ...sumMicros(items),
    };
  });
}

const middle = (values: readonly number[]) => [...values].sort((a, b) => a - b)[values.length >> 1] ?? 0;

/** "Oatmeal, cooked" is Oatmeal beside other foods. */
const shortName = (name: string) => (foodNamed(name) ? name.replace(/,.*/, '') : name);

/** What was logged one after another, as the one meal that it was. */
function asOneMeal(meals: readonly StoredMeal[]): StoredMeal[] {
  const [first, ...more] = meals;
  if (!first || more.length === 0) return first ? [first] : [];
  const total = (figure: 'kcal' | 'proteinG' | 'carbsG' | 'fatG') =>
    sumOfTenths(meals, (meal) => meal[figure]);
  return [
    {
      ...first,
      name: joinAnd(meals.map(({ name }) => shortName(name))),
      kcal: total('kcal'),
      proteinG: total('proteinG'),
      carbsG: total('carbsG'),
      fatG: total('fatG'),
      items: meals.flatMap(({ items = [], name, kcal, proteinG, carbsG, fatG }) =>
        items.length > 0 ? items : [{ name, kcal, proteinG, carbsG, fatG }],
      ),
      prepId: undefined,
    },
  ];
}

/** How much somebody has of a meal: as much as the last time, if that was no exception. */
function usualOf(logs: readonly StoredMeal[]): StoredMeal | undefined {
  const last = logs.at(-1);
  const isUsual = logs.filter(({ kcal }) => kcal === last?.kcal).length > 1;
  return isUsual ? last : offered(logs.toReversed());
}

interface UsualQuery {
  slot: FuelSlot;
  hour: number;
  date: DayDate;
  clock: WallClock;
  findRecipe: FindRecipe;
}

/**
 * What somebody has in a slot: meals that came at least twice, the most frequent first, then what they had there
 * yesterday.
 */
export function usualMeals(
  meals: readonly StoredMeal[],
  { slot, hour, date, clock, findRecipe }: UsualQuery,
): FuelUsualMeal[] {
  const yesterday = addDaysIso(date, -1);
  const usual = (kind: FuelUsualMeal['kind'], logs: readonly StoredMeal[]): FuelUsualMeal[] => {
    const last = logs.at(-1);
    const meal = kind === 'repeat' ? usualOf(logs) : last;
    if (!last || !meal) return [];
    const { name, kcal, proteinG, carbsG, fatG, items, prepId } = meal;
    const usualMinute = middle(
      logs.map(({ minute, createdAt }) => minute ?? clock.minuteOfDay(Date.parse(createdAt))),
    );
    return [
      {
        key: `${kind}:${keyOf(last)}`,
        kind,
        name,
        kcal,
        proteinG,
        carbsG,
        fatG,
        items,
        usualMinute,
        prepId,
        timesLogged: logs.length,
        lastLogged: last.date,
        usualHour: Math.floor(usualMinute / 60),
        ...(logs.some((log) => log.date === yesterday) && { yesterday: true }),
      },
    ];
  };
  const here = meals.filter((meal) => meal.date < date && mealSlot(meal) === slot);
  const served = (logs: readonly StoredMeal[]) => logs.map((meal) => asServedNow(meal, findRecipe));
  const hoursOff = ({ usualHour }: FuelUsualMeal) => Math.abs(usualHour - hour);
  const repeats = [...groupsOf(served(here), sameName).values()]
    .filter((logs) => logs.length > 1)
    .flatMap((logs) => usual('repeat', logs))
    .sort(
      (a, b) =>
        b.timesLogged - a.timesLogged ||
        hoursOff(a) - hoursOff(b) ||
        b.lastLogged.localeCompare(a.lastLogged),
    );
  return [
    ...repeats,
    ...usual('yesterday', served(asOneMeal(here.filter(({ date }) => date === yesterday)))),
  ];
}

/** The days on which something was logged or weighed, in their order. */
export function diaryDays(
  meals: readonly StoredMeal[],
  weights: readonly { date: DayDate; weightLb: number }[],
): FuelDiaryDay[] {
  const eaten = groupsOf(meals, ({ date }) => date);
  const weighed = new Map(weights.map(({ date, weightLb }) => [date, weightLb]));
  return [...new Set([...eaten.keys(), ...weighed.keys()])].sort().map((date) => {
    const ofDay = eaten.get(date) ?? [];
    const sum = (name: 'kcal' | 'proteinG') => Math.round(sumOfTenths(ofDay, (meal) => meal[name]));
    return {
      date,
      kcal: sum('kcal'),
      proteinG: sum('proteinG'),
      meals: ofDay.length,
      fromPrep: ofDay.filter(({ source, prepId }) => source === 'prep' || prepId).length,
      weightLb: weighed.get(date),
    };
  });
}
