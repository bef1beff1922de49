import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { setToken } from '@/api/req';

import { type FakeRequest, fakeBackend } from '../../../../test/fake-backend';
import { renderRoutes } from '../../../../test/routes';
import { useMealPlan } from '../../plan/plan-store';
import { draftDefaults } from '../../plan/weeks';
import { MealSetupScreen } from './meal-setup-screen';

test('an edit saves its own answer, also when newer settings were read after it was opened', async () => {
  const before = { ...draftDefaults(), store: 'aldi', zip: '10001' };
  const newer = { ...before, diets: ['nut_allergy'] };
  const { requests } = fakeBackend({
    '/v2/fuel/mealplan/prefs': { prefs: newer },
    'PUT /v2/fuel/mealplan/prefs': ({ body }: FakeRequest) => ({ prefs: body }),
  });
  setToken('ana.a.1');
  useMealPlan.setState({ prefs: before as never });
  useMealPlan.getState().startDraft();
  useMealPlan.setState({ prefs: newer as never });
  useMealPlan.getState().setDraft({ goals: [], zip: undefined });
  renderRoutes({ './meal-setup/[step].tsx': { default: MealSetupScreen } }, '/meal-setup/goals?edit=1');
  fireEvent.click(await screen.findByRole('button', { name: 'Save' }));
  await expect.poll(() => requests.at(-1)?.method).toBe('PUT');
  const { zip: _, ...rest } = newer;
  expect(requests.at(-1)?.body).toEqual({ ...rest, goals: [] });
});

test('a first setup that is loaded anew in its middle asks again for the store', async () => {
  useMealPlan.setState({ prefs: null, draft: {} });
  renderRoutes({ './meal-setup/[step].tsx': { default: MealSetupScreen } }, '/meal-setup/diet?n=9');
  await screen.findByRole('heading', { name: 'Where do you shop?' });
});
