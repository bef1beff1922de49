import { MealPlanSchema } from '@brovik/shared';
import { render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { usePantry } from '../plan/pantry-store';
import { DayPlanCard } from './day-plan-card';

const week = '2026-11-01';
const dish = {
  emoji: '',
  blurb: '',
  tags: [],
  minutes: 20,
  serves: 1,
  costUsd: 4,
  ingredients: [],
  steps: [],
};
const perServing = { kcal: 500, proteinG: 20, carbsG: 80, fatG: 10 };
const plan = MealPlanSchema.parse({
  weekStart: week,
  store: 'aldi',
  style: 'prep',
  budgetUsd: 90,
  people: 1,
  totalUsd: 8,
  createdAt: '',
  prep: { day: 6, minutes: 60, steps: [] },
  meals: [
    { ...dish, id: 'a', day: 0, slot: 'lunch', days: [0, 1], name: 'Chili', perServing },
    { ...dish, id: 'b', day: 0, slot: 'dinner', name: 'Tacos', perServing },
  ],
});

afterEach(() => vi.useRealTimers());

test.each([
  { counted: true, says: true },
  { counted: false, says: false },
])('a day tells of its prep only where somebody prepped: $counted', ({ counted, says }) => {
  vi.useFakeTimers({ now: new Date('2026-11-02T08:00'), toFake: ['Date'] });
  usePantry.setState({
    weeks: { [week]: { weekStart: week, stock: {}, packs: {}, counted, undoable: counted } },
  });
  render(<DayPlanCard week={week} plan={plan} day={0} onMeal={() => {}} onMore={() => {}} />);
  expect(screen.queryByText(/from Sunday's prep/) !== null).toBe(says);
});
