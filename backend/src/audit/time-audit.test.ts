/*
 * Runs the audit's functions on fixed moments in June 2026, with no backend or real clock. None of
 * these functions changes the audit it gets, so one night can branch from `awake` into a waking
 * and a sleeping course.
 */
import { clockAtOffset } from '@brovik/shared';
import { expect, test } from 'vitest';
import { auditAt, reply, resume, startAudit, suspend } from './time-audit';

const quiet = { start: '21:00', end: '07:00' };
const at = (time: string) => Date.parse(`2026-06-${time}:00.000Z`);
const look = (audit: ReturnType<typeof startAudit>, time: string) =>
  auditAt(audit, at(time), quiet, clockAtOffset(0));

test('asks every quarter of an hour, and an answer belongs to the last question', () => {
  const audit = look(startAudit('a', 'ana', at('01T09:00')), '01T09:50');
  expect(audit).toMatchObject({ state: 'active', lastPingAt: '2026-06-01T09:45:00.000Z' });
  const answered = look(reply(audit, 'emails', at('01T09:52')), '01T09:59');
  expect(answered).toMatchObject({
    lastPingAt: audit.lastPingAt,
    entries: [{ slotIndex: 3, label: 'emails' }],
  });
});

// Each row looks at a fresh audit. The start of the quiet hours belongs to them and their end
// doesn't; exactly seven days after the start the audit is over.
test.each([
  ['01T20:59', 'active'],
  ['01T21:00', 'quiet-hours'],
  ['02T06:59', 'quiet-hours'],
  ['02T07:00', 'active'],
  ['08T09:00', 'completed'],
])('at %s it is %s', (time, state) => {
  expect(look(startAudit('a', 'ana', at('01T09:00')), time).state).toBe(state);
});

test('a user who is awake in quiet hours is asked until the next ones; who sleeps, not until awake', () => {
  const night = look(startAudit('a', 'ana', at('01T09:00')), '01T23:00');
  const awake = resume(night, at('01T23:05'));
  expect(look(awake, '01T23:30').state).toBe('active');
  // The pause that ended at 23:05 lies before this evening's 21:00, so it no longer keeps the user
  // awake.
  expect(look(awake, '02T21:30').state).toBe('quiet-hours');

  const asleep = suspend(awake, 'sleep', at('01T23:40'));
  expect(look(asleep, '02T10:00').state).toBe('sleeping');
  const up = resume(asleep, at('02T10:00'));
  expect(up.gaps.every(({ toAt }) => toAt)).toBe(true);
  // Nobody who just woke up is asked what they did.
  expect(look(up, '02T10:14').lastPingAt).toBe(asleep.lastPingAt);
  // Waking at 10:00 puts the next question at 10:15.
  expect(look(up, '02T10:15').lastPingAt).toBe('2026-06-02T10:15:00.000Z');
});
