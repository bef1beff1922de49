/*
 * Checks the two texts that a timelapse's row shows, for each stage from being made to being
 * posted.
 */
import { expect, test } from 'vitest';
import { tlLength, tlState } from './timelapse-view';

// A length of 0 gives no number, and 12.4 seconds round to 12. The caption is added to a posted
// one only.
test.each([
  [{ state: 'soon', posted: false, durationSec: 0 }, 'Timelapse', 'Still on its way'],
  [{ state: 'ready', posted: false, durationSec: 12.4 }, '12-second video', 'Not posted · Only you'],
  [{ state: 'ready', posted: true, durationSec: 22 }, '22-second video', 'Posted'],
  [
    { state: 'ready', posted: true, durationSec: 22, caption: 'Thesis' },
    '22-second video',
    'Posted · Thesis',
  ],
])('a timelapse %o says what became of it', (item, length, state) => {
  expect([tlLength(item), tlState(item)]).toEqual([length, state]);
});
