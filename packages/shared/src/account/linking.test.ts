/*
 * Checks that typed pairing codes lose their blanks, separators and look-alikes.
 */
import { expect, test } from 'vitest';
import { plainLinkCode } from './linking';

// L counts as no look-alike: of "IO01-ilo" it alone is left.
test.each([
  ['abcd-2345', 'ABCD2345'],
  [' KX PM·72qd ', 'KXPM72QD'],
  ['IO01-ilo', 'L'],
])('the typed code %j counts as %j', (typed, code) => expect(plainLinkCode(typed)).toBe(code));
