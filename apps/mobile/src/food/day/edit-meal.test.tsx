/*
 * Checks that the meal editor names the group of buttons of each food, and that a press changes
 * that food alone.
 */
import { screen, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';

import { renderRoutes } from '../../../test/routes';
import { EditMeal } from './edit-meal';

test('each food’s buttons say which food they change', async () => {
  const macros = { proteinG: 0, carbsG: 0, fatG: 0 };
  const items = [
    { name: 'Rice', kcal: 200, ...macros },
    { name: 'Egg', kcal: 70, ...macros },
  ];
  const log = { id: 'lunch', userId: 'mia', date: '2026-05-04', createdAt: '2026-05-04T12:00:00Z' };
  const meal = { ...log, ...macros, name: 'Lunch', kcal: 270, items };
  renderRoutes({ './edit.tsx': { default: () => <EditMeal meal={meal} onDone={() => {}} /> } }, '/edit');
  // Both foods have a button with this name, so the search is limited to Egg's group.
  const egg = within(await screen.findByRole('group', { name: 'Egg' }));
  await userEvent.click(egg.getByRole('button', { name: 'Half a serving more' }));
  // Egg goes to 1.5 × 70 = 105, and Rice adds 200. The same press on Rice would have given 370.
  expect(screen.getByLabelText<HTMLInputElement>('kcal').value).toBe('305');
});
