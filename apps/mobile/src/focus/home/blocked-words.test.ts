/*
 * Runs blockedWords over a table of counts. Each row gives the unlocked title, the locked title
 * and the detail.
 */
import { expect, test } from 'vitest';

import { blockedWords } from './blocked-words';

// A row without appCount stands for an unknown number of apps. The row with 9 sites shows that an
// allow list with apps doesn't mention sites, and the last row that one without apps falls back to
// the words for sites.
test.each([
  [
    { appCount: 0, siteCount: 0 },
    'Nothing blocked yet',
    'Nothing blocked yet',
    'Pick the apps this mode blocks',
  ],
  [
    { appCount: 0, siteCount: 0, allowList: true },
    'Nothing blocked yet',
    'Nothing blocked yet',
    'Pick the apps this mode leaves open',
  ],
  [{ appCount: 1, siteCount: 1 }, 'Blocks 1 app', '1 app on lock', '1 site'],
  [{ siteCount: 1 }, 'Blocks picked apps', 'Picked apps on lock', '1 site'],
  [{ appCount: 0, siteCount: 2 }, 'Blocks 2 sites', '2 sites on lock', undefined],
  [
    { appCount: 0, siteCount: 2, sitesWaitFor: 'it is linked' },
    'Blocks 2 sites',
    '2 sites on lock',
    'Once it is linked',
  ],
  [
    { appCount: 3, siteCount: 1, sitesWaitFor: 'it is linked' },
    'Blocks 3 apps',
    '3 apps on lock',
    '1 site once it is linked',
  ],
  [
    { appCount: 3, siteCount: 9, allowList: true },
    'Allows only 3 apps',
    'Only 3 apps open',
    'Everything else on your phone is blocked',
  ],
  [
    { siteCount: 0, allowList: true },
    'Allows only picked apps',
    'Only picked apps open',
    'Everything else on your phone is blocked',
  ],
  [{ appCount: 0, siteCount: 2, allowList: true }, 'Blocks 2 sites', '2 sites on lock', undefined],
])('the blocked card of %j', (blocked, free, locked, detail) => {
  // The row is spread after allowList, so it can override it, and locked comes last.
  const words = (isLocked: boolean) => blockedWords({ allowList: false, ...blocked, locked: isLocked });
  expect(words(false)).toMatchObject({ title: free });
  expect(words(true)).toMatchObject({ title: locked });
  // The detail is compared in the unlocked form only.
  expect(words(false).detail).toBe(detail);
});
