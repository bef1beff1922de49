/*
 * Checks the digit helpers with pasted, partial and overlong input.
 */
import { expect, test } from 'vitest';

import { codeDigits, formatPhone, phoneDigits } from './phone-number';

// '1555' keeps its 1: a leading 1 is dropped only from eleven digits.
test.each([
  ['+1 (555) 123-4567', '(555) 123-4567'],
  ['1555', '(155) 5'],
  ['555', '555'],
  ['555123', '(555) 123'],
  ['55512345678', '(555) 123-4567'],
])('%s is shown as %s', (typed, shown) => {
  expect(formatPhone(phoneDigits(typed))).toBe(shown);
});

test('a pasted code keeps its six digits', () => {
  expect(codeDigits(' 12 34 56 7')).toBe('123456');
});
