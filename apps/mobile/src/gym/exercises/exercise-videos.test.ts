/*
 * Checks the video table as the parser delivers it, and the links built from an entry. The first
 * two tests read the real rows, so an edit to the table can fail them.
 */
import { EXERCISES } from '@brovik/shared';
import { expect, test } from 'vitest';

import { EXERCISE_VIDEOS, embedUrl, thumbUrl, videoFor, watchUrl } from './exercise-videos';

test('every exercise but one has a video', () => {
  const without = EXERCISES.filter(({ id }) => !videoFor(id)).map(({ id }) => id);
  expect(without).toEqual(['machine_curl']);
  // Given the list above, an equal count leaves no room for a row whose id is no exercise's.
  expect(EXERCISE_VIDEOS.size).toBe(EXERCISES.length - 1);
  for (const [id, { videoId }] of EXERCISE_VIDEOS) expect(videoId, id).toMatch(/^[\w-]{11}$/);
});

test('a row keeps a title with a bar in it, and leaves out what is not known', () => {
  // toEqual takes an undefined key as absent, so the empty start column needs no mention here.
  expect(videoFor('incline_bench_press')).toEqual({
    videoId: 'SrqOu55lrYU',
    title: 'How To: Incline Barbell Bench Press | 3 GOLDEN RULES! (MADE BETTER!)',
    channel: 'ScottHermanFitness',
    durationSec: 334,
  });
  expect(videoFor('z_press')).toEqual({ videoId: '0fHdnBH9Gdo', channel: 'Buff Dudes Workouts' });
});

test('a video starts where its lesson does', () => {
  const video = { videoId: 'abcdefghijk', startSec: 12 };
  expect(embedUrl(video)).toMatch(/^https:\/\/[^/]+\/embed\/abcdefghijk\?.*&rel=0&start=12$/);
  expect(watchUrl(video)).toMatch(/^https:\/\/[^/]+\/watch\?v=abcdefghijk&t=12s$/);
  expect(thumbUrl(video)).toMatch(/\/vi\/abcdefghijk\/hqdefault\.jpg$/);
  expect(embedUrl({ videoId: 'abcdefghijk' })).toMatch(/rel=0$/);
  expect(watchUrl({ videoId: 'abcdefghijk' })).toMatch(/v=abcdefghijk$/);
});
