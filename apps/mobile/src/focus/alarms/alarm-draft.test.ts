/*
 * Checks the text for the next ring and the rule by which the editor's working copy follows the
 * stored alarm. Only Date is faked, so the time is fixed while real timers go on running.
 */
import { AlarmSchema } from '@brovik/shared';
import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { nextRing, useAlarmDraft } from './alarm-draft';

// A Monday, 22:48.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 2, 2, 22, 48) }));
afterEach(() => void vi.useRealTimers());

const at = '2026-01-01T00:00:00Z';
const stored = (fields: object = {}) =>
  AlarmSchema.parse({ id: 'a', hour: 6, minute: 30, createdAt: at, updatedAt: at, ...fields });

// Named in the device's own language, whatever that is here.
const wednesday = new Date(2026, 2, 4).toLocaleDateString(undefined, { weekday: 'long' });

// From 22:48, 6:30 is 7 h 42 m away and 22:53 only 5 m, which drops the hours. Day 3 is Wednesday,
// 24 hours after tomorrow's 6:30, hence 31 h.
test.each([
  [{}, 'Tomorrow · rings in 7 h 42 m'],
  [{ hour: 22, minute: 53 }, 'Today · rings in 5 m'],
  [{ repeatDays: [3] }, `${wednesday} · rings in 31 h 42 m`],
])('when it rings next: %j', (fields, text) => {
  expect(nextRing(stored(fields))).toBe(text);
});

test('the working copy follows the stored alarm until the user changes it', () => {
  const { result, rerender } = renderHook(({ alarm, loaded }) => useAlarmDraft(alarm, loaded), {
    initialProps: { alarm: stored(), loaded: false },
  });
  // The alarm is there already, but no copy is made before `loaded`.
  expect(result.current.draft).toBeUndefined();
  rerender({ alarm: stored(), loaded: true });
  rerender({ alarm: stored({ hour: 7 }), loaded: true });
  expect(result.current).toMatchObject({ draft: { hour: 7 }, isChanged: false });

  act(() => result.current.change({ minute: 0 }));
  // The user's edit holds the copy at 7, so the stored 8 must not get in.
  rerender({ alarm: stored({ hour: 8 }), loaded: true });
  expect(result.current).toMatchObject({ draft: { hour: 7, minute: 0 }, isChanged: true });

  // Minute 30 makes the draft equal its baseline again, so it counts as unchanged and takes over
  // the stored 8.
  act(() => result.current.change({ minute: 30 }));
  expect(result.current).toMatchObject({ draft: { hour: 8 }, isChanged: false });
});
