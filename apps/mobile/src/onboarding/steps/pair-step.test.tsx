/*
 * Walks the pairing step through a scan without a token, a refusal and a success, then checks that
 * leaving stops the delayed move ahead.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';

import { useStore } from '@/store';

import { renderRoutes } from '../../../test/routes';
import { useOnboarding } from '../onboarding-store';
import { PairStep } from './pair-step';

/**
 * `vi.mock` is lifted above the imports, so the token its factory reads has to be hoisted too. The
 * test changes it between presses.
 */
const phone = vi.hoisted(() => ({ token: null as string | null }));
vi.mock('@/native/nfc-reader', () => ({
  isNfcAvailable: async () => true,
  scanTokenOnce: async () => phone.token,
}));

/**
 * The async `act` lets the promises awaited after a press settle before the next check.
 */
const press = (name: string) => act(async () => void fireEvent.click(screen.getByRole('button', { name })));
afterEach(() => void vi.useRealTimers());

test('a Block is paired, and a step back right after that is not followed by one ahead', async () => {
  vi.useFakeTimers();
  useOnboarding.getState().set({ hasVerav: true });
  // The first pairing is refused, the second succeeds.
  const answers = [{ ok: false as const, error: 'That Block is taken.' }, { ok: true as const }];
  useStore.setState({ pairTag: async () => answers.shift() ?? { ok: true } });
  renderRoutes(
    {
      './onboarding/verav.tsx': { default: () => <Text>The question before</Text> },
      './onboarding/pair.tsx': { default: PairStep },
      './onboarding/photo.tsx': { default: () => <Text>The next step</Text> },
    },
    '/onboarding/pair',
  );
  // There is no token yet, so the step returns to idle and its button keeps the name pressed next.
  await press('Pair it now');
  phone.token = 'block';
  await press('Pair it now');
  screen.getByText('That Block is taken.');
  await press('Try again');
  screen.getByText('Paired');
  await press('Back');
  // Well past the 800 ms after which the step would have gone on.
  await act(() => vi.advanceTimersByTimeAsync(2000));
  screen.getByText('The question before');
  expect(window.location.pathname).toBe('/onboarding/verav');
});
