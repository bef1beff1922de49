/*
 * Runs the check-off hook against the live store on a fake clock, and reads back from the store
 * which set carries the record's mark. A table then goes through what a set still lacks, by its
 * texts and its equipment.
 */
import type { PersonalRecord } from '@brovik/shared';
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { missing, useCheckSet } from './check-set';
import { useLive } from './live-store';

test('a record that was a typing error is taken back, and the next one is marked', () => {
  vi.useFakeTimers();
  const set = (weight: string) => ({ weight, reps: '5', done: false });
  const exercise = { name: 'My press', restSec: 60, sets: [set('1000'), set('110'), set('120')] };
  const now = Date.now();
  const session = { date: '2026-03-09', title: 'Push', startedAt: now, savedAt: now, current: 0 };
  useLive.setState({ session: { ...session, exercises: [exercise] }, hydrated: true });

  const best = { best1RM: 120 } as PersonalRecord;
  const { result } = renderHook(() => useCheckSet(0, undefined, best));
  const press = (at: number) =>
    act(() => {
      // A second between presses is past the 400 ms in which a checked set can't be unchecked.
      vi.advanceTimersByTime(1000);
      result.current.check(at);
    });
  const marked = () =>
    useLive.getState().session?.exercises[0]?.sets.map((each) => each.doneAt === result.current.marks.record);

  press(0);
  expect(marked()).toEqual([true, false, false]);
  press(0);
  expect(useLive.getState().session?.exercises[0]?.sets[0]?.done).toBe(false);
  useLive.getState().patchSet(0, 0, { weight: '100' });
  press(0);
  // The mark still holds the time of the press that was taken back. The clock has moved on, so the
  // first set has another `doneAt`, and 100 × 5 sets no new mark.
  expect(marked()).toEqual([false, false, false]);
  press(1);
  expect(marked()).toEqual([false, true, false]);
  // A card tells of one record.
  press(2);
  expect(marked()).toEqual([false, true, false]);
  vi.useRealTimers();
});

// An empty weight holds a set back only when its lift is known and needs a load. Reps of nothing
// but spaces count as empty.
test.each([
  ['', '8', 'barbell', 'weight'],
  ['', '8', 'bodyweight', undefined],
  ['', '8', 'other', undefined],
  ['', '8', undefined, undefined],
  ['100', ' ', 'barbell', 'reps'],
  ['100', '8', 'barbell', undefined],
] as const)('a set of "%s" by "%s" with %s lacks: %s', (weight, reps, equipment, lacking) =>
  expect(missing({ weight, reps, done: false }, equipment && { equipment })).toBe(lacking),
);
