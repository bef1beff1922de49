import {
  addDaysIso,
  type DayDate,
  DayDateSchema,
  daysBetween,
  effectiveMacroTargets,
  isSameMealWeek,
  MEAL_GENERATIONS_PER_DAY,
  type Meal,
  type MealCook,
  MealCookSchema,
  type MealGenerate,
  type MealPlan,
  MealPlanSchema,
  type MealPrefs,
  MealPrefsSchema,
  mealDayDate,
  mealPlannedDays,
  mealPrefsOn,
  mealPrefsWith,
  sortedDays,
  weekHolds,
} from '@brovik/shared';
import { z } from 'zod';
import type { Context } from '../context';
import { Refusal } from '../http/refusal';
import { kind } from '../store/records';
import { iso } from '../time';
import type { Household } from './planner/candidates';
import { makeWeek, REST_WEEKS } from './planner/make-week';
import { prepInTime } from './planner/places';
import { withNoteOn } from './planner/raw-food';

/** The plans of the weeks, by their first day. */
const PLAN = kind('meal-plan', MealPlanSchema);
const PREFS = kind('meal-prefs', MealPrefsSchema);
const COOK = kind('meal-cook', MealCookSchema);
/** The dishes that a week has no longer: they were eaten before it was built anew, or gave way to others. By its first day. */
const HAD = kind('meal-had', z.object({ weekStart: DayDateSchema, names: z.array(z.string()) }));
/** How many weeks were built on a day. */
const BUILDS = kind('meal-builds', z.object({ day: z.string(), count: z.number() }));

export type MealPlans = ReturnType<typeof createMealPlans>;

type Needs = Pick<Context, 'records' | 'nutrition' | 'locks' | 'now'>;

