import { clockAtOffset } from '@brovik/shared';

/**
 * A device in a place whose clocks never change. A page tells the backend the offset of its own day, which elsewhere is
 * wrong for a test's moments in another season. Not in UTC, so that a forgotten offset shows.
 */
export const IN_INDIA = { timezoneId: 'Asia/Kolkata' };
export const india = clockAtOffset(330);
