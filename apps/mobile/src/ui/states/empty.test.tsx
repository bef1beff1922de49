import { act, render, screen } from '@testing-library/react';
import { test } from 'vitest';

import { get } from '@/api/calls';
import { markTokenResolved } from '@/api/req';

import { fakeBackend, reply } from '../../../test/fake-backend';
import { LoadError } from './empty';

test('a page that could not load says why nothing comes now', async () => {
  markTokenResolved();
  const backend = fakeBackend({ '/bell': {}, '/week': reply('', 500) });
  const read = (path: string) => act(() => get(path).catch(() => {}));
  backend.away = true;
  await read('/week');
  render(<LoadError onRetry={() => {}} />);
  backend.away = false;
  await read('/bell');
  screen.getByText('Check your connection and try again.');
  await read('/week');
  screen.getByText('Brovik has a problem. Try again in a moment.');
});
