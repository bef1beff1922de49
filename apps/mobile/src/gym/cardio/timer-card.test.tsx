/*
 * Renders the timer card at several moments of one plan and gathers the text of its live regions.
 */
import { CARDIO_LIBRARY, type CardioPlan } from '@brovik/shared';
import { render } from '@testing-library/react';
import { expect, test } from 'vitest';

import { phaseAt } from './timeline';
import { TimerCard } from './timer-card';

test('a screen reader hears each part as it begins, and not every second', () => {
  const plan = CARDIO_LIBRARY.find(({ id }) => id === 'norwegian_4x4') as CardioPlan;
  const at = (elapsed: number) => <TimerCard position={phaseAt(plan, elapsed)} elapsed={elapsed} />;
  const { container, rerender } = render(at(0));
  // The warm-up ends at 600 s, so only the last moment may bring a new text.
  const heard = [0, 1, 599, 601].map((elapsed) => {
    rerender(at(elapsed));
    // A clock inside a live region would show up here too.
    return [...container.querySelectorAll('[aria-live]')].map(({ textContent }) => textContent);
  });
  expect(heard.flat()).toEqual(['Warm-up', 'Warm-up', 'Warm-up', 'Hard 1 of 4']);
});
