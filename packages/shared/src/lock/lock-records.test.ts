import { expect, test } from 'vitest';
import { LockSettingsSchema } from './lock-records';
import { LockToggleRequestSchema, UpdateLockSettingsSchema } from './lock-requests';
import { DEFAULT_LOCK_MODE_OPTIONS, LockModeOptionsSchema, LockSessionSchema } from './lock-sessions';
import { formatElapsed, lockTime } from './lock-time';
import { LockScheduleSchema } from './modes';

const time = '2026-12-31T09:00:00.000Z';
const account = { userId: 'u1', updatedAt: time };

test('settings of an account that never touched the lock', () => {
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
  expect(UpdateLockSettingsSchema.parse(change)).toEqual({ activeModeId: 'deep' });
});

const pauses = (count: number) => Array.from({ length: count }, () => ({ at: time, sec: 60 }));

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

test('the time of a lock-in stands still while it is paused and leaves pauses out', () => {
  const start = Date.parse(time);
  const after = (seconds: number) => start + seconds * 1000;
  const finished = [{ at: time, sec: 100 }];
  expect(lockTime(start, {}, after(600) + 999)).toEqual({ elapsedSec: 600 });
  expect(lockTime(start, { manualLockPauses: finished }, after(600))).toEqual({ elapsedSec: 500 });
  const paused = { manualLockPauses: finished, manualLockPausedAt: new Date(after(300)).toISOString() };
  expect(lockTime(start, paused, after(600))).toEqual({ elapsedSec: 200, pausedSec: 300 });
  expect(lockTime(start, {}, after(-5))).toEqual({ elapsedSec: 0 });
});

test('a clock shows hours only once there are some', () => {
  expect([0, 65, 3599, 3600, 3725].map(formatElapsed)).toEqual([
    '0:00',
    '1:05',
    '59:59',
    '1:00:00',
    '1:02:05',
  ]);
});