/** The weeks that accounts have planned, and how they are to be planned. */
export function createMealPlans({ records, nutrition, locks, now }: Needs) {
  const today = (userId: string): DayDate => locks.dayOf(userId);
  const prefs = (userId: string) => records.of(userId).get(PREFS);
  const cook = (userId: string): MealCook => records.of(userId).get(COOK) ?? { units: {}, amounts: [] };

  function prefsNeeded(userId: string): MealPrefs {
    const saved = prefs(userId);
    if (!saved) throw new Refusal(400, 'Answer the meal prep questions first.');
    return saved;
  }

  function targets(userId: string) {
    const settings = nutrition.settings(userId);
    const { carbsTargetG, fatTargetG } = effectiveMacroTargets(settings);
    return {
      kcal: settings.kcalTarget,
      proteinG: settings.proteinTargetG,
      carbsG: carbsTargetG,
      fatG: fatTargetG,
    };
  }

  /** A check-in may have moved the targets since the week was built: until it is over, it aims at those of now. */
  const aimed = (userId: string, plan: MealPlan | undefined) =>
    plan?.targets && addDaysIso(plan.weekStart, 6) >= today(userId)
      ? { ...plan, targets: targets(userId) }
      : plan;

  function get(userId: string, weekStart: DayDate): MealPlan | undefined {
    const plan = aimed(userId, records.of(userId).get(PLAN, weekStart));
    return plan && withNoteOn(plan, today(userId));
  }

  /** The dishes of the last weeks, and how many weeks ago they were planned last. */
  function lately(userId: string, week: DayDate): Map<string, number> {
    const range = { from: addDaysIso(week, -7 * REST_WEEKS), to: week };
    const planned = records
      .of(userId)
      .list(PLAN, range)
      .map(({ meals, weekStart }) => ({
        weekStart,
        names: meals.map(({ name }) => name),
      }));
    const weeks = [...records.of(userId).list(HAD, range), ...planned];
    return new Map(
      weeks
        .sort((a, b) => a.weekStart.localeCompare(b.weekStart))
        .flatMap(({ weekStart, names }) =>
          names.map((name) => [name, Math.round(daysBetween(weekStart, week) / 7)] as const),
        ),
    );
  }

  const hadIn = (userId: string, weekStart: DayDate) => records.of(userId).get(HAD, weekStart)?.names ?? [];

  function keepHad(userId: string, weekStart: DayDate, meals: readonly Meal[]) {
    const names = [...new Set([...hadIn(userId, weekStart), ...meals.map(({ name }) => name)])];
    if (names.length > 0) records.of(userId).put(HAD, { weekStart, names }, weekStart);
  }

  /** The days of a week that has begun on which anybody can still cook; nothing when that is all of them, or none. */
  function daysLeft(userId: string, week: DayDate, planned: readonly number[]): number[] | undefined {
    const left = planned.filter((day) => mealDayDate(week, day) >= today(userId));
    return left.length > 0 && left.length < planned.length ? left : undefined;
  }

  function countBuild(userId: string) {
    const day = today(userId);
    const builds = records.of(userId).get(BUILDS);
    const count = builds?.day === day ? builds.count : 0;
    if (count >= MEAL_GENERATIONS_PER_DAY) {
      throw new Refusal(429, `You've built ${count} weeks today. You can build more tomorrow.`);
    }
    records.of(userId).put(BUILDS, { day, count: count + 1 });
  }

  return {
    today,
    /** Whether the day of its shopping and its prep is over: the first of the week, or the day that it was built on. */
    isUnderWay: (userId: string, { weekStart, createdAt, prep }: MealPlan) =>
      [prep ? mealDayDate(weekStart, prep.day) : weekStart, locks.dayOf(userId, Date.parse(createdAt))].every(
        (day) => day < today(userId),
      ),
    get,
    prefs,
    cook,
    savePrefs: (userId: string, changed: MealPrefs) => records.of(userId).put(PREFS, changed),
    saveCook: (userId: string, changed: MealCook) => records.of(userId).put(COOK, changed),
    save: (userId: string, plan: MealPlan) => records.of(userId).put(PLAN, plan, plan.weekStart),

    needed(userId: string, weekStart: DayDate): MealPlan {
      const plan = get(userId, weekStart);
      if (!plan) throw new Refusal(404, 'This week has no meal plan any more.');
      return plan;
    },

    /** Lets the dishes rest that give way to others: nobody wants them back the week after. */
    rest(userId: string, { weekStart, meals }: MealPlan) {
      const before = get(userId, weekStart)?.meals ?? [];
      const gone = before.filter(({ name }) => !meals.some((meal) => meal.name === name));
      keepHad(userId, weekStart, gone);
    },

    /** How to change a week that is planned. */
    household(userId: string, weekStart: DayDate): Household {
      const saved = prefsNeeded(userId);
      const prepDay = get(userId, weekStart)?.prep?.day ?? saved.prepDay;
      const day = today(userId);
      const logged = nutrition.meals(userId, day).map(({ slot }) => slot);
      const lastWeek = [...lately(userId, weekStart)].filter(([, weeksAgo]) => weeksAgo === 1);
      return {
        weekStart,
        today: day,
        logged,
        justHad: new Set(lastWeek.map(([name]) => name)),
        gone: hadIn(userId, weekStart),
        prefs: { ...saved, prepDay },
        cook: cook(userId),
      };
    },

    /** Plans a week anew, for a kitchen that has so much at home. */
    build(
      userId: string,
      weekStart: DayDate,
      { days: picked, meals }: MealGenerate,
      stock: Household['stock'],
    ): MealPlan {
      const saved = prefsNeeded(userId);
      const before = get(userId, weekStart);
      const whole = meals ? mealPrefsWith(saved, meals) : saved;
      const days = daysLeft(userId, weekStart, picked ?? mealPlannedDays(whole)) ?? picked;
      const asked = days ? mealPrefsOn(whole, days) : whole;
      const made = makeWeek({
        weekStart,
        ...prepInTime(asked, weekStart, today(userId)),
        targets: targets(userId),
        cook: cook(userId),
        stock,
        lately: lately(userId, weekStart),
        random: Math.random,
      });
      countBuild(userId);
      // A week that is built anew has only the days that are left.
      const over = before?.meals.filter(({ day }) => mealDayDate(weekStart, day) < today(userId));
      keepHad(userId, weekStart, over ?? []);
      // A part of a week is still one when its meals change.
      const planned = days ?? (before?.days && meals && sortedDays([...before.days, ...asked.days]));
      const createdAt = iso(now());
      return {
        ...made,
        ...(meals && { slots: meals }),
        ...(planned && { days: planned, weekBudgetUsd: saved.budgetUsd }),
        checked: [],
        createdAt,
      };
    },

    /** The plan whose week holds the day; of two, the one that begins on it, else the one that was built last. */
    covering(userId: string, day: DayDate): MealPlan | undefined {
      const around = records.of(userId).list(PLAN, { from: addDaysIso(day, -12), to: addDaysIso(day, 6) });
      const held = standing(around)
        .filter((plan) => weekHolds(plan.weekStart, day))
        .sort((a, b) => a.createdAt.localeCompare(b.createdAt));
      return aimed(userId, held.find(({ weekStart }) => weekStart === day) ?? held.at(-1));
    },

    /** Newest week first. */
    list: (userId: string, from?: DayDate) => records.of(userId).list(PLAN, { from }).reverse(),
  };
}

/**
 * Whether a plan has taken the place of one whose week begins on another day: it was built later for mostly the same
 * days. One for what is left after that week only follows it.
 */
export const replaces = (plan: MealPlan, before: MealPlan): boolean =>
  plan.weekStart !== before.weekStart &&
  plan.createdAt > before.createdAt &&
  isSameMealWeek(plan.weekStart, before.weekStart) &&
  plan.meals.some(({ day }) => weekHolds(before.weekStart, mealDayDate(plan.weekStart, day)));

/** The plans whose place no other one has taken. */
export const standing = (plans: readonly MealPlan[]): MealPlan[] =>
  plans.filter((plan) => !plans.some((other) => replaces(other, plan)));

export function mealOf(plan: MealPlan, id: string): Meal {
  const meal = plan.meals.find((one) => one.id === id);
  if (!meal) throw new Refusal(404, 'This meal is no longer in your week.');
  return meal;
}
