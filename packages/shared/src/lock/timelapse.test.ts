/*
 * Pins how a lock-in's start becomes the key of its films, when friends may see a film, and which
 * requests the schemas accept.
 */
import { expect, test } from 'vitest';
import {
  TIMELAPSE_APPROVAL_SINCE,
  TimelapseCaptionRequestSchema,
  TimelapseStartRequestSchema,
  timelapseApproved,
  timelapseDocSk,
  tlKeyOf,
} from './timelapse';

test('one key for one start, however its text is written', () => {
  expect(tlKeyOf('2026-11-23T15:00:00-05:00')).toBe('1795464000000');
  expect(tlKeyOf('2026-11-23T20:00:00.000Z')).toBe('1795464000000');
  expect(timelapseDocSk('1795464000000')).toBe('TIMELAPSE#1795464000000');
});

/**
 * One millisecond before the limit, while `recent` is exactly the limit and so already needs an
 * answer.
 */
const old = String(TIMELAPSE_APPROVAL_SINCE - 1);
const recent = '1795464000000';

// Discarding outweighs both an answer and an early start.
test.each([
  [{ tl: old }, true],
  [{ tl: recent }, false],
  [{ tl: recent, captionAnswered: true }, true],
  [{ tl: recent, captionAnswered: true, discarded: true }, false],
  [{ tl: old, discarded: true }, false],
  [{ tl: '' }, false],
  [{ tl: 'abc' }, false],
])('friends see %j: %s', (timelapse, approved) => {
  expect(timelapseApproved(timelapse)).toBe(approved);
});

// A caption may be empty and holds up to 280 characters; the start time is checked only for being
// text.
test('requests', () => {
  const valid = (caption: string) => TimelapseCaptionRequestSchema.safeParse({ caption }).success;
  expect([valid(''), valid('x'.repeat(280)), valid('x'.repeat(281))]).toEqual([true, true, false]);
  const started = (source?: string) =>
    TimelapseStartRequestSchema.safeParse({ startedAt: 'now', source }).success;
  expect([started(), started('mac'), started('tablet')]).toEqual([true, true, false]);
});
