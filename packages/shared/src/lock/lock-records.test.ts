/*
 * Checks what the lock schemas fill in, drop and refuse. Defaults are compared as whole objects,
 * so a new default in the settings or the mode options has to be added here too. The limits are
 * tested in pairs, the last accepted value beside a refused one.
 */
import { expect, test } from 'vitest';
import { LockSettingsSchema } from './lock-records';
import { LockToggleRequestSchema, UpdateLockSettingsSchema } from './lock-requests';
import { LockModeOptionsSchema, LockSessionSchema } from './lock-sessions';
import { DEFAULT_LOCK_MODE_OPTIONS } from './mode-option-defaults';
import { LockScheduleSchema } from './modes';

const time = '2026-12-31T09:00:00.000Z';
const account = { userId: 'u1', updatedAt: time };

test('settings of an account that never touched the lock', () => {
  // The unknown key is dropped without an error.
  expect(LockSettingsSchema.parse({ ...account, unknown: 1 })).toEqual({
    ...account,
    enabled: false,
    blockPresets: true,
    disabledPresetIds: [],
    blockedAndroidPackages: [],
    iosSelectionActive: false,
    manualLock: false,
    syncDesktop: true,
    emergencyUnlocksTotal: 5,
    emergencyUnlocksRemaining: 5,
    modes: [],
    schedules: [],
  });
});

test('a settings change leaves the rest alone and cannot reach the lock-in or the allowance', () => {
  const change = {
    activeModeId: 'deep',
    manualLock: false,
    emergencyUnlocksTotal: 99,
    emergencyUnlocksRemaining: 99,
    activeUnlockUntil: time,
    tagId: 'other',
  };
  // Keys outside the picked ones are dropped rather than refused, and absent fields get no
  // defaults. A default filled in here would overwrite a stored setting on every partial change.
  expect(UpdateLockSettingsSchema.parse(change)).toEqual({ activeModeId: 'deep' });
});

const pauses = (count: number) => Array.from({ length: count }, () => ({ at: time, sec: 60 }));

// Most refused values lie one step past the limit, such as 1440 where the last minute of a day is
// 1439. The offset 840 is 14 hours.
test.each([
  [LockToggleRequestSchema, { title: 'x'.repeat(80) }, { title: 'x'.repeat(81) }],
  [LockToggleRequestSchema, { tagId: 'a' }, { tagId: '' }],
  [
    LockSettingsSchema,
    { ...account, manualLockPauses: pauses(100) },
    { ...account, manualLockPauses: pauses(101) },
  ],
  [UpdateLockSettingsSchema, { tzOffsetMinutes: 840 }, { tzOffsetMinutes: 1e15 }],
  [LockScheduleSchema, { id: 'r', name: 'x'.repeat(40) }, { id: 'r', name: 'x'.repeat(41) }],
  [LockScheduleSchema, { id: 'r', days: [0, 6] }, { id: 'r', days: [7] }],
  [LockScheduleSchema, { id: 'r', startMinutes: 1439 }, { id: 'r', startMinutes: 1440 }],
  [LockModeOptionsSchema, { breaksPerDay: 5 }, { breaksPerDay: 6 }],
])('limits %#', (schema, valid, refused) => {
  expect(schema.safeParse(valid).success).toBe(true);
  expect(schema.safeParse(refused).success).toBe(false);
});

test('history and options read with their defaults', () => {
  expect(LockSessionSchema.parse({ id: time, userId: 'u1', startedAt: time })).toMatchObject({
    source: 'phone',
    verifiedEnd: false,
  });
  // Spelled out in numbers because the next check compares with the constant itself and would
  // follow any change to it.
  expect(DEFAULT_LOCK_MODE_OPTIONS).toEqual({
    breaksPerDay: 2,
    strict: false,
    liveActivity: true,
    postToSquad: true,
  });
  expect(LockModeOptionsSchema.parse({ strict: true })).toEqual({
    ...DEFAULT_LOCK_MODE_OPTIONS,
    strict: true,
  });
});
