/*
 * Checks that a sheet opens inside a tab only when the path's whole first segment names it:
 * "/gym-setup" is not part of "gym".
 */
import { expect, test } from 'vitest';

import { notePath, sheetHref } from './app-sheets';

test.each([
  ['/fuel/targets', '/fuel/ai-consent'],
  ['/you', '/you/ai-consent'],
  ['/onboarding/goals', '/ai-consent'],
  ['/gym-setup', '/ai-consent'],
  ['/', '/ai-consent'],
])('on %s the sheet opens at %s', (path, expected) => {
  notePath(path);
  expect(sheetHref('ai-consent')).toBe(expected);
});
