/*
 * Runs the search screen in a test router, with its recent foods put into the fuel store and a
 * faked backend. The tests cover what the screen says when nothing is found, how repeated presses
 * of a plus are counted, and whether a row tells that it is open. One calls the conversion from a
 * recent food to a meal directly, without a screen.
 */
import type { FuelMealLog } from '@brovik/shared';
import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { setToken } from '@/api/req';

import { fakeBackend } from '../../../test/fake-backend';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { useFuel } from '../fuel/fuel-store';
import { mealAgain, recentAsFood, type Weighable } from './food-to-log';
import { SearchScreen } from './search-screen';

const stew = { key: 'stew', name: 'Stew', kcal: 400, proteinG: 0, carbsG: 0, fatG: 0, usedAt: '', count: 1 };

/**
 * Waits until the recent food is on screen, so a test can press its row straight away.
 */
async function openSearch() {
  useFuel.setState({ recents: [stew] });
  renderRoutes(
    { './_layout.tsx': plainLayout, './fuel/search.tsx': { default: SearchScreen } },
    '/fuel/search',
  );
  await screen.findByText('Stew');
}

test('below an own food a search without others does not say that nothing was found', async () => {
  setToken('ana.b.c');
  fakeBackend({
    '/v2/fuel/search': { foods: [] },
    '/v2/fuel/search/menu': { foods: [] },
  });
  await openSearch();
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'stew' } });
  // "stew" matches the own food, so the empty search says "else"; "soup" below matches neither.
  await screen.findByText('Nothing else found');
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'soup' } });
  await screen.findByText('Nothing found');
  expect(screen.queryByText('Stew')).toBeNull();
});

test('a double press of the plus adds one serving, a later one another', async () => {
  setToken('ana.b.c');
  fakeBackend({});
  const log = vi.fn(async () => ({ slot: 'lunch', kcal: 400 }) as FuelMealLog);
  useFuel.setState({ log });
  await openSearch();
  const add = screen.getByRole('button', { name: 'Add Stew' });
  fireEvent.click(add);
  // The faked save is done by now, but `log` still holds the key during its pause, so the second
  // click is dropped.
  await new Promise((resolve) => setTimeout(resolve, 100));
  fireEvent.click(add);
  expect(log).toHaveBeenCalledTimes(1);
  // Clicks again on each try until the pause is over. Clicks before that are ignored, so the first
  // one that counts makes the second call.
  await vi.waitFor(() => {
    fireEvent.click(add);
    expect(log).toHaveBeenCalledTimes(2);
  });
});

test('one serving of a recent meal keeps its foods: it is sent without one that stands for them', () => {
  const again = (grams: number) => mealAgain(recentAsFood(stew) as Weighable, grams);
  expect(again(100)).toMatchObject({ kcal: 400, foodKey: 'stew', source: 'recent' });
  expect(again(100)).not.toHaveProperty('items');
  // The stew has no weight and stands at 100 g for one serving, so 150 g is 1.5 × 400 = 600 kcal.
  expect(again(150)).toMatchObject({ kcal: 600, items: [{ name: 'Stew', kcal: 600 }] });
});

test('a recent food says whether it is open', async () => {
  fakeBackend({});
  await openSearch();
  fireEvent.click(screen.getByRole('button', { name: /^Stew/, expanded: false }));
  // `getByRole` throws when there is no such button, which makes this line the check.
  screen.getByRole('button', { name: /^Stew/, expanded: true });
});
