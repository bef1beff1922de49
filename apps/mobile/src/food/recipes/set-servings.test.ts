import { localDay, weekStart } from '@brovik/shared';
import { expect, test } from 'vitest';

import { accountRoutes } from '../../../test/account';
import { fakeBackend } from '../../../test/fake-backend';
import { installApp } from '../../../test/fresh-app';

test('a recipe planned before the week was read joins what is planned', async () => {
  const address = `/v2/fuel/week/${weekStart(localDay())}`;
  const soup = { recipeId: 'soup', servings: 2 };
  const { requests } = fakeBackend({
    ...accountRoutes('ann'),
    [address]: { plan: { weekStart: weekStart(localDay()), items: [soup], cells: {} } },
    [`PUT ${address}`]: {},
  });
  const { useStore } = await installApp();
  await useStore.getState().bootstrap();
  await useStore.getState().phoneVerify('5550100', '123456');
  const { setServings } = await import('./set-servings');
  await setServings('chili', 3);
  expect(requests.find(({ method }) => method === 'PUT')?.body).toMatchObject({
    items: [soup, { recipeId: 'chili', servings: 3 }],
  });
});
