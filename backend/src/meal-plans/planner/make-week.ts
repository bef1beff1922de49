import {
  counted,
  formatPrepMinutes,
  type Meal,
  type MealMacros,
  type MealPlan,
  type MealPrefs,
  mealDayOffset,
  mealWeekday,
  planTotal,
  toCents,
} from '@brovik/shared';
import { Refusal } from '../../http/refusal';
import { groceryNamed } from '../kitchen/groceries';
import { fittedToPacks } from '../shop';
import { type Candidate, type Household, makeCandidates } from './candidates';
import { chooseMeals } from './choose-meals';
import { type Place, prepDayOf, prepLimit, spareBatches, weekPlaces } from './places';
import { prepOf } from './prep-day';
import { freezingNote, isFrozenUntil } from './raw-food';

export interface WeekRequest extends Household {
  targets?: MealMacros;
  /** On which nothing of a prep day can be eaten. */
  freshDays?: readonly number[];
  /** The dishes of the weeks before, which may rest now: so many weeks ago. */
  lately: ReadonlyMap<string, number>;
  /** 0 to 1: another week each time. */
  random: () => number;
}

/** What a dish loses that was planned last week; less with each week since. */
export const LATELY = -70;
export const REST_WEEKS = 8;
const SURPRISE = 7;
/** So little of it where one likes to have the same again. */
const HABIT = 0.1;
/** What tofu and its like lose where nobody asked to eat without meat. */
export const IN_PLACE_OF_MEAT = -70;
/** What raw meat and fish lose on a day until which they keep in the freezer only. */
const FROZEN = -8;
/** Nobody begins with seitan that they knead themselves. */
const KNEADED = 'Vital wheat gluten';
const UNUSUAL = -30;
const isMeatless = ({ diets, goals }: MealPrefs) =>
  goals.includes('plant_forward') || diets.some((diet) => /^(?:vegan|vegetarian|pescatarian)$/.test(diet));

/** What a household would rather not eat, though it may. */
export function tasteOf({ prefs, weekStart }: Pick<WeekRequest, 'prefs' | 'weekStart'>) {
  const isSubstitute = (name: string) => groceryNamed(name)?.words.includes('meatfree') ?? false;
  const known = new Map<string, number>();
  return ({ name, eaten }: Candidate, { days: [day = 0], isBatch }: Place): number => {
    const offset = isBatch ? 0 : mealDayOffset(day, mealWeekday(weekStart));
    const key = `${name} ${offset}`;
    const foods = eaten.map(([food]) => food);
    const taste =
      known.get(key) ??
      (!isMeatless(prefs) && foods.some(isSubstitute) ? IN_PLACE_OF_MEAT : 0) +
        (foods.includes(KNEADED) ? UNUSUAL : 0) +
        (isFrozenUntil(offset, foods) ? FROZEN : 0);
    known.set(key, taste);
    return taste;
  };
}

/** A liking of the moment for each dish, so that no two weeks are the same. Breakfasts cooked for a day and snacks may be. */
export function moodFor(request: Pick<WeekRequest, 'lately' | 'random' | 'prefs' | 'weekStart'>) {
  const { lately, random } = request;
  const taste = tasteOf(request);
  const moods = new Map<string, { mood: number; tired: number }>();
  function moodOf({ name }: Candidate) {
    const known = moods.get(name);
    if (known) return known;
    const rested = Math.min(1, (lately.get(name) ?? REST_WEEKS) / REST_WEEKS);
    const made = { mood: random() * SURPRISE, tired: LATELY * (1 - rested) };
    moods.set(name, made);
    return made;
  }
  return (candidate: Candidate, place: Place): number => {
    const { mood, tired } = moodOf(candidate);
    const isHabit = !place.isBatch && (place.slot === 'breakfast' || place.slot === 'snack');
    return mood + (isHabit ? HABIT : 1) * tired + taste(candidate, place);
  };
}

export const dollars = (amount: number) => `$${amount.toFixed(2)}`;

const timeText = (minutes: number) =>
  minutes < 60 ? counted(minutes, 'minute') : formatPrepMinutes(minutes);

const NOTE_CHARS = 200;

/** What the planner remarks about a week: what it costs and takes beyond what was given, and what to freeze. */
export function noteOf(
  { weekStart, meals, prep }: Pick<MealPlan, 'weekStart' | 'meals' | 'prep'>,
  cost: string | false,
  household: Pick<Household, 'prefs' | 'today' | 'bought'>,
): Pick<MealPlan, 'note'> {
  const { prefs } = household;
  const lateMin = (prep?.minutes ?? 0) - prepLimit(prefs);
  const late = lateMin > 0 && `These meals take ${timeText(lateMin)} longer to prep than you planned.`;
  const singles = meals.filter(({ days }) => !days?.length);
  const slowMin = Math.max(0, ...singles.map(({ minutes }) => minutes)) - prefs.maxMinutes;
  const slow = slowMin > 0 && `Some take up to ${timeText(slowMin)} longer to cook than you asked.`;
  const said = [cost, late, slow, freezingNote({ weekStart, meals, prep }, household)].filter(
    (text) => text !== false,
  );
  const note = said.reduce((all, text) => {
    const longer = `${all} ${text}`.trim();
    return longer.length > NOTE_CHARS ? all : longer;
  }, '');
  return note ? { note } : {};
}

/** Plans the week of the settings: their rules are kept, the budget wherever any week could. */
export function makeWeek(request: WeekRequest) {
  const minutesOf = ({ prep }: Pick<MealPlan, 'prep'>) => prep?.minutes ?? 0;
  const { prefs } = request;
  let quickest = weekWith(request);
  for (let fewer = 1; minutesOf(quickest) > prepLimit(prefs) && fewer <= spareBatches(prefs); fewer++) {
    const week = weekWith(request, fewer);
    if (minutesOf(week) < minutesOf(quickest)) quickest = week;
  }
  return quickest;
}

function weekWith(request: WeekRequest, fewerBatches = 0) {
  const { weekStart, prefs, freshDays, targets } = request;
  const candidatesFor = makeCandidates(request);
  const places = weekPlaces(weekStart, prefs, {
    canPrep: (batch) => candidatesFor(batch).length > 0,
    freshDays,
    fewer: fewerBatches,
  });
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
    liking: moodFor(request),
  });
  const cooked = places.flatMap((place, at): Meal[] => {
    const pick = picks[at];
    return pick ? [pick.toMeal(place)] : [];
  });
  const meals = fittedToPacks({ meals: cooked, store: prefs.store });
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
      { weekStart, meals, prep },
      totalUsd > prefs.budgetUsd && `No week that fits your answers costs less than ${dollars(totalUsd)}.`,
      request,
    ),
  } satisfies Partial<MealPlan>;
}
