/*
 * Checks how an answer about the lock becomes what the dashboard says: the hero's title and
 * reason, the clock, the chips and the note on what else is blocked. The lock helper builds a
 * whole answer from the few fields a case is about, and some cases add an error or the state of
 * blocking on top. Most times are set against one fixed moment, handed over as the present.
 */
import {
  type LockMode,
  LockModeSchema,
  LockScheduleSchema,
  type LockSettings,
  LockSettingsSchema,
  type LockState,
} from '@brovik/shared';
import { describe, expect, it, test } from 'vitest';
import type { Blocking } from '../enforcement/blocking';
import type { LockPollResult } from '../lock/lock-result';
import { activeLists, blockedBeside, heroView, lockClock } from './lock-view';

const now = Date.parse('2026-12-31T12:00:00Z');
/**
 * Negative seconds lie in the past: at(-600) is 11:50:00Z.
 */
const at = (seconds: number) => new Date(now + seconds * 1000).toISOString();

/**
 * Without fields of its own a case gets a user who is free at the moment. Given fields win over
 * these defaults, and the schema fills in the settings that are left out.
 */
function lock(state: Partial<LockState>, settings: Partial<LockSettings> = {}): LockPollResult {
  const all = {
    enabled: true,
    shouldLock: false,
    manualLock: false,
    reason: '',
    emergencyUnlocksRemaining: 5,
  };
  return {
    state: { ...all, ...state },
    settings: LockSettingsSchema.parse({ userId: 'u1', updatedAt: at(0), ...settings }),
  };
}
const manual = { shouldLock: true, manualLock: true };

// The columns are the case, the answer, whether the computer is linked, the exact title and a part
// of the reason. The endsAt values carry no zone, which JavaScript reads as local time. In the
// case of a routine's hours, minutes 600 to 900 at offset 0 are 10:00 to 15:00; the fixed noon
// lies between them, so the reason goes on to 3:00 pm.
test.each<[string, LockPollResult, boolean | null, string, string]>([
  ['not linked', lock(manual), false, 'Not linked yet', 'Link this computer to your phone'],
  ['refused', { error: 'No', unauthorized: true }, true, 'Session expired', 'Re-link this computer'],
  ['refused by the service', { ...lock({}), needsRelink: true }, true, 'Session expired', 'Re-link'],
  ['offline', { error: 'Server error 502' }, true, "Can't reach Brovik", 'Server error 502'],
  [
    'a lock-in offline',
    { ...lock(manual), error: 'Offline' },
    true,
    'Brovik session',
    'The sites stay closed',
  ],
  ['before the first answer', {}, true, 'Connecting…', 'Waiting for Brovik'],
  [
    'one with an end, offline',
    { ...lock({ ...manual, endsAt: '2026-12-31T12:30:00' }, { manualLockAnytime: true }), error: 'Offline' },
    true,
    'Brovik session',
    "Ends at 12:30 pm, also while Brovik doesn't answer.",
  ],
  [
    'a routine that began offline',
    { ...lock({ shouldLock: true, reason: 'Old.', endsAt: '2026-12-31T12:30:00' }), error: 'Offline' },
    true,
    'Locked',
    'Ends at 12:30 pm',
  ],
  [
    'free since its end, offline',
    { ...lock({}), error: 'Offline' },
    true,
    'All clear',
    'once Brovik answers',
  ],
  ['never locked', lock({ enabled: false }), true, 'Standing by', 'Both lock together.'],
  ['free', lock({}), true, 'All clear', 'Nothing blocked right now.'],
  ['a routine', lock({ shouldLock: true, reason: 'Until noon.' }), true, 'Locked', 'Until noon.'],
  ['a lock without a word', lock({ shouldLock: true }), true, 'Locked', 'until your tasks are done.'],
  ['a lock-in with the Block', lock(manual), true, 'Brovik session', 'locked with your phone.'],
  ['one without', lock(manual, { manualLockAnytime: true }), true, 'Brovik session', 'Ends when you say.'],
  [
    'one of half an hour',
    lock({ ...manual, endsAt: '2026-12-31T12:30:00' }, { manualLockAnytime: true }),
    true,
    'Brovik session',
    'Ends at 12:30 pm, or when you say.',
  ],
  [
    "one in a routine's hours",
    lock(manual, {
      manualLock: true,
      manualLockAnytime: true,
      tzOffsetMinutes: 0,
      schedules: [LockScheduleSchema.parse({ id: 'r', startMinutes: 600, endMinutes: 900 })],
    }),
    true,
    'Brovik session',
    'Ends when you say. Your routine then locks until 3:00 pm.',
  ],
  [
    'one that a routine started',
    lock({ ...manual, routineId: 'r' }, { manualLockAnytime: true }),
    true,
    'Brovik session',
    'locked with your phone.',
  ],
  ['a pause', lock(manual, { manualLockPausedAt: at(0) }), true, 'Brovik session', 'Paused.'],
  [
    'a lock of the phone alone',
    { ...lock(manual), blocking: { now: 'free', why: 'It is off.', sites: [], apps: [] } },
    true,
    'Locked on your phone',
    'It is off.',
  ],
  [
    'the lock of another user',
    {
      ...lock({ enabled: false }),
      blocking: { now: 'free', closed: 'sites', why: 'For Ann.', sites: [], apps: [] },
    },
    true,
    'Some sites are closed',
    'For Ann.',
  ],
  [
    'an opening that was not allowed before the computer was unlinked',
    {
      error: 'x',
      blocking: { now: 'free', closed: 'sites', refused: true, why: 'Closed.', sites: [], apps: [] },
    },
    false,
    'Not linked yet',
    'Closed. “Refresh now” in its menu asks again.',
  ],
  [
    'a change that was not allowed',
    { ...lock(manual), blocking: { now: 'failing', why: 'Open.', refused: true, sites: [], apps: [] } },
    true,
    'Not blocking yet',
    'Open. “Refresh now” in its menu asks again.',
  ],
])('%s', (_, result, linked, title, reason) => {
  const view = heroView(result, linked, now);
  expect([view.title, view.reason]).toEqual([title, expect.stringContaining(reason)]);
});

