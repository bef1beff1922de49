import { act, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { setToken } from '@/api/req';

import { fakeBackend } from '../../../test/fake-backend';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { BoardScreen } from './board-screen';

afterEach(() => void vi.useRealTimers());

test("left open without a connection, last week's ranking isn't called this week's", async () => {
  vi.useFakeTimers({ now: new Date(2026, 2, 8, 22), toFake: ['Date'] });
  setToken('ana.b.c');
  const user = { userId: 'ana', name: 'Ana Silva', me: true };
  const backend = fakeBackend({
    '/v2/squad/board': { metric: 'verified', resetsInDays: 1, entries: [{ user, rank: 1, value: 4 }] },
  });
  renderRoutes(
    { './_layout.tsx': plainLayout, './squad/board.tsx': { default: BoardScreen } },
    '/squad/board',
  );
  await screen.findByText('Ana Silva');

  backend.away = true;
  vi.setSystemTime(new Date(2026, 2, 9, 8));
  await act(async () => void document.dispatchEvent(new Event('visibilitychange')));
  await screen.findByText("Couldn't load this week");
  expect(screen.queryByText('Ana Silva')).toBeNull();
});
