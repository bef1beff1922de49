/*
 * Drives the food lookup through a faked search, from typing a name to the calls that its owner
 * gets. The steps share one rendered sheet, so the second search has to clear what the first left
 * in the field.
 */
import type { FuelFood } from '@brovik/shared';
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { SafeArea } from '../../../test/safe-area';
import { fuelApi } from '../fuel/fuel-api';
import { LookupFood } from './lookup-food';

const egg: FuelFood = {
  key: 'egg',
  source: 'usda',
  name: 'Egg',
  per100g: { kcal: 144, proteinG: 12, carbsG: 1, fatG: 10 },
  servings: [{ label: '1 large', grams: 50 }],
};

test('a food is picked as it is or with its amount, and one that nobody knows is added by hand', async () => {
  // Only the exact text "egg" finds something; any other leaves the list empty, which brings up
  // the button to add it by hand.
  vi.spyOn(fuelApi, 'search').mockImplementation(async (text) => ({ foods: text === 'egg' ? [egg] : [] }));
  vi.spyOn(fuelApi, 'menu').mockResolvedValue({ foods: [] });
  const [pick, byHand, close] = [vi.fn(), vi.fn(), vi.fn()];
  render(<LookupFood onPick={pick} onByHand={byHand} onClose={close} />, { wrapper: SafeArea });
  const user = userEvent.setup();
  const press = async (name: string | RegExp) => user.click(await screen.findByRole('button', { name }));
  const field = screen.getByLabelText('Food');

  // The field has the focus from the start.
  await user.keyboard('egg');
  await press('Add Egg');
  await press(/^Egg, 1 large/);
  await press('Half a serving more');
  await press('Add');
  // The plus gives one serving of 50 g. The panel starts at 1 too, and half a serving more makes
  // 1.5 × 50 = 75 g.
  expect(pick.mock.calls).toEqual([
    [egg, 50],
    [egg, 75],
  ]);
  await user.clear(field);
  await user.type(field, ' Aunt’s stew ');
  await press('Add “Aunt’s stew” yourself');
  expect(byHand).toHaveBeenCalledExactlyOnceWith('Aunt’s stew');
  expect(close).not.toHaveBeenCalled();
});
