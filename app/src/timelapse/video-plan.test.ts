/*
 * Checks how pictures and pauses are laid out as shots, and how a pause's length reads. Pictures
 * carry their index in `s`, so `shown` can turn a plan back into plain numbers; the pauses looked
 * for there are 7000 and up, beyond any picture's index.
 */
import { expect, test } from 'vitest';
import type { ComposeJob } from './film';
import { pauseLabel, planVideo } from './video-plan';

const pictures = (count: number): ComposeJob['frames'] =>
  Array.from({ length: count }, (_, i) => ({ s: String(i), c: null }));

/** What is shown, a pause by its length. */
const shown = (frames: ComposeJob['frames']) =>
  planVideo(frames)?.map((shot) => ('pause' in shot ? shot.pause : Number(shot.picture.s)));

test('a film lasts ten to twenty seconds, and fewer than thirty pictures make none', () => {
  expect(planVideo([...pictures(29), { s: null, c: null }, { pause: 60 }])).toBeNull();
  // At 30 frames a second, 300 is the lower bound of ten seconds and 600 the upper one of twenty;
  // 450 lies between and stays.
  expect([30, 100, 450, 1000].map((count) => shown(pictures(count))?.length)).toEqual([300, 300, 450, 600]);
  expect(shown(pictures(100))?.slice(0, 5)).toEqual([0, 0, 0, 1, 1]);
  // Frame 599 of 600 shows picture floor(599 × 1000 / 600) = 998, so the last picture is skipped.
  expect(shown(pictures(1000))?.at(-1)).toBe(998);
  expect(planVideo(pictures(100))?.findIndex((shot) => 'poster' in shot && shot.poster)).toBe(150);
});

test('pauses show after the picture before them, one after another', () => {
  const [first, ...rest] = pictures(300);
  const frames = [{ pause: 7000 }, first, { pause: 8000 }, { pause: 9000 }, ...rest] as ComposeJob['frames'];
  expect(shown(frames)?.slice(0, 5)).toEqual([0, 7000, 8000, 9000, 1]);
  // This pause waits for picture 999, which the thinned film never reaches.
  expect(shown([...pictures(1000), { pause: 7000 }])).not.toContain(7000);
});

test.each([
  [45, '45 s'],
  [90, '2 min'],
  [3570, '1 h'],
  [4500, '1 h 15 min'],
])('a pause of %i s reads "%s"', (sec, label) => {
  expect(pauseLabel(sec)).toBe(label);
});
