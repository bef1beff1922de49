/*
 * Checks each unit and the rounding: half a minute reads as 1 min, 90 minutes as 2 h.
 */
import { expect, test } from 'vitest';

import { ago } from './ago';

/**
 * Noon in local time, so an hour shifted by summer time still leaves the last case on Mar 7.
 */
const now = new Date(2026, 2, 9, 12).getTime();
const minute = 60_000;

test.each([
  [0.5, '1 min ago'],
  [59, '59 min ago'],
  [90, '2 h ago'],
  [2 * 1440, 'Mar 7'],
])('what was %d minutes ago', (minutes, text) => {
  expect(ago(new Date(now - minutes * minute).toISOString(), now)).toBe(text);
});
