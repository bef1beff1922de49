/*
 * Checks the toasts that follow logging a meal: the wording, the undo action, and the messages
 * after a failure. The tests read the current toast straight from the toast store, without
 * rendering anything. The clock is frozen because the wording depends on whether the meal's date
 * is today.
 */
import type { FuelMealLog } from '@brovik/shared';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { ApiError } from '@/api/req';
import { useToasts } from '@/ui/toast/toasts';

import { useFuel } from './fuel-store';
import { possessive } from './texts';
import { logFromRow, toastLogged } from './toast-logged';

// The time has no zone, so it is noon local time and the local day is 2026-03-07 wherever the
// tests run.
beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-03-07T12:00:00') }));
afterEach(() => void vi.useRealTimers());

const meal = (change: Partial<FuelMealLog>) =>
  ({ id: 'm', name: 'Stew', kcal: 540, slot: 'lunch', createdAt: '', ...change }) as FuelMealLog;

test.each([
  [{ date: '2026-03-03' }, 'Added to Mar 3 · Lunch · 540 kcal', 'Undo'],
  [{ date: '2026-03-07' }, 'Added to Lunch · 540 kcal', 'Undo'],
  [{ id: '' }, 'Added to Lunch · 540 kcal', undefined],
])(
  'a logged meal says where it went, and can be taken back when it has an id',
  (change, text, actionLabel) => {
    toastLogged(meal(change));
    expect(useToasts.getState().current).toMatchObject({ text, ...(actionLabel && { actionLabel }) });
    // The object match above leaves the label out when none is expected, so it would miss an
    // unwanted one; this line catches it.
    expect(useToasts.getState().current?.actionLabel).toBe(actionLabel);
  },
);

test('a failure is said in words, and no longer once the meal is tried again', async () => {
  const shown = () => useToasts.getState().current?.text;
  await logFromRow(() => Promise.reject(new Error('away')));
  expect(shown()).toBe("Couldn't log it. Check your connection and try again.");
  // Not awaited yet: the old failure is hidden before `send` is called, so the next line already
  // finds no toast.
  const logging = logFromRow(async () => meal({ date: '2026-03-07' }));
  expect(shown()).toBeUndefined();
  await logging;
  expect(shown()).toBe('Added to Lunch · 540 kcal');
});

test.each([
  [0, "Couldn't undo. Check your connection, then remove it from Meals."],
  [409, "Couldn't undo. Remove it from Meals."],
])('a meal that could not be taken back, with status %i, says how to get rid of it', async (status, text) => {
  // Undo looks up `unlog` in the store when it is tapped, so replacing it here takes effect.
  useFuel.setState({ unlog: () => Promise.reject(new ApiError(status, '/', '')) });
  toastLogged(meal({}));
  useToasts.getState().current?.onAction?.();
  // The action starts the undo without returning its promise, so the test has to wait for the
  // text.
  await vi.waitFor(() => expect(useToasts.getState().current?.text).toBe(text));
});

test('a chain owns its menu in the right spelling', () => {
  expect(['Taco Town', 'Greens', "Joe's", 'Joe’s'].map((name) => possessive(name))).toEqual([
    'Taco Town’s',
    'Greens’',
    "Joe's",
    'Joe’s',
  ]);
});
