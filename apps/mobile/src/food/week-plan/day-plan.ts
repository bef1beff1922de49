/*
 * Turns a meal plan and a weekday into the texts and figures that the day card shows. `dayPlan`
 * gathers the day's meals and nutrition, then derives title, badge and footer from how much of the
 * day is covered, and leaves the cooking line to `cookLine` and the micronutrients to
 * `microChips`. Nothing is stored: the clock enters only through the default arguments, so passing
 * `today` and `nextMeal` pins the time.
 */
import {
  capitalized,
  type DayDate,
  type DayNutrition,
  fmt,
  joinAnd,
  localDay,
  MEAL_DAY_LABEL,
  MEAL_MICRO_TARGETS,
  MEAL_SLOT_IDS,
  type Meal,
  type MealPlan,
  type MicroKey,
  mealDayNutrition,
  microOfDv,
  slotForHour,
} from '@brovik/shared';

import { isBatch, isPrep, mealsOn, prepDayOf, slotLabel, slotOf } from '../plan/meals';
import { mealDate } from '../plan/weeks';

/**
 * The part of a day's nutrition from which the day counts as fully planned; the chips use the same
 * factor for "enough".
 */
const FULL_DAY = 0.9;
/**
 * Allowed distance from the calorie target as a part of it: 100 kcal either way for 2000.
 */
const NEAR = 0.05;

export interface MicroChip {
  key: MicroKey;
  text: string;
  /** Too little of it, or too much of what should stay low. */
  isLow: boolean;
}

/**
 * The `Set` keeps the first of equal words, so two snacks read as one "snack", in the order of the
 * meals.
 */
const slotWords = (meals: readonly Meal[]) => [
  ...new Set(meals.map((meal) => slotLabel(meal).toLowerCase())),
];

/** "Dinner: cook it today · lunch from Sunday's prep"; nothing when all of it is cooked ahead. */
export function cookLine(
  meals: readonly Meal[],
  day: number,
  prepDay: number,
  isToday: boolean,
): string | undefined {
  // Only meals that are not batches are cooked on the day; if there are none, the line is dropped
  // even when batches are eaten.
  const cooked = joinAnd(slotWords(meals.filter((meal) => !isBatch(meal))));
  if (!cooked) return undefined;
  const fromPrep = joinAnd(slotWords(meals.filter(isBatch)));
  const name = MEAL_DAY_LABEL[day];
  // "Morning" fits only when breakfast is the sole thing to cook; breakfast and lunch together get
  // "today" or the plain day name.
  const isMorning = cooked === 'breakfast';
  const when = isToday ? (isMorning ? 'this morning' : 'today') : isMorning ? `${name} morning` : name;
  // On the prep day itself this gives "from today's prep" instead of the weekday.
  const prep = isToday && day === prepDay ? 'today' : MEAL_DAY_LABEL[prepDay];
  return `${capitalized(cooked)}: cook it ${when}${fromPrep && ` · ${fromPrep} from ${prep}'s prep`}`;
}

/** The vitamins and minerals, those that call for attention first. */
function microChips({ micros, share }: DayNutrition): MicroChip[] {
  // `part` is the fraction of the daily value and `share` the fraction of the day that is planned,
  // so a partial day is judged by its own size. With a share of 0.4, a nutrient is low under 0.36.
  const chips = MEAL_MICRO_TARGETS.flatMap(({ key, label, limit }) => {
    const part = microOfDv(micros, key);
    // A nutrient without a figure gets no chip, nor does a limited one within its share. A limited
    // one that gets past this line is over, hence always flagged.
    if (part === undefined || (limit && part <= share)) return [];
    const text = `${label} ${Math.round(part * 100)}%${limit ? ' of limit' : ''}`;
    return [{ key, text, part, isLow: Boolean(limit) || part < FULL_DAY * share }];
  });
  return [
    ...chips.filter(({ isLow }) => isLow).sort((a, b) => a.part - b.part),
    ...chips.filter(({ isLow }) => !isLow),
  ];
}

export interface DayPlan {
  meals: Meal[];
  nutrition: DayNutrition;
  title: string;
  cook?: string;
  badge?: { text: string; isOn: boolean };
  chips: MicroChip[];
  /** The whole day is planned, or near enough. */
  isFull: boolean;
  footer?: string;
}

/** What the plan says of one day. */
export function dayPlan(
  plan: MealPlan,
  week: DayDate,
  day: number,
  today = localDay(),
  nextMeal = slotForHour(new Date().getHours()),
): DayPlan {
  const meals = mealsOn(plan.meals, day);
  const nutrition = mealDayNutrition(plan, day);
  const date = mealDate(week, day);
  const isToday = date === today;
  const isOver = date < today;
  const name = MEAL_DAY_LABEL[day] ?? '';
  const isFull = nutrition.share >= FULL_DAY;
  const words = slotWords(meals);
  // For today the list starts at the next meal, so by lunch breakfast is gone; for another day it
  // is the full list.
  const slotsToCome = MEAL_SLOT_IDS.slice(isToday ? MEAL_SLOT_IDS.indexOf(nextMeal) : 0);
  const toCome = isOver ? [] : meals.filter((meal) => slotsToCome.includes(slotOf(meal)));
  const target = plan.targets?.kcal;
  // Without a target this is simply the day's calories, which does no harm because the badge needs
  // a target.
  const off = nutrition.macros.kcal - (target ?? 0);
  const isNear = Math.abs(off) <= NEAR * (target ?? 0);

  const vitaminD = microOfDv(nutrition.micros, 'vitaminDMcg');
  const isAlone = words.length === 1;
  // A part-planned day that isn't over comes first; its sentence ends in a space because the card
  // appends a link to it. The vitamin D hint needs a full day and less than half of what the
  // planned share calls for.
  const footer =
    target && !isFull && !isOver
      ? `Only ${joinAnd(words)} ${isAlone ? 'is' : 'are'} planned for ${isToday ? 'today' : name}, so the rest of the day is yours to log on Today. `
      : isFull && vitaminD !== undefined && vitaminD < 0.5 * nutrition.share
        ? 'Vitamin D is hard to reach from food alone. Fortified milk or plant milk helps.'
        : undefined;
  return {
    meals,
    nutrition,
    title:
      isFull || meals.length === 0
        ? `${isToday ? 'Today' : name}'s plan`
        : `${isToday ? 'Today' : name} · ${joinAnd(words)} only`,
    cook: isPrep(plan) ? cookLine(toCome, day, prepDayOf(plan), isToday) : undefined,
    ...(target &&
      isFull && {
        badge: {
          isOn: isNear,
          text: isNear ? 'On target' : `${fmt(Math.abs(off))} kcal ${off < 0 ? 'short' : 'over'}`,
        },
      }),
    chips: microChips(nutrition),
    isFull,
    footer,
  };
}
