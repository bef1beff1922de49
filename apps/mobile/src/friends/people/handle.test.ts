/*
 * Checks the line below the handle field for each state of typing, checking and saving, and the
 * handle made from a name.
 */
import { expect, test } from 'vitest';

import { ApiError } from '@/api/req';

import { handleFrom, handleLine } from './handle';

/**
 * An answer that the handle can be had.
 */
const free = (handle: string) => ({ handle, available: true });

// The last two rows show that a save error outranks a good check and even the hint for an empty
// field.
test.each([
  [{ text: '' }, 'Letters, numbers and _ only.'],
  [{ text: 'ab' }, 'At least 3 characters.'],
  [{ text: 'abc!' }, 'Letters, numbers and _ only.'],
  [{ text: 'Sam_1', current: 'sam_1' }, 'This is your handle.'],
  [{ text: 'Sam_1' }, 'Checking…'],
  [{ text: 'Sam_1', check: free('sam_1') }, '@sam_1 is yours to take.'],
  [{ text: 'sam', check: { handle: 'sam', available: false } }, 'That handle is taken.'],
  [
    { text: 'sam', check: new ApiError(0, '/handle', 'no answer') },
    "Couldn't check it. Check your connection and try again.",
  ],
  [{ text: 'sam', check: free('sam'), saveError: 'No.' }, 'No.'],
  [{ text: '', saveError: "The name wasn't saved." }, "The name wasn't saved."],
])('%j reads "%s"', (written, text) => {
  expect(handleLine(written).text).toBe(text);
});

// The blanks, the "ë" and the hyphen drop out, and the rest is cut at 20 characters.
test('a name suggests a handle', () => {
  expect(handleFrom('  Zoë Rivers-Featherstonehaugh')).toBe('zoriversfeatherstone');
});
