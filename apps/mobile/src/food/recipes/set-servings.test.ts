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
  await setServings('chili', 3);
  expect(requests.find(({ method }) => method === 'PUT')?.body).toMatchObject({
    items: [soup, { recipeId: 'chili', servings: 3 }],
  });
});
