/*
 * Checks that the day card mentions the Sunday prep only when the pantry store holds that week as
 * counted. The case sets the clock, fills the store and then renders, because the card reads both
 * while rendering.
 */
import { render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { dishOf, planOf } from '../../../test/meal-plan';
import { usePantry } from '../plan/pantry-store';
import { DayPlanCard } from './day-plan-card';

/**
 * A Sunday, so prep day 6 opens the week and day 0 is Monday, 2 November.
 */
const week = '2026-11-01';
const plan = planOf({
  weekStart: week,
  style: 'prep',
  prep: { day: 6, minutes: 60, steps: [] },
  meals: [dishOf({ slot: 'lunch', days: [0, 1] }), dishOf({ id: 'b', slot: 'dinner', name: 'Tacos' })],
});

afterEach(() => vi.useRealTimers());

test.each([
  { counted: true, says: true },
  { counted: false, says: false },
])('a day tells of its prep only where somebody prepped: $counted', ({ counted, says }) => {
  // Monday morning puts the prep date in the past. Only `Date` is faked, so real timers keep
  // running.
  vi.useFakeTimers({ now: new Date('2026-11-02T08:00'), toFake: ['Date'] });
  usePantry.setState({
    weeks: { [week]: { weekStart: week, stock: {}, packs: {}, counted, undoable: counted } },
  });
  render(<DayPlanCard week={week} plan={plan} day={0} onMeal={() => {}} onMore={() => {}} />);
  expect(screen.queryByText(/from Sunday's prep/) !== null).toBe(says);
});
