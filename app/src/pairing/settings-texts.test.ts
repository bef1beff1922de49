/*
 * Runs both functions over tables of input and expected output. The status rows pin the icon
 * together with the text, since the two are derived separately.
 */
import type { LockState } from '@brovik/shared';
import { expect, it } from 'vitest';
import { type LockPollResult, STAY_CLOSED } from '../lock/lock-result';
import { formatCode, statusLine } from './settings-texts';

it.each([
  ['ABCD2345', 'ABCD-2345'],
  ['ABC234', 'ABC234'],
  ['', '····-····'],
])('shows the code %j as %j', (code, shown) => expect(formatCode(code)).toBe(shown));

/**
 * The change is spread last, so it overrides these defaults. Error, blocking and needsRelink lie
 * beside the state, so rows add them outside.
 */
const state = (change: Partial<LockState>): LockPollResult => ({
  state: {
    enabled: true,
    shouldLock: false,
    manualLock: false,
    reason: '',
    emergencyUnlocksRemaining: 5,
    ...change,
  },
});

// Several rows hold two conditions at once to pin which wins: Offline beside a locking state keeps
// the lock icon, as the error icon needs a missing state.
it.each<[LockPollResult, string, string]>([
  [{ error: 'Offline' }, 'warn', 'Offline'],
  [{ ...state({ shouldLock: true, reason: 'Deep work' }), error: 'Offline' }, 'lock', STAY_CLOSED],
  [{ ...state({}), needsRelink: true }, 'warn', 'Session expired. Re-link this computer from your phone'],
  [state({ enabled: false }), 'verav', 'Focus lock is off'],
  [state({ shouldLock: true, activeUnlockUntil: '2026-12-31T12:00:00Z' }), 'timer', 'Emergency unlock on'],
  [state({ enabled: false, shouldLock: true, reason: 'Deep work' }), 'lock', 'Deep work'],
  [state({ shouldLock: true }), 'lock', 'Locked'],
  [
    { ...state({ shouldLock: true }), blocking: { now: 'failing', why: 'Open.', sites: [], apps: [] } },
    'warn',
    'Open.',
  ],
  [state({}), 'check', 'All clear, nothing blocked'],
])('of %j shows %s and %j', (result, icon, text) => expect(statusLine(result)).toEqual([icon, text]));
