/*
 * Keeps the ticks of each week in memory and on the device, tied to the build of the plan they
 * were made for. The hook loads them once per build and writes every change to both places.
 * saveSteps moves ticks along with edited steps and puts them back if the save fails. Work that
 * waits checks afterwards that the session is still the same, so one user's ticks don't land with
 * another.
 */
import { type DayDate, type MealPlan, toggled } from '@brovik/shared';
import { useEffect, useMemo } from 'react';

import { createFor, sameSession, storedFor } from '@/store';

import { useMealPlan } from '../plan/plan-store';
import { type DraftStep, movedPlaces, stepsOf } from './steps-draft';
import { freshKey, type PrepTicks, stepOf, ticksNow, withWords } from './ticked-steps';

const kept = (week: DayDate) => storedFor<PrepTicks>('account', `brovik.mealprep.prepTicks.${week}`);
const useTicks = createFor<{ weeks: Readonly<Record<DayDate, PrepTicks | undefined>> }>('account', () => ({
  weeks: {},
}));

/**
 * Memory only. After a load there is nothing new to write.
 */
const hold = (week: DayDate, ticks: PrepTicks) =>
  useTicks.setState(({ weeks }) => ({ weeks: { ...weeks, [week]: ticks } }));

function keep(week: DayDate, ticks: PrepTicks) {
  // Memory comes first, so the screen shows the tick without waiting for the write.
  hold(week, ticks);
  void kept(week).write(ticks);
}

type Built = Pick<MealPlan, 'weekStart' | 'createdAt'>;

/**
 * Ticks of another build of the same week count as none.
 */
const heldOf = ({ weekStart, createdAt }: Built, weeks = useTicks.getState().weeks) =>
  weeks[weekStart]?.builtAt === createdAt ? weeks[weekStart] : undefined;

async function load(plan: Built): Promise<PrepTicks> {
  const still = sameSession();
  const { weekStart, createdAt: builtAt } = plan;
  const stored = heldOf(plan) ?? (await kept(weekStart).read());
  // Looked up again, because ticks may have come into memory during the read, and those are newer
  // than the stored ones. Stored ticks of another build are dropped for an empty set.
  const ticks = heldOf(plan) ?? {
    builtAt,
    done: [],
    fresh: [],
    ...(stored?.builtAt === builtAt && stored),
  };
  if (still()) hold(weekStart, ticks);
  return ticks;
}

/** The ticks of a plan's steps, which stay on this device. */
export function usePrepTicks(plan: MealPlan) {
  const held = useTicks(({ weeks }) => heldOf(plan, weeks));
  const ticks = useMemo(() => held && ticksNow(held, plan), [held, plan]);
  const { weekStart, createdAt } = plan;
  useEffect(() => void load({ weekStart, createdAt }), [weekStart, createdAt]);
  // Does nothing until the ticks are loaded, so an early press can't overwrite the stored ones
  // with an almost empty list.
  const change = (next: Partial<PrepTicks>) =>
    ticks && keep(weekStart, withWords({ ...ticks, ...next }, plan));
  return {
    done: ticks?.done ?? [],
    toggle: (place: number) => change({ done: toggled(ticks?.done ?? [], place) }),
    isFreshDone: (mealId: string, place: number) => ticks?.fresh.includes(freshKey(mealId, place)) ?? false,
    toggleFresh: (mealId: string, place: number) =>
      change({ fresh: toggled(ticks?.fresh ?? [], freshKey(mealId, place)) }),
  };
}

function moved({ builtAt, done, fresh }: PrepTicks, draft: readonly DraftStep[], mealId?: string): PrepTicks {
  // Without a meal id the draft is of the prep day, and the ticks of single meals stay as they
  // are.
  if (mealId === undefined) return { builtAt, done: movedPlaces(done, draft), fresh };
  const isOfMeal = (key: string) => stepOf(key).mealId === mealId;
  const places = fresh.filter(isOfMeal).map((key) => stepOf(key).place);
  const after = movedPlaces(places, draft).map((place) => freshKey(mealId, place));
  // Only the keys of this meal are replaced; those of other meals pass through.
  return { builtAt, done, fresh: [...fresh.filter((key) => !isOfMeal(key)), ...after] };
}

/** Saves the edited steps of a meal, or else of the prep day. Their ticks go with them. */
export async function saveSteps(plan: MealPlan, draft: readonly DraftStep[], mealId?: string) {
  const still = sameSession();
  const { weekStart } = plan;
  const before = ticksNow(await load(plan), plan);
  const after = moved(before, draft, mealId);
  if (still()) keep(weekStart, after);
  try {
    await useMealPlan.getState().editSteps(weekStart, { mealId, steps: stepsOf(draft) });
    // The words are taken from the plan in the store after the edit, as the one passed in still
    // has the old steps.
    if (still()) keep(weekStart, withWords(after, useMealPlan.getState().plans[weekStart] ?? plan));
  } catch (error) {
    if (still()) keep(weekStart, before);
    throw error;
  }
}
