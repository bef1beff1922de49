import {
  type MealGoalId,
  type MealMacros,
  mealSlotShares,
  type PrepTask,
  schedulePrep,
  sumOf,
} from '@brovik/shared';
import type { Candidate } from './candidates';
import type { Place } from './places';

/** What the week must keep to, and what makes one better than another. */
export interface Aims {
  budgetUsd: number;
  /** For the batches together. */
  prepMinutes: number;
  /** Of a day. */
  targets?: MealMacros;
  goals: readonly MealGoalId[];
  /** What else speaks for a dish in a place. */
  liking?: (candidate: Candidate, place: Place) => number;
}

export interface Choice {
  picks: Candidate[];
  costUsd: number;
  prepMinutes: number;
}

interface Option {
  candidate: Candidate;
  /** What it is worth by itself. */
  own: number;
  /** Minutes at work on the prep day. */
  active: number;
}

/** What each thing is worth, in points. */
const POINTS = {
  /** For energy and protein that are off by all of the target. */
  energy: -14,
  protein: -8,
  /** For carbohydrates and fat together. */
  balance: -5,
  goal: 2,
  /** For each other place with the same dish, the same meat or fish, or the same starch. */
  sameDish: -10,
  sameProtein: -1,
  sameStarch: -0.6,
  /** For a dollar of a pack that nothing else of the week uses. */
  newPack: -0.4,
};

const SWEEPS = 8;
/** What the budget and the time weigh, until the week keeps to them. */
const PRESSURES = [0, ...Array.from({ length: 36 }, (_, step) => 1.5 ** step)];

const USUAL: MealMacros = { kcal: 2200, proteinG: 110, carbsG: 250, fatG: 75 };

/** By how much of the target a serving is off, at most by all of it. */
const off = (amount: number, target: number) => Math.min(1, Math.abs(amount / Math.max(1, target) - 1));

function ownPoints(candidate: Candidate, place: Place, aims: Aims, share: number): number {
  const { targets = USUAL, goals, liking } = aims;
  const { kcal, proteinG, carbsG, fatG } = candidate.perServing;
  const lack = Math.max(0, 1 - proteinG / (targets.proteinG * share));
  const carbsOff = goals.includes('low_carb') ? 0 : off(carbsG, targets.carbsG * share);
  return (
    POINTS.energy * Math.abs(kcal / (targets.kcal * share) - 1) +
    POINTS.protein * lack * (goals.includes('high_protein') ? 2 : 1) +
    POINTS.balance * (carbsOff + off(fatG, targets.fatG * share)) +
    POINTS.goal * goals.filter((goal) => candidate.goals.includes(goal)).length +
    (liking?.(candidate, place) ?? 0)
  );
}

/** How often each dish, main food and pack stands in the week. */
class Variety {
  readonly #counts = new Map<string, number>();
  readonly #packs = new Map<string, number>();

  add({ name, mains, packs }: Candidate, by = 1) {
    for (const key of [name, ...mains]) this.#counts.set(key, (this.#counts.get(key) ?? 0) + by);
    for (const [food] of packs) this.#packs.set(food, (this.#packs.get(food) ?? 0) + by);
  }

