/*
 * Checks the phone's own reckoning of routines against fixed local moments: first whether a single
 * routine is on, then which mode the settings call for.
 */
import { LockScheduleSchema, LockSettingsSchema } from '@brovik/shared';
import { expect, test } from 'vitest';

import { routineInForce, routineOn } from './routine-in-force';

/**
 * The schema fills in what a case leaves out, such as `days`.
 */
const routine = (fields: object) => LockScheduleSchema.parse({ id: 'r', modeId: 'night', ...fields });
/**
 * Runs from minute 1320 to minute 360, so past midnight. Tuesday at 1:00 is minute 60 and within
 * those hours, but Tuesday is day 2 and not in `days`.
 */
const night = { startMinutes: 22 * 60, endMinutes: 6 * 60, days: [1] };
// 2 March 2026 is a Monday.
const at = (day: number, hour: number) => new Date(2026, 2, day, hour);

test.each([
  ['its own evening', night, at(2, 23), true],
  ['the morning after, which is not one of its days', night, at(3, 1), false],
  ['equal start and end', { startMinutes: 540, endMinutes: 540 }, at(2, 9), false],
  ['its end', { startMinutes: 540, endMinutes: 600 }, at(2, 10), false],
  ['switched off', { ...night, enabled: false }, at(2, 23), false],
  ['one that ends on the Block', { ...night, endsOnTap: true }, at(2, 23), false],
])('a routine at %s', (_when, fields, now, on) => {
  expect(routineOn(routine(fields), now)).toBe(on);
});

test('a lock-in keeps its mode while a routine is on', () => {
  const settings = LockSettingsSchema.parse({
    userId: 'ann',
    updatedAt: '2026-01-01T00:00:00Z',
    modes: [{ id: 'default' }, { id: 'night' }, { id: 'work' }],
    activeModeId: 'work',
    schedules: [routine(night)],
  });
  const inForce = (manualLock: boolean, now: Date) => {
    const { mode, scheduledOn } = routineInForce({ ...settings, manualLock }, now);
    return [mode?.id, scheduledOn];
  };
  expect(inForce(false, at(2, 23))).toEqual(['night', true]);
  // The lock-in changes only the mode: the routine still counts as on.
  expect(inForce(true, at(2, 23))).toEqual(['work', true]);
  expect(inForce(false, at(2, 12))).toEqual(['work', false]);
});
