import {
  counted,
  joinAnd,
  MEAL_DAY_LABEL,
  MEAL_SLOT_IDS,
  MEAL_SLOT_LABEL,
  type Meal,
  type MealPlan,
  type MealSlot,
  MONDAY,
  mealDayOffset,
  mealDays,
  mealWeekOrder,
  roundToMultiple,
  SUNDAY,
  sumOf,
} from '@brovik/shared';

/** By weekday, Monday first. */
export const DAY_SHORT = MEAL_DAY_LABEL.map((name) => name.slice(0, 3));

type Planned = Pick<Meal, 'day' | 'days' | 'slot'>;

export const slotOf = (meal: { slot?: MealSlot }): MealSlot => meal.slot ?? 'dinner';
export const slotLabel = (meal: { slot?: MealSlot }): string => MEAL_SLOT_LABEL[slotOf(meal)];

export const isPrep = (plan: Pick<MealPlan, 'style'>): boolean => plan.style === 'prep';
export const prepDayOf = ({ prep }: Pick<MealPlan, 'prep'>): number => prep?.day ?? SUNDAY;
/** Cooked on the prep day and eaten over the week. */
export const isBatch = (meal: Pick<Meal, 'days'>): boolean => Boolean(meal.days?.length);
export const eatenOn = mealDays;

/** Names what is cooked as a meal, or else on the prep day: another dish there, or a week built again, has another name. */
export const cookedIn = ({ createdAt, meals }: MealPlan, mealId?: string): string =>
  JSON.stringify([
    createdAt,
    ...meals
      .filter((meal) => (mealId === undefined ? isBatch(meal) : meal.id === mealId))
      .map(({ name }) => name),
  ]);

/** The meals that are another dish than before. */
export function renamedMeals(before: readonly Meal[], after: readonly Meal[]): Meal[] {
  const names = new Map(before.map(({ id, name }) => [id, name]));
  return after.filter(({ id, name }) => names.get(id) !== name);
}

export const inSlotOrder = <M extends { slot?: MealSlot }>(meals: readonly M[]): M[] =>
  MEAL_SLOT_IDS.flatMap((slot) => meals.filter((meal) => slotOf(meal) === slot));

export const mealsOn = <M extends Planned>(meals: readonly M[], weekday: number): M[] =>
  inSlotOrder(meals.filter((meal) => eatenOn(meal).includes(weekday)));

export const dinnersOnly = (plan: Pick<MealPlan, 'style' | 'meals'>): boolean =>
  !isPrep(plan) && plan.meals.every((meal) => slotOf(meal) === 'dinner');

/** How many meals are eaten, each day of a batch for itself. */
const mealTimes = (meals: readonly Planned[]): number => sumOf(meals, (meal) => eatenOn(meal).length);

/** "5 dinners", "1 meal" */
export const mealsWord = (plan: Pick<MealPlan, 'style' | 'meals'>): string =>
  counted(mealTimes(plan.meals), dinnersOnly(plan) ? 'dinner' : 'meal');

/** "Mon to Wed, Fri"; long "Monday to Wednesday and Friday". `opens` is the week's first weekday. */
export function dayList(days: readonly number[], long = false, opens = MONDAY): string {
  const order = mealWeekOrder(opens).filter((day) => days.includes(day));
  if (order.length === 7 && !long) return 'Every day';

  const runs: number[][] = [];
  for (const day of order) {
    const run = runs.at(-1);
    const before = run?.at(-1);
    if (run && before !== undefined && mealDayOffset(day, opens) === mealDayOffset(before, opens) + 1)
      run.push(day);
    else runs.push([day]);
  }
  const nameOf = (day = MONDAY) => (long ? MEAL_DAY_LABEL : DAY_SHORT)[day] ?? '';
  const parts = runs.flatMap((run) =>
    run.length > 2 ? [`${nameOf(run[0])} to ${nameOf(run.at(-1))}`] : run.map((day) => nameOf(day)),
  );
  return long ? joinAnd(parts) : parts.join(', ');
}

/** The weekday of an evening, counted from the week's first. */
export const nightName = (night: number, opens = MONDAY): string =>
  MEAL_DAY_LABEL[mealDayOffset(opens + night, MONDAY)] ?? '';

/** "About 50 min", "About 1½ hours" */
export function aboutLength(minutes: number): string {
  if (minutes < 55) return `About ${Math.max(5, roundToMultiple(minutes, 5))} min`;
  const halves = Math.round(minutes / 30);
  const hours = Math.floor(halves / 2);
  if (halves % 2) return `About ${hours}½ hours`;
  return `About ${counted(hours, 'hour')}`;
}
