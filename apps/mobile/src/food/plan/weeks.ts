import {
  addDaysIso,
  budgetRange,
  capitalized,
  type DayDate,
  DayDateSchema,
  isSameMealWeek,
  localDay,
  MEAL_DAY_LABEL,
  type Meal,
  type MealPlan,
  type MealPrefs,
  type MealSlotDays,
  mealDayOffset,
  mealPlannedDays,
  mealSlots,
  mealWeekday,
  mealWeekOpens,
  SUNDAY,
  shortDate,
  weekdayDate,
  weekHolds,
} from '@brovik/shared';

export {
  addDaysIso as addDays,
  savedWeekLabel as weekChoiceLabel,
  shortDate as monthDay,
} from '@brovik/shared';

/** The setup's answers so far. */
export type MealDraft = Partial<MealPrefs> & {
  /** What was typed among the dislikes, as long as nothing was chosen for it. */
  typedDislike?: string;
};

/** The week, and the days of it, that the user was looking at. */
export interface WeekPick {
  week: DayDate;
  days?: number[];
}

/** A week from an address: anyone can write one, so only a real calendar day counts. */
export function weekParam(text: unknown): DayDate | undefined {
  const { data: day } = DayDateSchema.safeParse(text);
  const time = Date.parse(`${day}T00:00:00Z`);
  return day && !Number.isNaN(time) && new Date(time).toISOString().startsWith(day) ? day : undefined;
}

/** The latest day up to `date` that is the weekday `opens`. */
const weekOf = (date: DayDate, opens: number): DayDate =>
  addDaysIso(date, -mealDayOffset(mealWeekday(date), opens));

export const currentWeek = (
  prefs?: Pick<MealPrefs, 'style' | 'prepDay'> | null,
  today = localDay(),
): DayDate => weekOf(today, mealWeekOpens(prefs));

/** What the plan store knows of the weeks. */
interface KnownWeeks {
  prefs?: Pick<MealPrefs, 'style' | 'prepDay'> | null;
  running?: DayDate;
  plans?: Readonly<Record<DayDate, Pick<MealPlan, 'weekStart' | 'createdAt'> | null | undefined>>;
}

/** Where a week is planned, on whatever day that plan begins. */
const plannedAs = (week: DayDate, plans: KnownWeeks['plans'] = {}): DayDate | undefined =>
  Object.values(plans)
    .filter((plan) => !!plan)
    .filter(({ weekStart }) => isSameMealWeek(weekStart, week))
    .sort((a, b) => b.createdAt.localeCompare(a.createdAt))[0]?.weekStart;

/**
 * The week of today. One that is planned stays as it is, also when the settings begin theirs on another day now, until
 * the next that was planned begins.
 */
export function thisWeek({ prefs, running, plans = {} }: KnownWeeks, today = localDay()): DayDate {
  const current = currentWeek(prefs, today);
  if (running && weekHolds(running, today)) {
    const [builtAt = '', nextBuiltAt = ''] = [running, current].map((week) => plans[week]?.createdAt);
    return current > running && nextBuiltAt > builtAt ? current : running;
  }
  const planned = plannedAs(current, plans);
  return planned && planned > today ? addDaysIso(planned, -7) : current;
}

/** What Meal prep shows: the week picked there, unless it has passed or opens on another day than the settings' do. */
export function shownWeek(known: KnownWeeks & { week?: DayDate }, today = localDay()): DayDate {
  const { week, prefs } = known;
  const current = thisWeek(known, today);
  if (!week || week <= current) return current;
  return mealWeekday(week) === mealWeekOpens(prefs) || week === nextWeek(known, today) ? week : current;
}

/** A week as the settings begin it: as close to its first day as may be. */
const asBegun = (week: DayDate, prefs: KnownWeeks['prefs']): DayDate =>
  weekOf(addDaysIso(week, 3), mealWeekOpens(prefs));

/** The week that follows: as it is planned, also when the settings begin theirs on another day now. */
export function nextWeek(known: KnownWeeks, today = localDay()): DayDate {
  const current = thisWeek(known, today);
  const next = asBegun(addDaysIso(current, 7), known.prefs);
  const planned = plannedAs(next, known.plans);
  return planned && planned > current ? planned : next;
}

/** The first week to build: nothing can be cooked on a day that has passed. */
export function firstWeek(prefs: MealPrefs): DayDate {
  const today = localDay();
  const current = currentWeek(prefs);
  const canStart =
    prefs.style === 'prep' ? current === today : prefs.days.some((day) => day >= mealWeekday(today));
  return canStart ? current : addDaysIso(current, 7);
}

