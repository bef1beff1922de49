import type { DayDate, MealPlan } from '@brovik/shared';
import { useEffect } from 'react';

import { createFor, sameSession, storedFor } from '@/store';

import { useMealPlan } from '../plan/plan-store';
import { type DraftStep, movedPlaces, stepsOf } from './steps-draft';

/** What has been cooked of a week, by the places of its steps. */
interface PrepTicks {
  /** The plan that they are of: a week built anew begins without ticks. */
  builtAt: string;
  /** Of the prep day. */
  done: number[];
  /** Of the meals cooked on their own day: the meal's id, ":" and the place. */
  fresh: string[];
}

const kept = (week: DayDate) => storedFor<PrepTicks>('account', `brovik.mealprep.prepTicks.${week}`);
const useTicks = createFor<{ weeks: Readonly<Record<DayDate, PrepTicks | undefined>> }>('account', () => ({
  weeks: {},
}));

const hold = (week: DayDate, ticks: PrepTicks) =>
  useTicks.setState(({ weeks }) => ({ weeks: { ...weeks, [week]: ticks } }));

function keep(week: DayDate, ticks: PrepTicks) {
  hold(week, ticks);
  void kept(week).write(ticks);
}

type Built = Pick<MealPlan, 'weekStart' | 'createdAt'>;

const heldOf = ({ weekStart, createdAt }: Built, weeks = useTicks.getState().weeks) =>
  weeks[weekStart]?.builtAt === createdAt ? weeks[weekStart] : undefined;

async function load(plan: Built): Promise<PrepTicks> {
  const still = sameSession();
  const { weekStart, createdAt: builtAt } = plan;
  const stored = heldOf(plan) ?? (await kept(weekStart).read());
  const ticks = heldOf(plan) ?? {
    builtAt,
    done: [],
    fresh: [],
    ...(stored?.builtAt === builtAt && stored),
  };
  if (still()) hold(weekStart, ticks);
  return ticks;
}

const toggled = <Item>(list: readonly Item[], item: Item): Item[] =>
  list.includes(item) ? list.filter((one) => one !== item) : [...list, item];

const freshKey = (mealId: string, place: number) => `${mealId}:${place}`;

/** The ticks of a plan's steps, which stay on this device. */
export function usePrepTicks(plan: MealPlan) {
  const ticks = useTicks(({ weeks }) => heldOf(plan, weeks));
  const { weekStart, createdAt } = plan;
  useEffect(() => void load({ weekStart, createdAt }), [weekStart, createdAt]);
  const steps = plan.prep?.steps.length ?? 0;
  const change = (next: Partial<PrepTicks>) => ticks && keep(weekStart, { ...ticks, ...next });
  return {
    /** Never of a step that is no longer there. */
    done: ticks?.done.filter((place) => place < steps) ?? [],
    toggle: (place: number) => change({ done: toggled(ticks?.done ?? [], place) }),
    isFreshDone: (mealId: string, place: number) => ticks?.fresh.includes(freshKey(mealId, place)) ?? false,
    toggleFresh: (mealId: string, place: number) =>
      change({ fresh: toggled(ticks?.fresh ?? [], freshKey(mealId, place)) }),
  };
}

function moved(ticks: PrepTicks, draft: readonly DraftStep[], mealId?: string): PrepTicks {
  if (mealId === undefined) return { ...ticks, done: movedPlaces(ticks.done, draft) };
  const isOfMeal = (key: string) => key.startsWith(`${mealId}:`);
  const places = ticks.fresh.filter(isOfMeal).map((key) => Number(key.slice(mealId.length + 1)));
  return {
    ...ticks,
    fresh: [
      ...ticks.fresh.filter((key) => !isOfMeal(key)),
      ...movedPlaces(places, draft).map((place) => freshKey(mealId, place)),
    ],
  };
}

/** Saves the edited steps of a meal, or else of the prep day. Their ticks go with them. */
export async function saveSteps(plan: MealPlan, draft: readonly DraftStep[], mealId?: string) {
  const still = sameSession();
  const { weekStart } = plan;
  const before = await load(plan);
  if (still()) keep(weekStart, moved(before, draft, mealId));
  try {
    await useMealPlan.getState().editSteps(weekStart, { mealId, steps: stepsOf(draft) });
  } catch (error) {
    if (still()) keep(weekStart, before);
    throw error;
  }
}
