import { type MealPlan, stepPieces } from '@brovik/shared';

/** What has been cooked of a week, by the places of its steps. */
export interface PrepTicks {
  /** The plan that they are of: a week built anew begins without ticks. */
  builtAt: string;
  /** Of the prep day. */
  done: number[];
  /** Of the meals cooked on their own day: the meal's id, ":" and the place. */
  fresh: string[];
  /** What the ticked steps say, by place or key: a swapped dish brings others into their places. */
  words?: Record<string, string | undefined>;
}

type Steps = readonly { text: string }[];
type Cooked = Pick<MealPlan, 'meals' | 'prep'>;

/** Without its amounts, which the cook may change. */
const wordsOf = (text = '') =>
  stepPieces(text, [])
    .map((piece) => (piece.amount ? '' : piece.text))
    .join('')
    .replace(/[^a-z]+/gi, ' ')
    .trim();

/** The key of a step of a meal cooked on its own day, and the step of a key. */
export const freshKey = (mealId: string, place: number) => `${mealId}:${place}`;
export function stepOf(key: string) {
  const end = key.lastIndexOf(':');
  return { mealId: key.slice(0, end), place: Number(key.slice(end + 1)) };
}

const stepsOfMeal = ({ meals }: Cooked, mealId: string): Steps =>
  meals.find(({ id }) => id === mealId)?.steps ?? [];

/** Where a ticked step stands now; nothing when it is gone. */
function placeNow(steps: Steps, place: number, words: string | undefined): number[] {
  const isSame = words === undefined || wordsOf(steps[place]?.text) === words;
  const now = isSame ? place : steps.findIndex(({ text }) => wordsOf(text) === words);
  return now >= 0 && now < steps.length ? [now] : [];
}

/** The ticks as they are of the plan's steps of now. */
export function ticksNow({ builtAt, done, fresh, words = {} }: PrepTicks, plan: Cooked): PrepTicks {
  const steps = plan.prep?.steps ?? [];
  const places = done.flatMap((place) => placeNow(steps, place, words[place]));
  const keys = fresh.flatMap((key) => {
    const { mealId, place } = stepOf(key);
    return placeNow(stepsOfMeal(plan, mealId), place, words[key]).map((now) => freshKey(mealId, now));
  });
  return withWords({ builtAt, done: [...new Set(places)], fresh: [...new Set(keys)] }, plan);
}

export function withWords(ticks: PrepTicks, plan: Cooked): PrepTicks {
  const words = [
    ...ticks.done.map((place) => [place, wordsOf(plan.prep?.steps[place]?.text)]),
    ...ticks.fresh.map((key) => {
      const { mealId, place } = stepOf(key);
      return [key, wordsOf(stepsOfMeal(plan, mealId)[place]?.text)];
    }),
  ];
  return { ...ticks, words: Object.fromEntries(words) };
}
