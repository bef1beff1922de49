/*
 * Checks that Arabic and Persian digits are converted while commas stay.
 */
import { expect, test } from 'vitest';

import { plainDigits } from './number-input';

test.each([
  ['٨٠٫٥', '80.5'],
  ['۶:۴۵ am', '6:45 am'],
  ['62,5', '62,5'],
])('%s is read as %s', (typed, digits) => expect(plainDigits(typed)).toBe(digits));
