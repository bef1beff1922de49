/*
 * Checks that a file page is matched regardless of drive-letter case, query or hash, but not
 * across hosts.
 */
import { expect, it } from 'vitest';
import { isAtHome } from './address';

it('knows its page however the drive is written', () => {
  expect(isAtHome('file:///C:/Brovik/settings.html?a#b', 'file:///c:/Brovik/settings.html')).toBe(true);
  expect(isAtHome('file://elsewhere/C:/Brovik/settings.html', 'file:///C:/Brovik/settings.html')).toBe(false);
});
