/*
 * Renders the setup screen at its step route and checks what an edit sends, where a setup that
 * lost its answers goes, and what assistive technology is told. The tests reach the screen through
 * the shared plan store: they put settings and a draft there first, then render, because the
 * screen reads both from it on its first pass. Saving is judged by the last request that the fake
 * backend saw.
 */
import { fireEvent, screen, within } from '@testing-library/react';
import { expect, test } from 'vitest';

import { setToken } from '@/api/req';

import { type FakeRequest, fakeBackend } from '../../../../test/fake-backend';
import { renderRoutes } from '../../../../test/routes';
import { useMealPlan } from '../../plan/plan-store';
import { draftDefaults } from '../../plan/weeks';
import { MealSetupScreen } from './meal-setup-screen';

test('an edit saves its own answer, also when newer settings were read after it was opened', async () => {
  const before = { ...draftDefaults(), store: 'aldi', zip: '10001' };
  // Differs from the older settings in the diets alone, so the body of the PUT shows which of the
  // two it was built on.
  const newer = { ...before, diets: ['nut_allergy'] };
  const { requests } = fakeBackend({
    '/v2/fuel/mealplan/prefs': { prefs: newer },
    'PUT /v2/fuel/mealplan/prefs': ({ body }: FakeRequest) => ({ prefs: body }),
  });
  setToken('ana.a.1');
  useMealPlan.setState({ prefs: before as never });
  // The draft has to begin while the older settings are in place; the newer ones are put there
  // only afterwards, as if read late.
  useMealPlan.getState().startDraft();
  useMealPlan.setState({ prefs: newer as never });
  useMealPlan.getState().setDraft({ goals: [], zip: undefined });
  renderRoutes({ './meal-setup/[step].tsx': { default: MealSetupScreen } }, '/meal-setup/goals?edit=1');
  fireEvent.click(await screen.findByRole('button', { name: 'Save' }));
  await expect.poll(() => requests.at(-1)?.method).toBe('PUT');
  // The cleared zip must be gone, while the diets stay although the draft was begun without them.
  const { zip: _, ...rest } = newer;
  expect(requests.at(-1)?.body).toEqual({ ...rest, goals: [] });
});

test('a first setup that is loaded anew in its middle asks again for the store', async () => {
  // Null counts as settings that were read and are empty; undefined would make the screen load
  // them first.
  useMealPlan.setState({ prefs: null, draft: {} });
  renderRoutes({ './meal-setup/[step].tsx': { default: MealSetupScreen } }, '/meal-setup/diet?n=9');
  await screen.findByRole('heading', { name: 'Where do you shop?' });
});

const setup = (step: string) =>
  renderRoutes({ './meal-setup/[step].tsx': { default: MealSetupScreen } }, `/meal-setup/${step}?edit=1`);
/**
 * Reads the live regions afresh on each call, so it tells what is there now and not what was
 * announced earlier.
 */
const heard = () => [...document.querySelectorAll('[aria-live]')].map(({ textContent }) => textContent);

test.each([
  ['meals', ['Breakfast', 'Lunch', 'Dinner'], ['tab', /^Prep/]],
  ['frozen', ['Vegetables', 'Fruit'], ['button', /^Fresh only/]],
] as const)('the same choice for each of the %s names what it is for', async (step, names, [role, name]) => {
  useMealPlan.setState({ draft: draftDefaults() });
  setup(step);
  await screen.findByRole('button', { name: 'Save' });
  // The lookup is itself the check: getByRole throws when a group has no such control or more than
  // one.
  for (const group of names) within(screen.getByRole('group', { name: group })).getByRole(role, { name });
});

test('a screen reader hears how many meals one press leaves, and which food was typed', async () => {
  useMealPlan.setState({ draft: draftDefaults() });
  const { unmount } = setup('meals');
  fireEvent.click(await screen.findByRole('button', { name: 'Every day' }));
  // Three meals on each of seven days: 3 × 7 = 21.
  expect(heard()).toContain('21 meals a week');
  // Takes the first screen's live regions away, so they can't answer for the second.
  unmount();
  setup('dislikes');
  const field = await screen.findByRole('textbox');
  fireEvent.change(field, { target: { value: 'beets' } });
  fireEvent.keyDown(field, { key: 'Enter' });
  expect(heard()).toContain('Beets');
});
