import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { setToken } from '@/api/req';

import { fakeBackend } from '../../../test/fake-backend';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { useFuel } from '../fuel/fuel-store';
import { SearchScreen } from './search-screen';

test('below an own food a search without others does not say that nothing was found', async () => {
  setToken('ana.b.c');
  const stew = {
    key: 'stew',
    name: 'Stew',
    kcal: 400,
    proteinG: 0,
    carbsG: 0,
    fatG: 0,
    usedAt: '',
    count: 1,
  };
  fakeBackend({
    '/v2/fuel/search': { foods: [] },
    '/v2/fuel/search/menu': { foods: [] },
  });
  useFuel.setState({ recents: [stew] });
  renderRoutes(
    { './_layout.tsx': plainLayout, './fuel/search.tsx': { default: SearchScreen } },
    '/fuel/search',
  );
  await screen.findByText('Stew');
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'stew' } });
  await screen.findByText('Nothing else found');
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'soup' } });
  await screen.findByText('Nothing found');
  expect(screen.queryByText('Stew')).toBeNull();
});
