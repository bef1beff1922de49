import {
  addDaysIso,
  type DayDate,
  FUEL_SLOT_LABEL,
  FUEL_STARTER_RECIPES,
  type FuelMealLog,
  type FuelRecent,
  type FuelRecipe,
  type FuelSlot,
  type FuelUsualMeal,
  fmt,
  MAX_MEAL_ITEMS,
  mealSlot,
  shortDate,
  twoDigits,
  weekdayDate,
} from '@brovik/shared';

import type { IconName } from '@/ui';

import type { MealToLog } from '../fuel/fuel-store';
import { SLOT_ICON } from '../fuel/icons';
import { type WeightUnit, weightText } from '../fuel/weight-unit';

/** A meal that the log sheet offers to log with one tap. */
export type Choice = {
  /** Unique within the sheet. */
  key: string;
  icon: IconName;
  /** The meal's name, whatever the row is called. */
  name: string;
  label: string;
  sub?: string;
  kcal: number;
  /** What to log, without its slot and day. */
  meal: MealToLog;
};

type Eaten = Pick<FuelMealLog, 'name' | 'kcal' | 'proteinG' | 'carbsG' | 'fatG' | 'items'>;

/** A meal's values once more. */
export const sameAgain = ({ name, kcal, proteinG, carbsG, fatG, items }: Eaten): MealToLog => ({
  name,
  kcal,
  proteinG,
  carbsG,
  fatG,
  source: 'recent',
  ...(items?.length && { items: items.slice(0, MAX_MEAL_ITEMS) }),
});

const plain = (name: string) => name.trim().toLowerCase();

/** Whether two meals are the same one: of one name, and with calories at most a tenth apart. */
const isSame = (a: FuelUsualMeal, b: FuelUsualMeal) =>
  plain(a.name) === plain(b.name) && Math.abs(a.kcal - b.kcal) <= 0.1 * Math.max(a.kcal, b.kcal);

/** "8:30": the slot says whether that is in the morning. */
function usualTime({ usualMinute, usualHour }: FuelUsualMeal): string {
  const minutes = usualMinute ?? usualHour * 60;
  return `${Math.floor(minutes / 60) % 12 || 12}:${twoDigits(minutes % 60)}`;
}

const MOST_REPEATS = 4;

/** What somebody usually has in the slot, and what they had there on the day before. */
export function usualChoices(
  meals: readonly FuelUsualMeal[],
  { slot, date }: { slot: FuelSlot; date?: DayDate },
): Choice[] {
  const repeats = meals.filter(({ kind }) => kind === 'repeat').slice(0, MOST_REPEATS);
  const yesterday = meals.find(({ kind }) => kind === 'yesterday');
  const choice = (usual: FuelUsualMeal, label: string, sub: string): Choice => ({
    key: `usual:${usual.key}`,
    icon: SLOT_ICON[slot],
    name: usual.name,
    label,
    sub,
    kcal: usual.kcal,
    // Servings are taken from what is cooked now.
    meal: usual.prepId && !date ? { prepId: usual.prepId } : sameAgain(usual),
  });
  const choices = repeats.map((repeat) => {
    const wasYesterday = !date && (repeat.yesterday || (yesterday && isSame(repeat, yesterday)));
    const when = wasYesterday ? 'yesterday' : `usually ${usualTime(repeat)}`;
    return choice(repeat, repeat.name, `${repeat.timesLogged} times · ${when}`);
  });
  if (yesterday && !repeats.some((repeat) => isSame(repeat, yesterday))) {
    const meal = FUEL_SLOT_LABEL[slot];
    const label = date
      ? `${meal} of ${shortDate(yesterday.lastLogged)}`
      : `Yesterday's ${meal.toLowerCase()}`;
    choices.push(choice(yesterday, label, yesterday.name));
  }
  return choices;
}

/** On another day servings of own recipes aren't offered: they are taken from what is cooked now. */
export const recentsInUse = (recents: readonly FuelRecent[], date?: DayDate) =>
  date ? recents.filter(({ prepId }) => !prepId) : recents;

export function recentChoices(
  recents: readonly FuelRecent[],
  usual: readonly Choice[],
  unit: WeightUnit,
): Choice[] {
  const shown = new Set(usual.map(({ name }) => plain(name)));
  return recents
    .filter(({ name }) => !shown.has(plain(name)))
    .slice(0, usual.length > 0 ? 3 : 5)
    .map(({ key, name, sub, kcal, proteinG, carbsG, fatG, grams, source = 'recent', prepId }) => ({
      key,
      icon: 'history',
      name,
      label: name,
      sub: grams ? weightText(grams, unit) : sub,
      kcal,
      meal: prepId
        ? { prepId }
        : { name, kcal, proteinG, carbsG, fatG, source, foodKey: key, ...(grams && { grams }) },
    }));
}

const FEW_RECENTS = 3;
const MOST_QUICK = 5;

/**
 * For who has logged little so far: own recipes, then the starter recipes that none of them was made from.
 * What is in the fridge is taken from there, today.
 */
export function quickChoices(
  preps: readonly FuelRecipe[],
  recents: readonly FuelRecent[],
  date?: DayDate,
): Choice[] {
  if (recents.length >= FEW_RECENTS) return [];
  const own = preps.filter(({ kcal }) => kcal > 0);
  const made = new Set(own.map(({ starterId }) => starterId));
  const starters = FUEL_STARTER_RECIPES.filter(({ starterId }) => !made.has(starterId));
  return [
    ...own.map((recipe) => ({
      ...recipe,
      key: `recipe:${recipe.id}`,
      prepId: !date && recipe.servingsLeft > 0 ? recipe.id : undefined,
    })),
    ...starters.map((recipe) => ({ ...recipe, key: `starter:${recipe.starterId}`, prepId: undefined })),
  ]
    .slice(0, MOST_QUICK)
    .map(({ key, name, kcal, proteinG, carbsG, fatG, prepId }) => ({
      key,
      icon: 'chef',
      name,
      label: name,
      sub: `${fmt(proteinG)} g protein · 1 serving`,
      kcal,
      meal: prepId ? { prepId } : { name, kcal, proteinG, carbsG, fatG, source: 'preset', foodKey: key },
    }));
}

function pastSub(meal: FuelMealLog, unit: WeightUnit): string {
  const { items = [] } = meal;
  const grams = items.length === 1 && items[0]?.grams;
  const more = items.length > 1 ? ` · ${items.length} foods` : grams ? ` · ${weightText(grams, unit)}` : '';
  return `${FUEL_SLOT_LABEL[mealSlot(meal)]}${more}`;
}

/** The meals of the last days, a group for each day. */
export function pastDays(
  meals: readonly FuelMealLog[],
  today: DayDate,
  unit: WeightUnit,
): { date: DayDate; title: string; choices: Choice[] }[] {
  const days: ReturnType<typeof pastDays> = [];
  for (const meal of meals) {
    const { id, date, name, kcal } = meal;
    if (days.at(-1)?.date !== date) {
      const title = date === addDaysIso(today, -1) ? 'Yesterday' : weekdayDate(date);
      days.push({ date, title, choices: [] });
    }
    days.at(-1)?.choices.push({
      key: `past:${id}`,
      icon: SLOT_ICON[mealSlot(meal)],
      name,
      label: name,
      sub: pastSub(meal, unit),
      kcal,
      meal: sameAgain(meal),
    });
  }
  return days;
}
