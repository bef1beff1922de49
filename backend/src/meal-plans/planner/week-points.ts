import { type MealGoalId, type MealMacros, type MealSlot, sumOf } from '@brovik/shared';
import { type Candidate, lowCarbsG } from './candidates';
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

/** What each thing is worth, in points. */
const POINTS = {
  /** For energy and protein that are off by all of the target: of a meal's part of the day, and of the day itself. */
  energy: -20,
  protein: -8,
  dayEnergy: -70,
  dayProtein: -70,
  /** For a day's protein beyond what is plenty. */
  dayExcess: -60,
  /** For what of that is beyond the little that nobody notices. */
  farOff: -350,
  /** For energy that is lacking beyond what a snack makes up for: a small budget feeds everybody first. */
  hunger: -350,
  /** For protein beyond what anybody needs of it. */
  excess: -5,
  /** For carbohydrates and fat together. */
  balance: -10,
  /** For a plate without bread, rice, pasta or potatoes, where nobody asked for that. */
  bare: -14,
  /** For a meal that is no meal, or two: for what its energy is off beyond a quarter. */
  uneven: -150,
  /** For a portion beyond the largest that looks like one. */
  large: -15,
  /** For each gram beyond what fits on a plate. */
  heavy: -0.05,
  /** For each gram of fiber in a serving beyond what sits well. */
  fibrous: -0.4,
  goal: 6,
  /** For what is rich in carbohydrates where few are wanted. */
  rich: -100,
  /** For each other place with the same dish, the same meat or fish, the same starch, or the same kind of dish. */
  sameDish: -40,
  /** For the same dish on the same day, whatever the meal, and on the one before or after. */
  nextDay: -60,
  /** For cooking the same dish twice on one day. */
  sameBatch: -10_000,
  sameProtein: -8,
  sameStarch: -4,
  sameKind: -3,
  /** For each gram of one food beyond what anybody buys of it for themselves in a week. */
  tooMuch: -0.2,
  /** For a dollar of what is left of a pack that nothing else of the week uses. */
  leftOver: -2,
};

/** Who has less for a meal feels each dollar more: the store is paid for what is left, too. */
const AMPLE_USD = 10;

/** By so much a day may miss its targets. */
const NEAR = 0.07;
/** By so much it may miss its energy before anybody goes hungry. */
const SNACK = 0.2;
/** So much of a meal's part of the protein is plenty. */
const PLENTY = 1.25;
const UNEVEN = 0.25;
/** So much of a meal's part of the carbohydrates comes with a starch. */
const STARCHY = 0.5;
/** Minutes that a meal of the day may take before it is a bother, and the points for each one more: nobody has any before work. */
const SOON: Partial<Record<MealSlot, { minutes: number; each: number }>> = {
  breakfast: { minutes: 8, each: -3 },
  lunch: { minutes: 20, each: -0.8 },
  snack: { minutes: 5, each: -0.8 },
};
/** Of the recipe's own portion. */
const LARGE = 1.4;
const PLATE_G = 800;
const FIBER_G = 20;
/** A dozen eggs, or a pound and a third of chicken: of portions as large as the recipes'. */
const MUCH_G = 600;
export const USUAL: MealMacros = { kcal: 2200, proteinG: 110, carbsG: 250, fatG: 75 };

/** By how much of the target a serving is off, at most by all of it. */
const off = (amount: number, target: number) => Math.min(1, Math.abs(amount / Math.max(1, target) - 1));

export function ownPoints(candidate: Candidate, place: Place, aims: Aims, share: number): number {
  const { targets = USUAL, goals, liking } = aims;
  const { kcal, proteinG, carbsG, fatG } = candidate.perServing;
  const lack = Math.max(0, 1 - proteinG / (targets.proteinG * share));
  const excess = Math.max(0, proteinG / (targets.proteinG * share) - PLENTY);
  const soon = SOON[place.slot];
  const wantsCarbs = !goals.includes('low_carb');
  const carbs = carbsG / (targets.carbsG * share);
  const lowG = lowCarbsG(kcal);
  // Who wants few carbohydrates has fat in their place.
  const unbalanced = wantsCarbs
    ? off(carbsG, targets.carbsG * share) + off(fatG, targets.fatG * share)
    : off(Math.max(carbsG, lowG), lowG);
  const energyOff = Math.abs(kcal / (targets.kcal * share) - 1);
  return (
    POINTS.energy * energyOff +
    POINTS.uneven * Math.max(0, energyOff - UNEVEN) +
    POINTS.protein * lack * (goals.includes('high_protein') ? 2 : 1) +
    POINTS.excess * excess +
    POINTS.large * Math.max(0, candidate.portion - LARGE) +
    POINTS.fibrous * Math.max(0, carbsG - candidate.netCarbsG - FIBER_G) +
    POINTS.heavy * Math.max(0, candidate.grams - PLATE_G) +
    POINTS.bare * (wantsCarbs ? Math.max(0, 1 - carbs / STARCHY) : 0) +
    POINTS.balance * unbalanced +
    (soon && !place.isBatch ? soon.each * Math.max(0, candidate.minutes - soon.minutes) : 0) +
    POINTS.goal * goals.filter((goal) => candidate.goals.includes(goal)).length +
    (candidate.suits ? 0 : POINTS.rich) +
    (liking?.(candidate, place) ?? 0)
  );
}

