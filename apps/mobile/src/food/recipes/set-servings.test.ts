/*
 * Follows a change of servings through the fuel store to a fake backend, and checks the week that
 * is sent and the ticks on its grocery list. Each test sets up its routes, signs in, and only then
 * imports the modules that use the store.
 */
import { localDay, weekStart } from '@brovik/shared';
import { expect, test } from 'vitest';

import { accountRoutes } from '../../../test/account';
import { fakeBackend } from '../../../test/fake-backend';
import { signedInApp } from '../../../test/fresh-app';

test('a recipe planned before the week was read joins what is planned', async () => {
  const address = `/v2/fuel/week/${weekStart(localDay())}`;
  const soup = { recipeId: 'soup', servings: 2 };
  const { requests } = fakeBackend({
    ...accountRoutes('ann'),
    [address]: { plan: { weekStart: weekStart(localDay()), items: [soup], cells: {} } },
    [`PUT ${address}`]: {},
  });
  await signedInApp();
  const { setServings } = await import('./set-servings');
  // The test loads no week itself: setServings has to read it first, or the soup would be missing
  // from the whole week it sends.
  await setServings('chili', 3);
  expect(requests.find(({ method }) => method === 'PUT')?.body).toMatchObject({
    items: [soup, { recipeId: 'chili', servings: 3 }],
  });
});

test('more servings ask for what was not bought yet, unless they cannot be saved', async () => {
  const week = weekStart(localDay());
  const beans = { name: 'Beans', amount: 2, unit: 'can', aisle: 'pantry' };
  const backend = fakeBackend({
    ...accountRoutes('ann'),
    '/v2/fuel/preps': { preps: [{ id: 'chili', servings: 2, ingredients: [beans] }] },
    [`/v2/fuel/week/${week}`]: {
      plan: { weekStart: week, items: [{ recipeId: 'chili', servings: 2 }], cells: {} },
    },
    [`/v2/fuel/grocery/${week}`]: { grocery: { weekStart: week, checked: ['pantry:beans:can'] } },
    [`PUT /v2/fuel/week/${week}`]: {},
  });
  await signedInApp();
  const { useFuel } = await import('../fuel/fuel-store');
  const { setServings } = await import('./set-servings');
  const { refreshPreps, loadWeek, loadGrocery } = useFuel.getState();
  await Promise.all([refreshPreps(), loadWeek(), loadGrocery()]);
  const checked = () => useFuel.getState().grocery?.checked;
  await setServings('chili', 3);
  // Two cans were ticked and three are needed, so the tick lives on as a record of the two; back
  // at two servings the plain key returns.
  expect(checked()).toEqual(['2 × pantry:beans:can']);
  await setServings('chili', 2);
  expect(checked()).toEqual(['pantry:beans:can']);
  // Without its route the save fails after the ticks were already moved to three servings, so they
  // have to be moved back.
  delete backend.routes[`PUT /v2/fuel/week/${week}`];
  await expect(setServings('chili', 3)).rejects.toThrow();
  expect(checked()).toEqual(['pantry:beans:can']);
});
