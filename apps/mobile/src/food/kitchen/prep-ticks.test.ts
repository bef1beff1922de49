/*
 * Runs the hook and saveSteps against the real stores and a fake backend, to check that ticks
 * follow their steps through edits, swaps and a change of user. Each test builds its plan with its
 * own createdAt. Ticks belong to one build, so those left by one test don't show up in the next.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { setToken } from '@/api/session';
import { useStore } from '@/store';

import { fakeBackend, refuse } from '../../../test/fake-backend';
import { planOf as anyPlan, dishOf } from '../../../test/meal-plan';
import { useMealPlan } from '../plan/plan-store';
import { saveSteps, usePrepTicks } from './prep-ticks';
import { draftOf } from './steps-draft';

const WEEK = '2026-03-01';
const steps = ['Chop', 'Roast', 'Boil', 'Mix', 'Pack'].map((text) => ({ text }));
const toast = dishOf({ name: 'Toast', steps: [{ text: 'Slice bread' }, { text: 'Toast it' }] });
/**
 * The same createdAt with other steps stands for an edited week, and another createdAt for a week
 * built anew.
 */
const planOf = (createdAt: string, kept = steps) =>
  anyPlan({
    weekStart: WEEK,
    style: 'prep',
    meals: [toast],
    prep: { day: 6, minutes: 90, steps: kept },
    createdAt,
  });

const show = async (plan: ReturnType<typeof planOf>) => {
  useMealPlan.setState({ plans: { [WEEK]: plan } });
  // Reads the plan from the store, so that a saved or swapped plan reaches the hook without
  // rendering it by hand.
  const { result } = renderHook(() => usePrepTicks(useMealPlan(({ plans }) => plans[WEEK]) ?? plan));
  // Lets the stored ticks finish loading; until then a toggle does nothing.
  await act(async () => {});
  return result;
};

beforeEach(() => {
  setToken('ana');
  useStore.setState({ ready: true, userId: 'ana' });
});

test('ticks go with their steps when some are taken out, and come back when the backend refuses', async () => {
  const plan = planOf('one');
  const ticks = await show(plan);
  // Every toggle needs an act of its own. It builds on the ticks of the last render, so in a
  // shared act each would start from the same list and the last would win.
  for (const place of steps.keys()) act(() => ticks.current.toggle(place));
  act(() => ticks.current.toggle(2));
  expect(ticks.current.done).toEqual([0, 1, 3, 4]);

  // Taking out the first step moves each later one up by one place.
  const without = draftOf(steps).slice(1);
  const backend = fakeBackend({
    [`GET /v2/fuel/mealplan/week/${WEEK}`]: { plan },
    [`PUT /v2/fuel/mealplan/week/${WEEK}/steps`]: refuse(500),
  });
  await act(() => expect(saveSteps(plan, without)).rejects.toThrow());
  // The refused save has put the old ticks back at their old places.
  expect(ticks.current.done).toEqual([0, 1, 3, 4]);

  backend.routes[`PUT /v2/fuel/mealplan/week/${WEEK}/steps`] = { plan: planOf('one', steps.slice(1)) };
  await act(() => saveSteps(plan, without));
  // The tick of place 0 went with its step, and 1, 3 and 4 became 0, 2 and 3.
  expect(ticks.current.done).toEqual([0, 2, 3]);
});

test('a swapped dish takes its ticks with it, and a changed amount none', async () => {
  const cook = (...texts: string[]) =>
    planOf(
      'three',
      texts.map((text) => ({ text })),
    );
  const ticks = await show(cook('Soup: Chop 2 carrots', 'Stew: Brown 1 lb beef', 'Soup: Boil 3 cups broth'));
  for (const place of [0, 1]) act(() => ticks.current.toggle(place));
  // Both soup steps are gone, and the stew moves from place 1 to 2 with another amount of beef.
  const swapped = cook('Curry: Toast 1 tbsp cumin', 'Curry: Fry 2 onions', 'Stew: Brown 2½ lb beef');
  act(() => useMealPlan.setState({ plans: { [WEEK]: swapped } }));
  // Place 0 was ticked for the soup, and the curry step now there doesn't inherit it.
  expect(ticks.current.done).toEqual([2]);
});

test('ticks stay on the device for the built week alone, and for its user', async () => {
  const ticks = await show(planOf('two'));
  expect(ticks.current.done).toEqual([]);
  act(() => ticks.current.toggleFresh('a', 1));
  expect(ticks.current.isFreshDone('a', 1)).toBe(true);
  act(() => useStore.setState({ userId: 'ben' }));
  // A new hook for the same build finds nothing for ben, while ana's tick is still there when she
  // is back.
  expect((await show(planOf('two'))).current.isFreshDone('a', 1)).toBe(false);
  act(() => useStore.setState({ userId: 'ana' }));
  expect((await show(planOf('two'))).current.isFreshDone('a', 1)).toBe(true);
});
