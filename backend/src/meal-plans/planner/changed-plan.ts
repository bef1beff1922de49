import { type Meal, type MealPlan, planTotal, sumOf, toCents } from '@brovik/shared';
import { fittedToPacks } from '../shop';
import { cookedAfterPrep } from './after-prep';
import { type Candidate, type Household, makeCandidates } from './candidates';
import { dollars, noteOf } from './make-week';
import { type Place, prepDayOf, prepLimit } from './places';
import { inOneGo, mealTasks, prepOf } from './prep-day';
import { readWish, wishesApart } from './read-wishes';
import type { Aims } from './week-points';
import { isMeant, type Wishes } from './wishes';

/** The household with what the wishes of a week rule out; they hold as long as the plan does. */
export function householdOf(
  { prefs, cook, stock }: Household,
  plan: MealPlan,
  asks: readonly Wishes[],
): Household {
  const { store, people, style } = plan;
  return {
    cook,
    stock,
    weekStart: plan.weekStart,
    prefs: {
      ...prefs,
      store,
      people,
      style,
      diets: [...prefs.diets, ...asks.flatMap(({ diets }) => diets)],
      dislikes: [...prefs.dislikes, ...asks.flatMap(({ without }) => without)],
      goals: [...new Set([...prefs.goals, ...asks.flatMap(({ goals }) => goals)])],
    },
  };
}

export const asksOf = ({ asks = [] }: MealPlan) => asks.flatMap(wishesApart).map(readWish);

/** What may stand in each place: a wish for Monday's dinner rules nothing out on Tuesday. */
export function candidatesOf(household: Household, plan: MealPlan, asks: readonly Wishes[]) {
  const known = new Map<string, ReturnType<typeof makeCandidates>>();
  return (place: Place): Candidate[] => {
    const meant = asks.filter((ask) => isMeant(ask, place));
    const key = meant.map((ask) => asks.indexOf(ask)).join();
    const candidatesFor = known.get(key) ?? makeCandidates(householdOf(household, plan, meant));
    known.set(key, candidatesFor);
    return candidatesFor(place);
  };
}

/** A planned meal as a candidate for its own place: it stays as it is, with what its cook changed. */
export function staying(meal: Meal, { prefs }: Household, known?: Candidate): Candidate {
  const { name, costUsd, perServing, minutes } = meal;
  const tasks = inOneGo(mealTasks(meal, prefs.appliances));
  const activeMin = sumOf(tasks, (task) => task.activeMin);
  const { mains = [], eaten = [], packs = [], goals = [], netCarbsG = 0, grams = 0 } = known ?? {};
  const own = { name, portion: 1, costUsd, perServing, netCarbsG, minutes, activeMin, tasks };
  return { ...own, mains, eaten, packs, goals, grams, suits: true, toMeal: () => meal };
}

const batchesOf = (meals: readonly Meal[]) => meals.filter(({ days }) => days?.length);

/** The prep day of other meals; as its cook has written it as long as the same is cooked. */
function prepAfter(plan: MealPlan, meals: readonly Meal[], { prefs }: Pick<Household, 'prefs'>) {
  const [before, after] = [batchesOf(plan.meals), batchesOf(meals)];
  const isSame = before.length === after.length && before.every((meal, at) => meal === after[at]);
  if (plan.style !== 'prep' || isSame) return plan.prep;
  return prepOf(meals, plan.prep?.day ?? prepDayOf(prefs), prefs.appliances);
}

/** The changed plan with the remark that is true of it now. */
export function withNote({ note: _, ...plan }: MealPlan, household: Household): MealPlan {
  const overUsd = plan.totalUsd - plan.budgetUsd;
  const cost = overUsd > 0 && `These meals cost ${dollars(overUsd)} more than your budget.`;
  return { ...plan, ...noteOf(plan, cost, household) };
}

/** The plan with other meals: its price, note and prep day follow. */
export function withMeals(plan: MealPlan, meals: Meal[], household: Household): MealPlan {
  const { prep: _, ...rest } = plan;
  const prep = prepAfter(plan, meals, household);
  const totalUsd = toCents(planTotal(meals));
  return withNote(
    { ...rest, meals: fittedToPacks({ ...plan, meals }), totalUsd, ...(prep && { prep }) },
    household,
  );
}

/** The changed plan, where nothing new comes from a prep day that is over. */
export function inTime(before: MealPlan, after: MealPlan, household: Household): MealPlan {
  if (!household.isPrepped) return after;
  const candidatesFor = candidatesOf(household, after, asksOf(after));
  return withMeals(after, cookedAfterPrep(before, after.meals, household, candidatesFor), household);
}

export const aimsOf = (plan: MealPlan, { prefs }: Household): Aims => ({
  budgetUsd: Math.max(plan.budgetUsd, plan.totalUsd),
  prepMinutes: Math.max(prepLimit(prefs), plan.prep?.minutes ?? 0),
  targets: plan.targets,
  goals: prefs.goals,
});
