import {
  counted,
  type DayDate,
  type Meal,
  type MealCook,
  type MealMacros,
  type MealPlan,
  type MealPrefs,
  planTotal,
  toCents,
} from '@brovik/shared';
import { Refusal } from '../../http/refusal';
import { type Candidate, makeCandidates } from './candidates';
import { chooseMeals } from './choose-meals';
import { type Place, prepDayOf, prepLimit, singlePlace, weekPlaces } from './places';
import { prepOf } from './prep-day';

export interface WeekRequest {
  weekStart: DayDate;
  prefs: MealPrefs;
  targets?: MealMacros;
  cook?: MealCook;
  /** The dishes of the weeks before, which may rest now. */
  lately: ReadonlySet<string>;
  /** 0 to 1: another week each time. */
  random: () => number;
}

const LATELY = -5;
const SURPRISE = 4;

/** A liking of the moment for each dish, so that no two weeks are the same. */
export function moodFor({ lately, random }: Pick<WeekRequest, 'lately' | 'random'>) {
  const moods = new Map<string, number>();
  return ({ name }: Candidate): number => {
    const mood = moods.get(name) ?? random() * SURPRISE + (lately.has(name) ? LATELY : 0);
    moods.set(name, mood);
    return mood;
  };
}

export const dollars = (amount: number) => `$${amount.toFixed(2)}`;

/** What the planner remarks about a week: what it costs beyond the budget, and takes beyond the time to prep. */
export function noteOf(
  cost: string | false,
  prep: MealPlan['prep'],
  prefs: MealPrefs,
): Pick<MealPlan, 'note'> {
  const lateMin = (prep?.minutes ?? 0) - prepLimit(prefs);
  const late =
    lateMin > 0 && `These meals take ${counted(lateMin, 'minute')} longer to prep than you planned.`;
  const said = [cost, late].filter(Boolean).join(' ');
  return said ? { note: said } : {};
}

/** Plans the week of the settings: their rules are kept, the budget wherever any week could. */
export function makeWeek({ weekStart, prefs, targets, cook, ...moods }: WeekRequest) {
  const candidatesFor = makeCandidates({ weekStart, prefs, cook });
  // What can't be cooked ahead for its days is cooked on them.
  const places = weekPlaces(weekStart, prefs).flatMap((place): Place[] =>
    place.isBatch && candidatesFor(place).length === 0
      ? place.days.map((day) => singlePlace(weekStart, place.slot, day, prefs.people))
      : [place],
  );
  if (places.length === 0) throw new Refusal(400, 'Pick at least one meal.');
  const empty = places.find((place) => candidatesFor(place).length === 0);
  if (empty) {
    throw new Refusal(
      400,
      `No ${empty.slot} fits all your answers. Allow more time, or another appliance or food.`,
    );
  }
  const { picks } = chooseMeals(places, candidatesFor, {
    budgetUsd: prefs.budgetUsd,
    prepMinutes: prepLimit(prefs),
    targets,
    goals: prefs.goals,
    liking: moodFor(moods),
  });
  const meals = places.flatMap((place, at): Meal[] => {
    const pick = picks[at];
    return pick ? [pick.toMeal(place)] : [];
  });
  const prep = prefs.style === 'prep' ? prepOf(meals, prepDayOf(prefs), prefs.appliances) : undefined;
  const totalUsd = toCents(planTotal(meals));
  return {
    weekStart,
    store: prefs.store,
    budgetUsd: prefs.budgetUsd,
    people: prefs.people,
    style: prefs.style,
    meals,
    ...(prep && { prep }),
    ...(targets && { targets }),
    totalUsd,
    ...noteOf(
      totalUsd > prefs.budgetUsd && `No week that fits your answers costs less than ${dollars(totalUsd)}.`,
      prep,
      prefs,
    ),
  } satisfies Partial<MealPlan>;
}
