/*
 * Checks what `RestHeard` announces as a rest starts, is skipped and runs out, by rendering it
 * again with other sessions under a fake clock.
 */
import { render } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import type { LiveSession } from '@/gym/session';

import { RestHeard } from './live-rest';

afterEach(() => void vi.useRealTimers());

test('a screen reader hears that a rest begins, and that it is over, but not that it was skipped', () => {
  vi.useFakeTimers();
  const resting = (seconds?: number) => {
    const rest = seconds && { restEndsAt: Date.now() + seconds * 1000, restTotal: seconds };
    return <RestHeard session={{ exercises: [], ...rest } as unknown as LiveSession} />;
  };
  const { container, rerender } = render(resting());
  const heard = (seconds?: number) => {
    rerender(resting(seconds));
    return container.textContent;
  };
  expect(heard(75)).toBe('Rest, 1:15');
  // Cleared with 75 s still to go, so it counts as skipped.
  expect(heard()).toBe('');
  vi.advanceTimersByTime(80_000);
  expect(heard()).toBe('');
  expect(heard(90)).toBe('Rest, 1:30');
  // Exactly the length of the rest: an end that equals the present already counts as over.
  vi.advanceTimersByTime(90_000);
  expect(heard()).toBe("Rest's over");
});