/** Whether the settings can fill a week: a prep begins it, but fresh meals also go on with one that another prep began. */
const canFill = (prefs: MealPrefs, week: DayDate): boolean =>
  mealWeekday(week) === mealWeekOpens(prefs) || (prefs.style === 'fresh' && weekHolds(week, localDay()));

/** What the setup builds: what the user was looking at, as far as it still lies ahead. */
export function weekAfterSetup(prefs: MealPrefs, pick?: WeekPick | null): WeekPick {
  if (!pick) return { week: firstWeek(prefs) };
  // Next week stays next week, also where the new answers begin it on another day.
  const week = pick.week > localDay() ? asBegun(pick.week, prefs) : pick.week;
  if (!canFill(prefs, week)) return { week: firstWeek(prefs) };
  const planned = mealPlannedDays(prefs);
  const left = (pick.days ?? planned).filter((day) => mealDate(week, day) >= localDay());
  if (left.length === 0) return { week: firstWeek(prefs) };
  return pick.days || left.length < planned.length ? { week, days: left } : { week };
}

/** What "this week again" builds. Other answers may have moved the week to days that have no plan yet. */
export function weekAgain(
  prefs: MealPrefs,
  shown: DayDate,
  plan?: Pick<MealPlan, 'days' | 'slots'> | null,
): WeekPick & Pick<MealPlan, 'slots'> {
  const isMoved = !canFill(prefs, shown);
  if (plan && !isMoved) return { week: shown, days: plan.days, slots: plan.slots };
  return weekAfterSetup(prefs, { week: isMoved && shown <= localDay() ? currentWeek(prefs) : shown });
}

/** The date of a weekday in the week that begins on `weekStart`. */
export const mealDate = (weekStart: DayDate, weekday: number): DayDate =>
  addDaysIso(weekStart, mealDayOffset(weekday, mealWeekday(weekStart)));

/** "Today", "Sunday" while it is to come, and "Sun, Mar 1" once it has passed: the next Sunday cooks something else. */
export function prepDayText(weekStart: DayDate, weekday: number, today = localDay()): string {
  const date = mealDate(weekStart, weekday);
  if (date === today) return 'Today';
  return date < today ? weekdayDate(date) : (MEAL_DAY_LABEL[weekday] ?? '');
}

/** What is said of "this week", where the plan is another week's. Before its first day no plan is this week's. */
export function ofPlan(text: string, weekStart: DayDate, today = localDay()): string {
  if (weekHolds(weekStart, today)) return text;
  const which = weekStart > today ? 'next' : 'that';
  return text.replace(/this(?= week)/i, (word) => (word === 'This' ? capitalized(which) : which));
}

/** "Mar 2 – Mar 8", as the planner's screens say it; elsewhere `weekRange` of shared says "Mar 2 – 8". */
export const weekRange = (weekStart: DayDate): string =>
  `${shortDate(weekStart)} – ${shortDate(addDaysIso(weekStart, 6))}`;

/** What is left of a week whose first days were in another plan: the settings began their weeks on another day then. */
export function unplannedRange(week: DayDate, plans: KnownWeeks['plans'] = {}, today = localDay()): string {
  const isCut = Object.values(plans).some(
    (plan) => plan && plan.weekStart < week && weekHolds(plan.weekStart, week),
  );
  if (!isCut || today <= week) return weekRange(week);
  const last = addDaysIso(week, 6);
  return today === last ? shortDate(last) : `${shortDate(today)} – ${shortDate(last)}`;
}

/** "$5.00" */
export const usd = (amount: number): string => `$${amount.toFixed(2)}`;

export const perPerson = ({ costUsd, serves }: Pick<Meal, 'costUsd' | 'serves'>): string =>
  usd(costUsd / Math.max(1, serves));

/** The days of a plan with these meals. On which days one meal is eaten, `eatenOn` tells. */
export const mealDays = (meals: MealSlotDays): number[] => mealPlannedDays({ meals, days: [] });

export const draftSlots = ({ meals, days = [] }: MealDraft): MealSlotDays => mealSlots({ meals, days });

/** What a first setup starts from. */
export function draftDefaults(): MealDraft {
  const workdays = [0, 1, 2, 3, 4];
  const meals = { breakfast: workdays, lunch: workdays, dinner: [...workdays, 5, 6], snack: [] };
  return {
    style: 'prep',
    meals,
    days: mealDays(meals),
    prepMinutes: 120,
    prepDay: SUNDAY,
    people: 1,
    budgetUsd: budgetRange(1, meals).default,
    kidFriendly: false,
    goals: ['high_protein'],
    appliances: ['stove', 'oven'],
    maxMinutes: 30,
    diets: ['none'],
    dislikes: [],
    frozen: { vegetables: 'cheaper', fruit: 'cheaper' },
  };
}
