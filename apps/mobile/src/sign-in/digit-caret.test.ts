/*
 * Tests that the caret keeps its place among the digits when a phone number is formatted anew. A
 * DOM input plays the field.
 */
import type { TextInput } from 'react-native';
import { expect, test } from 'vitest';

import { keepDigitCaret } from './digit-caret';
import { formatPhone, phoneDigits } from './phone-number';

// A bar marks the caret.
test.each([
  ['a digit taken out of the middle', '(555) 1|3-4567', '(555) 1|34-567'],
  ['one put in its place', '(555) 19|34-567', '(555) 19|3-4567'],
  ['the hyphen taken out', '(555) 123|4567', '(555) 123|-4567'],
  ['the first digit of a group', '(555) 1234|', '(555) 123-4|'],
  ['a pasted number with its country code', '+1 555 123 4567|', '(555) 123-4567|'],
])('the caret stays with %s', async (_what, typed, shown) => {
  const input = document.createElement('input');
  input.value = typed.replace('|', '');
  input.setSelectionRange(typed.indexOf('|'), typed.indexOf('|'));
  keepDigitCaret(input as unknown as TextInput);
  // Written after the call, as a render would do it: the caret's place is taken from the text as
  // typed.
  input.value = formatPhone(phoneDigits(input.value));
  // The caret is set in a microtask queued earlier, which runs before this await resumes.
  await Promise.resolve();
  const caret = input.selectionStart ?? 0;
  expect(`${input.value.slice(0, caret)}|${input.value.slice(caret)}`).toBe(shown);
});
