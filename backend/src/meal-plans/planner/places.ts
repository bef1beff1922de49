import {
  addDaysIso,
  type DayDate,
  MEAL_SLOT_IDS,
  type MealPlan,
  type MealPrefs,
  type MealSlot,
  mealDayDate,
  mealDayOffset,
  mealDaysSincePrep,
  mealPlannedDays,
  mealSlots,
  mealWeekday,
  SUNDAY,
} from '@brovik/shared';

/** A meal to be found: who eats it when, and whether it is cooked ahead. */
export interface Place {
  id: string;
  slot: MealSlot;
  /** In the order in which they are eaten. */
  days: readonly number[];
  serves: number;
  isBatch: boolean;
}

/** How many dishes may fit into a prep day of so many minutes. */
const BATCHES: readonly [minutes: number, batches: number][] = [
  [60, 4],
  [120, 5],
  [180, 6],
  [240, 8],
];
const PREP_MINUTES = 120;

export const prepDayOf = (prefs: Pick<MealPrefs, 'prepDay'>): number => prefs.prepDay ?? SUNDAY;
export const prepLimit = (prefs: Pick<MealPrefs, 'prepMinutes'>): number => prefs.prepMinutes ?? PREP_MINUTES;

/**
 * In a week that has begun, the prep day may have passed: then the first day that is left to plan takes its place. A
 * prep at the weekend counts as the one before the week, so what is eaten on that weekend itself is cooked on its day.
 */
export function prepInTime(
  prefs: MealPrefs,
  week: DayDate,
  today: DayDate,
): { prefs: MealPrefs; freshDays: number[] } {
  const opens = mealWeekday(week);
  const dateOf = (day: number) => mealDayDate(week, day);
  const days = mealPlannedDays(prefs).sort((a, b) => dateOf(a).localeCompare(dateOf(b)));
  const [first = SUNDAY] = days;
  const isMissed = prefs.style === 'prep' && dateOf(prepDayOf(prefs)) < today && dateOf(first) >= today;
  if (!isMissed) return { prefs, freshDays: [] };
  const preppedOn = (day: number) => addDaysIso(dateOf(day), -mealDaysSincePrep(day, first, opens));
  return { prefs: { ...prefs, prepDay: first }, freshDays: days.filter((day) => preppedOn(day) < today) };
}

const eatenAhead = (prefs: MealPrefs) =>
  BY_CHOICE.filter((slot) => slot !== 'snack' && mealSlots(prefs)[slot].length > 0);

/** Of a meal planned on more days, two dishes are wished for. */
const SAME_DAYS = 5;

/** One more where each meal is planned all week: else one of them would be the same for seven days. */
function batchesIn(prefs: MealPrefs): number {
  const minutes = prepLimit(prefs);
  const count = BATCHES.findLast(([least]) => minutes >= least)?.[1] ?? BATCHES[0]?.[1] ?? 1;
  const long = eatenAhead(prefs).filter((slot) => mealSlots(prefs)[slot].length > SAME_DAYS);
  return count + (minutes >= PREP_MINUTES && long.length > 2 ? 1 : 0);
}

/** How many batches a prep day has room for beyond one for each slot. */
export const spareBatches = (prefs: MealPrefs): number => batchesIn(prefs) - eatenAhead(prefs).length;

/** Equal runs of the days, the longer ones first. */
function runsOf(days: readonly number[], count: number): number[][] {
  const runs: number[][] = [];
  for (let from = 0, left = count; left > 0; left--) {
    const length = Math.ceil((days.length - from) / left);
    runs.push(days.slice(from, from + length));
    from += length;
  }
  return runs;
}

/** Where another dish is missed most. */
export const BY_CHOICE: readonly MealSlot[] = ['dinner', 'lunch', 'breakfast', 'snack'];

/**
 * Each slot gets a batch, and those with the longest runs get the others, dinner first. Nobody cooks ahead for a single
 * meal, and a snack is hardly cooked at all.
 */
