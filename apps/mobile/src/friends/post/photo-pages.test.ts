/*
 * Checks how viewerPages turns the text parameters of a link into pages and a start index, first
 * for a JSON list, then for the poses of a check-in.
 */
import { expect, test } from 'vitest';

import { viewerPages } from './photo-pages';

/**
 * The 7 is no text and is dropped, so three pages remain, at indexes 0 to 2.
 */
const photos = JSON.stringify(['/a', 7, '/b', 'https://x/c']);

// '7' is clamped to 2 and '-2' to 0; 'one' and undefined give NaN, which falls back to 0.
test.each([
  ['7', 2],
  ['1', 1],
  ['-2', 0],
  ['one', 0],
  [undefined, 0],
])('a list opens at %s', (at, start) => {
  expect(viewerPages({ photos, at }).start).toBe(start);
});

test('says which photo of how many it is, unless it is the only one', () => {
  expect(viewerPages({ photos }).pages[1]).toEqual({
    src: '/b',
    label: 'Photo 2 of 3. Tap to close.',
    caption: '2 of 3',
  });
  expect(viewerPages({ photos: '["/a"]' }).pages).toEqual([{ src: '/a', label: 'Photo. Tap to close.' }]);
});

test('shows the poses of a check-in in the order of a scan', () => {
  // 'no list' is not JSON, so the check-in is used instead; 'odd' is no pose and gets no page.
  const { pages, start } = viewerPages({
    photos: 'no list',
    author: 'ana',
    scan: 's 1',
    side: 'back',
    poses: 'back|front|odd',
  });
  expect(pages.map(({ src, caption }) => [src, caption])).toEqual([
    ['/v2/media/checkins/ana/s%201/front', 'Front'],
    ['/v2/media/checkins/ana/s%201/back', 'Back'],
  ]);
  expect(start).toBe(1);
});