/** How much it matters that something comes again: nobody wants seven breakfasts a week, nor to shop for them. */
const SAME_AGAIN: Record<MealSlot, number> = { breakfast: 0.1, lunch: 0.4, dinner: 1, snack: 0.1 };

/** How often each dish, main food and pack stands in the week. */
export class Variety {
  readonly #leftOver: number;
  readonly #counts = new Map<string, number>();
  /** How often each dish is cooked for a meal of its own, by day. */
  readonly #cooked = new Map<string, number>();
  readonly #packs = new Map<string, number>();
  readonly #grams = new Map<string, number>();

  constructor(places: readonly Place[], { budgetUsd }: Pick<Aims, 'budgetUsd'>) {
    const mealUsd = budgetUsd / sumOf(places, ({ days }) => days.length);
    this.#leftOver = POINTS.leftOver * Math.max(1, AMPLE_USD / mealUsd);
  }

  add({ days, isBatch }: Place, { name, mains, packs, eaten }: Candidate, by = 1) {
    const meal = `${name} ${days[0]}`;
    if (!isBatch) this.#cooked.set(meal, (this.#cooked.get(meal) ?? 0) + by);
    for (const key of [name, ...mains]) this.#counts.set(key, (this.#counts.get(key) ?? 0) + by);
    for (const [food] of packs) this.#packs.set(food, (this.#packs.get(food) ?? 0) + by);
    for (const [food, grams] of eaten)
      this.#grams.set(food, (this.#grams.get(food) ?? 0) + by * grams * days.length);
  }

  points(
    { name, mains: [protein = '', starch = '', kind = ''], packs, eaten }: Candidate,
    { isBatch, days, slot }: Place,
  ): number {
    const counts = this.#counts;
    const [day = 0] = days;
    const cookedOn = (other: number) => this.#cooked.get(`${name} ${other % 7}`) ?? 0;
    let leftUsd = 0;
    for (const [food, usd] of packs) if (!this.#packs.get(food)) leftUsd += usd;
    let overG = 0;
    for (const [food, grams] of eaten) {
      const others = this.#grams.get(food) ?? 0;
      overG += Math.max(0, others + grams * days.length - MUCH_G) - Math.max(0, others - MUCH_G);
    }
    return (
      this.#leftOver * leftUsd +
      POINTS.tooMuch * overG +
      (isBatch ? POINTS.sameBatch * (counts.get(name) ?? 0) : POINTS.nextDay * cookedOn(day)) +
      // A batch is eaten for days.
      (isBatch ? 3 : SAME_AGAIN[slot]) *
        (POINTS.sameDish * (counts.get(name) ?? 0) +
          (isBatch ? 0 : POINTS.nextDay * (cookedOn(day + 1) + cookedOn(day + 6))) +
          POINTS.sameProtein * (counts.get(protein) ?? 0) +
          POINTS.sameStarch * (counts.get(starch) ?? 0) +
          POINTS.sameKind * (counts.get(kind) ?? 0))
    );
  }
}

/** What is eaten on each day, against its targets. */
export class Days {
  readonly #eaten = Array.from({ length: 7 }, () => ({ kcal: 0, proteinG: 0, share: 0 }));
  readonly #targets: MealMacros;

  constructor(places: readonly Place[], shares: Record<MealSlot, number>, targets: MealMacros) {
    this.#targets = targets;
    for (const { days, slot } of places) for (const day of this.#of(days)) day.share += shares[slot];
  }

  #of(days: readonly number[]) {
    return days.flatMap((day) => this.#eaten[day] ?? []);
  }

  add({ days }: Place, { perServing }: Candidate, by = 1) {
    for (const day of this.#of(days)) {
      day.kcal += by * perServing.kcal;
      day.proteinG += by * perServing.proteinG;
    }
  }

  /** Weighs up servings that come to what the place's days have already. */
  pointsAt({ days }: Place): (serving: MealMacros) => number {
    const others = this.#of(days).map(({ kcal, proteinG, share }) => ({
      kcal,
      proteinG,
      wantedKcal: this.#targets.kcal * share,
      wantedG: this.#targets.proteinG * share,
    }));
    return (serving) => {
      let points = 0;
      for (const { kcal, proteinG, wantedKcal, wantedG } of others) {
        const energyOver = (kcal + serving.kcal) / wantedKcal - 1;
        const energyOff = Math.abs(energyOver);
        const protein = (proteinG + serving.proteinG) / wantedG;
        const proteinLack = Math.max(0, 1 - protein);
        points += POINTS.dayEnergy * energyOff + POINTS.dayProtein * proteinLack;
        points += POINTS.dayExcess * Math.max(0, protein - PLENTY);
        points += POINTS.farOff * (Math.max(0, energyOff - NEAR) + Math.max(0, proteinLack - NEAR));
        points += POINTS.hunger * Math.max(0, -energyOver - SNACK);
      }
      return points / others.length;
    };
  }
}
