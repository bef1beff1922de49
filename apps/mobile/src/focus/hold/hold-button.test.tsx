import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { useHoldInProgress } from '@/ui';

import { HoldButton } from './hold-button';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const held = () => useHoldInProgress.getState().holding;
const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));

function button(props = {}) {
  const onDone = vi.fn();
  const view = render(<HoldButton label="Hold to unlock" ms={5000} countdown onDone={onDone} {...props} />);
  return { onDone, surface: screen.getByRole('button', { name: 'Hold to unlock' }), ...view };
}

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

test.each([
  ['the keyboard', (surface: Element) => fireEvent.keyDown(surface, { key: 'Enter' })],
  ['a screen reader', (surface: Element) => fireEvent.click(surface)],
])('%s acts at once, but not on a disabled button', (_, press) => {
  const { onDone, surface, unmount } = button();
  expect(surface.getAttribute('aria-description')).toBe('Hold for 5 seconds');
  press(surface);
  expect(onDone).toHaveBeenCalledOnce();
  unmount();
  const off = button({ disabled: true });
  press(off.surface);
  expect(off.onDone).not.toHaveBeenCalled();
});
