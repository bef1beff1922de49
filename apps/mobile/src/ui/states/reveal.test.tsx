/*
 * Follows the placeholder through waiting, fading and gone on a fake clock, reading from the text
 * which of the two is mounted.
 */
import { act, render } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { Reveal } from './reveal';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const show = (ready: boolean) => (
  <Reveal ready={ready} skeleton={<Text>…</Text>}>
    <Text>Meals</Text>
  </Reveal>
);
const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));

test('content that is ready at once shows without a placeholder, and stays', () => {
  const { container, rerender } = render(show(true));
  expect(container.textContent).toBe('Meals');
  // Once done, the phase doesn't go back, even when `ready` does.
  rerender(show(false));
  expect(container.textContent).toBe('Meals');
});

test('fades over once the content is ready', () => {
  const { container, rerender } = render(show(false));
  pass(300);
  expect(container.textContent).toBe('…');
  rerender(show(true));
  // Both are mounted during the fade, the content first.
  expect(container.textContent).toBe('Meals…');
  pass(260);
  expect(container.textContent).toBe('Meals');
});

test('a placeholder never stays longer than its cap', () => {
  const { container } = render(show(false));
  pass(1499);
  expect(container.textContent).toBe('…');
  // The fade's timer starts only when the render after the cap has run, so the two steps need an
  // `act` each.
  pass(1);
  pass(260);
  expect(container.textContent).toBe('Meals');
});
