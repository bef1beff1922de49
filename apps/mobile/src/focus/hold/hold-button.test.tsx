/*
 * Tests that HoldButton acts only after a full hold, by pointer or by key, and that assistive
 * technology can trigger it with a plain click. Fake timers move the clock, so a hold of five
 * seconds takes no real time. The shared useHoldInProgress store is read as well, because it has
 * to be released however a hold ends.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { useHoldInProgress } from '@/ui';

import { HoldButton } from './hold-button';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const held = () => useHoldInProgress.getState().holding;
/**
 * Wrapped in act, so the renders caused by the timers are done before the next assertion.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));

function button(props = {}) {
  const onDone = vi.fn();
  const view = render(<HoldButton label="Hold to unlock" ms={5000} countdown onDone={onDone} {...props} />);
  return { onDone, surface: screen.getByRole('button', { name: 'Hold to unlock' }), ...view };
}

// The count is refreshed every 200 ms. At 4900 ms the last refresh was at 4800, where 0.2 seconds
// rounds up to 1. The remaining 100 ms complete the hold.
test('acts once it was held long enough, and counts down on the way', () => {
  const { onDone, surface } = button();
  fireEvent.pointerDown(surface, { button: 0 });
  expect(held()).toBe(true);
  expect(surface.textContent).toBe('Keep holding · 5');
  pass(4900);
  expect(surface.textContent).toBe('Keep holding · 1');
  expect(onDone).not.toHaveBeenCalled();
  pass(100);
  expect(onDone).toHaveBeenCalledOnce();
  expect([held(), surface.textContent]).toEqual([false, 'Hold to unlock']);
});

// Each end comes 100 ms early. The further second would let a timer that was left running fire
// onDone. Unmounting counts as an end too, or the shared holding flag would stay set.
test.each([
  ['let go', (surface: Element) => fireEvent.pointerUp(surface)],
  ['left', (surface: Element) => fireEvent.pointerLeave(surface)],
  ['gone', (_: Element, unmount: () => void) => unmount()],
])('does nothing when it is %s too early, and pages scroll again', (_, end) => {
  const { onDone, surface, unmount } = button();
  fireEvent.pointerDown(surface, { button: 0 });
  pass(4900);
  act(() => void end(surface, unmount));
  pass(1000);
  expect(onDone).not.toHaveBeenCalled();
  expect(held()).toBe(false);
});

test.each(['Enter', ' '])('the key %j is held like a finger', (key) => {
  const { onDone, surface } = button();
  fireEvent.keyDown(surface, { key });
  pass(4900);
  // fireEvent returns false when the default action was prevented. Otherwise the release could
  // also count as a click and act at once.
  expect(fireEvent.keyUp(surface, { key })).toBe(false);
  expect(onDone).not.toHaveBeenCalled();
  fireEvent.keyDown(surface, { key });
  // A held key sends repeats. If each one started the hold anew, five steps of one second would
  // never add up to 5000 ms; the last repeat also must not start a second hold.
  for (let second = 0; second < 5; second++) {
    pass(1000);
    fireEvent.keyDown(surface, { key, repeat: true });
  }
  expect(onDone).toHaveBeenCalledOnce();
});

test('a screen reader acts at once, but not on a disabled button', () => {
  const { onDone, surface, unmount } = button();
  expect(surface.getAttribute('aria-description')).toBe('Hold for 5 seconds');
  // A click with no pointer down before it stands for activation by a screen reader.
  fireEvent.click(surface);
  expect(onDone).toHaveBeenCalledOnce();
  unmount();
  const off = button({ disabled: true });
  fireEvent.click(off.surface);
  expect(off.onDone).not.toHaveBeenCalled();
});

// The pointer is held for the full 5000 ms, so only the busy state can be what stops it.
test('is busy while what it does is under way, and does not do it again', () => {
  const { onDone } = button({ busy: true });
  fireEvent.pointerDown(screen.getByRole('button', { busy: true }), { button: 0 });
  pass(5000);
  expect(onDone).not.toHaveBeenCalled();
});