function batchCounts(days: ReadonlyMap<MealSlot, readonly number[]>, meals: number): Map<MealSlot, number> {
  const counts = new Map(BY_CHOICE.flatMap((slot) => (days.get(slot)?.length ? [[slot, 1]] : [])));
  const total = meals + (counts.has('snack') ? 1 : 0);
  const runOf = (slot: MealSlot, more = 0) =>
    (days.get(slot)?.length ?? 0) / ((counts.get(slot) ?? 1) + more);
  for (let left = total - counts.size; left > 0; left--) {
    const [longest] = [...counts.keys()]
      .filter((slot) => runOf(slot, 1) >= 2)
      .sort((a, b) => runOf(b) - runOf(a));
    if (!longest) break;
    counts.set(longest, (counts.get(longest) ?? 0) + 1);
  }
  return counts;
}

const placeId = (week: DayDate, slot: MealSlot, day: number) => `${week}-${slot}-${day}`;

export const singlePlace = (week: DayDate, slot: MealSlot, day: number, people: number): Place => ({
  id: placeId(week, slot, day),
  slot,
  days: [day],
  serves: people,
  isBatch: false,
});

export const batchPlace = (
  week: DayDate,
  slot: MealSlot,
  days: readonly number[],
  people: number,
): Place => ({
  id: placeId(week, slot, days[0] ?? 0),
  slot,
  days,
  serves: people * days.length,
  isBatch: true,
});

interface PrepLimits {
  /** Whether any dish can be cooked ahead for such a batch. */
  canPrep: (batch: Place) => boolean;
  /** On which nothing of the prep day can be eaten. */
  freshDays?: readonly number[];
  /** So many batches less may be quicker. */
  fewer?: number;
}

/** The meals that a week of these settings needs. What no dish keeps for is cooked on its day. */
export function weekPlaces(
  week: DayDate,
  prefs: MealPrefs,
  { canPrep, freshDays = [], fewer = 0 }: PrepLimits,
): Place[] {
  const opens = mealWeekday(week);
  const slots = mealSlots(prefs);
  const daysOf = (slot: MealSlot) =>
    [...slots[slot]].sort((a, b) => mealDayOffset(a, opens) - mealDayOffset(b, opens));
  const batchOf = (slot: MealSlot, days: readonly number[]) => batchPlace(week, slot, days, prefs.people);
  const isPossible = (slot: MealSlot, days: readonly number[]) => canPrep(batchOf(slot, days));

  /** The days of a slot that can be cooked for ahead; one of several isn't worth a batch. */
  function aheadOf(slot: MealSlot): readonly number[] {
    if (prefs.style !== 'prep' || prefs.cookFresh?.includes(slot)) return [];
    const asked = daysOf(slot).filter((day) => !freshDays.includes(day));
    const lasting = asked.filter((day) => isPossible(slot, [day]));
    return lasting.length >= Math.min(2, asked.length) ? lasting : [];
  }
  /** A run with more servings than any dish can be cooked for at once is halved. */
  const batchesOf = (slot: MealSlot, days: readonly number[]): Place[] => {
    if (days.length < 2 || isPossible(slot, days)) return [batchOf(slot, days)];
    const half = Math.ceil(days.length / 2);
    return [days.slice(0, half), days.slice(half)].flatMap((part) => batchesOf(slot, part));
  };

  const planned = MEAL_SLOT_IDS.filter((slot) => slots[slot].length > 0);
  const runs = new Map(planned.map((slot) => [slot, aheadOf(slot)]));
  const counts = batchCounts(runs, batchesIn(prefs) - fewer);
  return planned.flatMap((slot) => [
    ...daysOf(slot)
      .filter((day) => !runs.get(slot)?.includes(day))
      .map((day) => singlePlace(week, slot, day, prefs.people)),
    ...runsOf(runs.get(slot) ?? [], counts.get(slot) ?? 0).flatMap((days) => batchesOf(slot, days)),
  ]);
}

/** The places that a plan's meals take. */
export const placesOf = ({ meals, people }: Pick<MealPlan, 'meals' | 'people'>): Place[] =>
  meals.map(({ id, slot, day, days = [] }) => ({
    id,
    slot,
    days: days.length > 0 ? days : [day],
    serves: people * Math.max(1, days.length),
    isBatch: days.length > 0,
  }));