  points({ name, mains: [protein = '', starch = ''], packs }: Candidate): number {
    const counts = this.#counts;
    let openedUsd = 0;
    for (const [food, priceUsd] of packs) if (!this.#packs.get(food)) openedUsd += priceUsd;
    return (
      POINTS.newPack * openedUsd +
      POINTS.sameDish * (counts.get(name) ?? 0) +
      POINTS.sameProtein * (counts.get(protein) ?? 0) +
      POINTS.sameStarch * (counts.get(starch) ?? 0)
    );
  }
}

/** The same dish may be cooked twice. Which task is first among equals hangs on the ids: the meal's own will begin like these. */
const tasksIn = ({ id }: Pick<Place, 'id'>, { tasks }: Candidate): PrepTask[] =>
  tasks.map((task) => ({
    ...task,
    id: `${id}:${task.id}`,
    needs: task.needs.map((need) => `${id}:${need}`),
  }));

/**
 * The best dishes for the places: a local search, place by place, that ends when no other dish in any place makes the
 * week better. Budget and time press harder each round, so that in the end the cheapest week would win.
 */
export function chooseMeals(
  places: readonly Place[],
  candidatesFor: (place: Place) => readonly Candidate[],
  aims: Aims,
): Choice {
  const shares = mealSlotShares(places.map(({ slot }) => slot));
  const options = places.map((place) =>
    candidatesFor(place).map(
      (candidate): Option => ({
        candidate,
        own: ownPoints(candidate, place, aims, shares[place.slot]),
        active: place.isBatch ? candidate.activeMin : 0,
      }),
    ),
  );
  const scheduled = new Map<string, number>();
  function prepTime(picks: readonly Candidate[]): number {
    const key = picks.map(({ name }, at) => places[at]?.isBatch && name).join();
    const known =
      scheduled.get(key) ??
      schedulePrep(
        places.flatMap((place, at) => (place.isBatch && picks[at] ? tasksIn(place, picks[at]) : [])),
      ).wallMin;
    scheduled.set(key, known);
    return known;
  }
  const measure = (picks: Candidate[]): Choice => ({
    picks,
    costUsd: sumOf(picks, ({ costUsd }) => costUsd),
    prepMinutes: prepTime(picks),
  });
  const isAffordable = (costUsd: number) => costUsd <= aims.budgetUsd + 1e-6;
  const keeps = ({ costUsd, prepMinutes }: Choice) =>
    isAffordable(costUsd) && prepMinutes <= aims.prepMinutes;

  /** Betters the picks until none can be bettered alone; `strictly` within the limits, which they keep. */
  function settle(from: readonly Candidate[], pressure: { cost: number; time: number }, strictly = false) {
    const picks = [...from];
    const variety = new Variety();
    for (const pick of picks) variety.add(pick);
    let spentUsd = sumOf(picks, ({ costUsd }) => costUsd);
    const cost = (pressure.cost * places.length) / aims.budgetUsd;
    const time = (pressure.time * places.length) / aims.prepMinutes;

    function better(at: number, before: Candidate) {
      const points = ({ candidate, own, active }: Option) => own - cost * candidate.costUsd - time * active;
      const othersUsd = spentUsd - before.costUsd;
      const isAllowed = ({ candidate }: Option) =>
        isAffordable(othersUsd + candidate.costUsd) &&
        (!places[at]?.isBatch ||
          candidate.name === before.name ||
          prepTime(picks.with(at, candidate)) <= aims.prepMinutes);
      let best = before;
      let most = Number.NEGATIVE_INFINITY;
      let dish: string | undefined;
      let varied = 0;
      for (const option of options[at] ?? []) {
        // The sizes of a dish follow one another, and bring the same variety.
        if (option.candidate.name !== dish) {
          dish = option.candidate.name;
          varied = variety.points(option.candidate);
        }
        const value = points(option) + varied;
        if (value > most && (!strictly || option.candidate === before || isAllowed(option)))
          [best, most] = [option.candidate, value];
      }
      return best;
    }

    for (let sweep = 0, isMoving = true; isMoving && sweep < SWEEPS; sweep++) {
      isMoving = false;
      for (const [at, before] of picks.entries()) {
        variety.add(before, -1);
        const best = better(at, before);
        variety.add(best);
        if (best === before) continue;
        picks[at] = best;
        spentUsd += best.costUsd - before.costUsd;
        isMoving = true;
      }
    }
    return picks;
  }

  /** Takes quicker dishes as long as one of them shortens the prep day, or at least its own part in it. */
  function shortened(from: Choice): Choice {
    const ownMinutes = ({ picks }: Choice) =>
      sumOf(picks.map(({ minutes }, at) => (places[at]?.isBatch ? minutes : 0)));
    let best = from;
    for (let isMoving = true; isMoving; ) {
      isMoving = false;
      for (const [at, choices] of options.entries()) {
        if (!places[at]?.isBatch) continue;
        for (const { candidate } of choices) {
          const next = measure(best.picks.with(at, candidate));
          const saved = best.prepMinutes - next.prepMinutes || ownMinutes(best) - ownMinutes(next);
          if (saved <= 0 || next.costUsd > Math.max(aims.budgetUsd, best.costUsd)) continue;
          best = next;
          isMoving = true;
        }
      }
    }
    return best;
  }

  const first = options.flatMap(([option]) => option?.candidate ?? []);
  let choice = measure(first);
  let [cost, time] = [0, 0];
  for (let round = 0; round < 2 * PRESSURES.length; round++) {
    choice = measure(settle(choice.picks, { cost: PRESSURES[cost] ?? 0, time: PRESSURES[time] ?? 0 }));
    if (keeps(choice)) break;
    const isLate = choice.prepMinutes > aims.prepMinutes;
    if (isLate && time < PRESSURES.length - 1) time += 1;
    else if (!isLate && cost < PRESSURES.length - 1) cost += 1;
    else break;
  }
  if (choice.prepMinutes > aims.prepMinutes) choice = shortened(choice);
  // What the pressure left unspent buys better meals again.
  return keeps(choice) ? measure(settle(choice.picks, { cost: 0, time: 0 }, true)) : choice;
}
