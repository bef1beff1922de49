import { mealSlotShares, type PrepTask, prepWallMin, sumOf } from '@brovik/shared';
import type { Candidate } from './candidates';
import type { Place } from './places';
import { type Aims, Days, ownPoints, USUAL, Variety } from './week-points';

export interface Choice {
  picks: Candidate[];
  costUsd: number;
  prepMinutes: number;
}

interface Option {
  candidate: Candidate;
  /** What it is worth by itself. */
  own: number;
  /** What it adds to the prep day, in its first size: haste makes other dishes, not smaller portions. */
  prepMin: number;
}

const SWEEPS = 8;
/** A serving is as large as another from so much of its energy on. */
const FULL = 0.9;
/** The most that time weighs, as a step of the pressures: beyond it every week would be the same few quick dishes. */
const HASTE = 12;
/** What the budget and the time weigh, until the week keeps to them. */
const PRESSURES = [0, ...Array.from({ length: 36 }, (_, step) => 1.5 ** step)];

/** The same dish may be cooked twice. Which task is first among equals hangs on the ids: the meal's own will begin like these. */
function tasksIn({ id }: Pick<Place, 'id'>, { tasks }: Candidate): PrepTask[] {
  const ids = new Map(tasks.map((task) => [task.id, `${id}:${task.id}`]));
  return tasks.map((task) => ({
    ...task,
    id: ids.get(task.id) ?? task.id,
    needs: task.needs.map((need) => ids.get(need) ?? need),
  }));
}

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
  const options = places.map((place) => {
    let first: Candidate | undefined;
    return candidatesFor(place).map((candidate): Option => {
      if (first?.name !== candidate.name) first = candidate;
      return {
        candidate,
        own: ownPoints(candidate, place, aims, shares[place.slot]),
        // The oven is no less in demand than the cook.
        prepMin: place.isBatch ? (first.activeMin + first.minutes) / 2 : 0,
      };
    });
  });
  /** What the prep day may take: more than was asked for where no week is quicker. */
  let limitMin = aims.prepMinutes;
  const tasksOf = new Map(places.map((place) => [place, new Map<Candidate, PrepTask[]>()]));
  function tasksAt(place: Place, pick: Candidate): PrepTask[] {
    const known = tasksOf.get(place)?.get(pick) ?? tasksIn(place, pick);
    tasksOf.get(place)?.set(pick, known);
    return known;
  }
  const scheduled = new Map<string, number>();
  function prepTime(picks: readonly Candidate[]): number {
    const key = picks
      .map(({ name, activeMin, minutes }, at) => places[at]?.isBatch && `${name} ${activeMin} ${minutes}`)
      .join();
    const known =
      scheduled.get(key) ??
      prepWallMin(
        places.flatMap((place, at) => (place.isBatch && picks[at] ? tasksAt(place, picks[at]) : [])),
      );
    scheduled.set(key, known);
    return known;
  }
  const measure = (picks: Candidate[]): Choice => ({
    picks,
    costUsd: sumOf(picks, ({ costUsd }) => costUsd),
    prepMinutes: prepTime(picks),
  });
  const isAffordable = (costUsd: number) => costUsd <= aims.budgetUsd + 1e-6;
  const keeps = ({ costUsd, prepMinutes }: Choice) => isAffordable(costUsd) && prepMinutes <= limitMin;
  /** Whether the batches can be cooked in time; most often that can be told without laying out the day. */
  function isInTime(picks: readonly Candidate[]): boolean {
    const batches = picks.filter((_, at) => places[at]?.isBatch);
    if (sumOf(batches, ({ minutes }) => minutes) <= limitMin) return true;
    return sumOf(batches, ({ activeMin }) => activeMin) <= limitMin && prepTime(picks) <= limitMin;
  }

  /** Betters the picks until none can be bettered alone; `strictly` within the limits, which they keep. */
  function settle(from: readonly Candidate[], pressure: { cost: number; time: number }, strictly = false) {
    const picks = [...from];
    const variety = new Variety(places, aims);
    const days = new Days(places, shares, aims.targets ?? USUAL);
    for (const [at, pick] of picks.entries()) {
      const place = places[at];
      if (!place) continue;
      variety.add(place, pick);
      days.add(place, pick);
    }
    let spentUsd = sumOf(picks, ({ costUsd }) => costUsd);
    const cost = (pressure.cost * places.length) / aims.budgetUsd;
    const time = (pressure.time * places.length) / aims.prepMinutes;

    function better(at: number, place: Place, before: Candidate) {
      const dayPoints = days.pointsAt(place);
      const points = ({ candidate, own, prepMin }: Option) =>
        own + dayPoints(candidate.perServing) - cost * candidate.costUsd - time * prepMin;
      const othersUsd = spentUsd - before.costUsd;
      /** A dish that takes too long does so in its larger sizes too. */
      let late: string | undefined;
      function isAllowed({ candidate }: Option): boolean {
        if (!isAffordable(othersUsd + candidate.costUsd) || candidate.name === late) return false;
        if (!place.isBatch || isInTime(picks.with(at, candidate))) return true;
        late = candidate.name;
        return false;
      }
      let best = before;
      let most = Number.NEGATIVE_INFINITY;
      let dish: string | undefined;
      let varied = 0;
      for (const option of options[at] ?? []) {
        // The sizes of a dish follow one another, and bring the same variety.
        if (option.candidate.name !== dish) {
          dish = option.candidate.name;
          varied = variety.points(option.candidate, place);
        }
        const value = points(option) + varied;
        if (value > most && (!strictly || option.candidate === before || isAllowed(option)))
          [best, most] = [option.candidate, value];
      }
      return best;
    }

    for (let sweep = 0, isMoving = true; isMoving && sweep < SWEEPS; sweep++) {
      isMoving = false;
      for (const [at, place] of places.entries()) {
        const before = picks[at];
        if (!before) continue;
        variety.add(place, before, -1);
        days.add(place, before, -1);
        const best = better(at, place, before);
        variety.add(place, best);
        days.add(place, best);
        if (best === before) continue;
        picks[at] = best;
        spentUsd += best.costUsd - before.costUsd;
        isMoving = true;
      }
    }
    return picks;
  }

  /** Takes quicker dishes until the prep day is in time, or none shortens it or at least its own part in it. */
  function shortened(from: Choice, budgetUsd: number): Choice {
    const ownMinutes = ({ picks }: Choice) =>
      sumOf(picks.map(({ minutes }, at) => (places[at]?.isBatch ? minutes : 0)));
    let best = from;
    for (let isMoving = true; isMoving; ) {
      isMoving = false;
      for (const [at, choices] of options.entries()) {
        if (!places[at]?.isBatch) continue;
        const kcal = best.picks[at]?.perServing.kcal ?? 0;
        const isCooked = (name: string) =>
          best.picks.some((pick, other) => other !== at && pick.name === name);
        let dish: string | undefined;
        for (const { candidate } of choices) {
          // Of each dish the smallest size that is enough.
          if (candidate.name === dish || candidate.perServing.kcal < kcal * FULL) continue;
          if (isCooked(candidate.name)) continue;
          dish = candidate.name;
          if (candidate.minutes >= (best.picks[at]?.minutes ?? 0)) continue;
          const next = measure(best.picks.with(at, candidate));
          const saved = best.prepMinutes - next.prepMinutes || ownMinutes(best) - ownMinutes(next);
          if (saved <= 0 || next.costUsd > Math.max(budgetUsd, best.costUsd)) continue;
          best = next;
          isMoving = true;
          if (isInTime(best.picks)) return best;
        }
      }
    }
    return best;
  }

  /** No week is in time: this one is to be quick, but good and within the budget. */
  function giveUpTime() {
    limitMin = Number.POSITIVE_INFINITY;
    time = HASTE;
  }

  const first = options.flatMap(([option]) => option?.candidate ?? []);
  let choice = measure(settle(first, { cost: 0, time: 0 }));
  let [cost, time] = [0, 0];
  for (let round = 0; round < 3 * PRESSURES.length && !keeps(choice); round++) {
    // Where time and money can't both be kept to, the money is.
    if (round === 2 * PRESSURES.length) giveUpTime();
    choice = measure(settle(choice.picks, { cost: PRESSURES[cost] ?? 0, time: PRESSURES[time] ?? 0 }));
    const isLate = choice.prepMinutes > limitMin;
    if (isLate && time < HASTE) time += 1;
    else if (isLate) {
      choice = shortened(choice, aims.budgetUsd);
      if (choice.prepMinutes > limitMin) giveUpTime();
    } else if (cost < PRESSURES.length - 1) cost += 1;
    else break;
  }
  if (!keeps(choice)) return choice;
  // What the pressure left unspent buys better meals again.
  limitMin = Math.max(aims.prepMinutes, choice.prepMinutes);
  return measure(settle(choice.picks, { cost: 0, time: 0 }, true));
}