// Minutes are rounded up, so 61 seconds give 2 and a single second still gives 1; an unlock that
// is over says 0, not a negative number. The comma in the expected text rules out a plural after
// 1.
test.each([
  [61, '2 more minutes'],
  [60, '1 more minute,'],
  [1, '1 more minute,'],
  [-5, '0 more minutes'],
])('an emergency unlock with %i seconds left', (seconds, left) => {
  expect(heroView(lock({ activeUnlockUntil: at(seconds) }), true, now).reason).toContain(left);
});

it('promises no common lock where the phone leaves this computer unlocked', () => {
  const { reason } = heroView(lock({ enabled: false }, { syncDesktop: false }), true);
  // Compared as a whole, since a partial match would let an added promise through.
  expect(reason).toBe('Lock in here or on your phone.');
});

describe('the clock', () => {
  // Locked 600 seconds ago, with 90 seconds of finished pauses: 510 remain, or 8:30. A pause that
  // has run for 65 seconds comes off too, which leaves 445, or 7:25, and is itself shown as 1:05.
  const since = { ...manual, lockedSince: at(-600) };
  const pauses = [
    { at: at(-500), sec: 60 },
    { at: at(-300), sec: 30 },
  ];

  it('leaves pauses out, and stands still in one', () => {
    expect(lockClock(lock(since, { manualLockPauses: pauses }), now)).toEqual({
      elapsed: '8:30',
      paused: null,
    });
    const paused = lock(since, { manualLockPauses: pauses, manualLockPausedAt: at(-65) });
    expect(lockClock(paused, now)).toEqual({ elapsed: '7:25', paused: '1:05' });
  });

  // The first lock is no lock-in although its start is known; the second is a lock-in without a
  // known start.
  it('is there for a lock-in only', () => {
    expect(lockClock(lock({ ...since, manualLock: false }), now)).toBe(null);
    expect(lockClock(lock(manual), now)).toBe(null);
  });
});

test('the chips are the active mode’s sites, without the exempt ones, and its apps', () => {
  const mode = (id: string, lists: Partial<LockMode>) => ({ id, name: id, ...lists }) as LockMode;
  const modes = [
    mode('default', { blockedSites: ['News.test'], desktopExemptSites: ['news.TEST'] }),
    mode('work', { blockedSites: ['A.test', 'b.test'], desktopExemptSites: ['B.test'], macApps: ['Mail'] }),
  ];
  // B.test exempts b.test, as case doesn't count, yet A.test keeps its own spelling.
  expect(activeLists(lock({ activeModeId: 'work' }, { modes }))).toEqual({
    name: 'work',
    sites: ['A.test'],
    apps: ['Mail'],
  });
  // Without an active mode the default one is taken, whose single site is exempt. Without settings
  // just the name Focus is left.
  expect(activeLists(lock({}, { modes }))).toEqual({ name: 'default', sites: [], apps: [] });
  expect(activeLists({ state: null })).toEqual({ name: 'Focus', sites: [], apps: [] });
});

// The columns are the name, what the mode lists, the pattern for the note and, for an outage, an
// error. A mode with sites of its own and nothing else needs no note. The word “too” falls away in
// the outage. In the last case X must come before Reddit, though the ids stand the other way
// round.
test.each([
  ['nothing', {}, /^The default sites are blocked\./],
  ['own sites', { blockedSites: ['a.test'] }, /^$/],
  ['only apps', { macApps: ['Mail'] }, /^The default sites are blocked too: a\.test and b\.test\.$/],
  ['only apps, in an outage', { macApps: ['Mail'] }, /^The default sites are blocked: a\.test/, 'No answer.'],
  [
    'services beside own sites',
    { blockedSites: ['a.test'], blockedServiceIds: ['reddit', 'x'] },
    /X .* and Reddit/,
  ],
])('a mode that lists %s', (_, lists, said, error?: string) => {
  // Parsed, so that the lists a case doesn't name get the schema's defaults.
  const modes = [LockModeSchema.parse({ id: 'default', name: 'Focus', ...lists })];
  const blocking: Blocking = { now: 'blocking', sites: ['a.test', 'b.test'], apps: [] };
  expect(blockedBeside({ ...lock({}, { modes }), blocking, error })).toMatch(said);
});
