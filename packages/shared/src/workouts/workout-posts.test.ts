/*
 * Checks the short texts in which a post's summary carries muscles, best sets, cardio and photos.
 * Writing is tested from exercise logs, and reading from hand-written texts that include damaged
 * entries. A reader drops or blanks a bad entry and keeps the rest, and a value that is not text
 * reads as an empty list.
 */
import { describe, expect, it } from 'vitest';
import type { CardioBlock } from './cardio-records';
import { lift, sets } from './test-workouts';
import {
  decodePostBest,
  decodePostMuscles,
  encodePostBest,
  encodePostMuscles,
  liftPhotoIds,
  photoShapes,
  postCardioFields,
  shapesText,
} from './workout-posts';

describe('the muscles of a post', () => {
  // Three bench sets give the chest 3 and its helpers 1.5; two pull-up sets give the lats 2 and
  // their helpers 1. The sort is stable, so equal counts stay in the order in which they were
  // counted.
  it('come with their sets, the most trained first', () => {
    const text = encodePostMuscles([lift('bench_press', 3), lift('pull_up', 2)]);
    expect(text).toBe('chest:3,lats:2,delts:1.5,triceps:1.5,biceps:1,rear_delts:1,forearms:1');
    expect(decodePostMuscles(text)[2]).toEqual({ muscle: 'delts', sets: 1.5 });
  });

  it('are none for warm-ups, cardio and unknown lifts', () => {
    const warmup = lift('bench_press', sets([45, 10, { kind: 'warmup' }]));
    expect(encodePostMuscles([warmup, lift('Treadmill run'), lift('Zorbing')])).toBeUndefined();
  });

  it('are read without what makes no sense', () => {
    expect(decodePostMuscles('chest:3,neck:2,lats:0,quads:x')).toEqual([{ muscle: 'chest', sets: 3 }]);
    for (const value of ['', 3, undefined]) expect(decodePostMuscles(value)).toEqual([]);
  });
});

// Among equal weights more reps win, and the undone 200 is passed over. The bar in "Curl | heavy"
// becomes a space, since it separates entries. Assisted pull-ups count as 0 weight, so there reps
// alone decide.
describe('the best sets of a post', () => {
  it.each([
    ['Bench press', sets([100, 8], [105, 5], [105, 6], [200, 1, { done: false }]), 'Bench press~105~6'],
    ['Curl | heavy', sets([30, 8]), 'Curl   heavy~30~8'],
    ['Pull-ups', sets([0, 12], [0, 15]), 'Pull-ups~0~15'],
    ['Assisted pull-up', sets([60, 12], [50, 9]), 'Assisted pull-up~0~12'],
    ['Treadmill run', sets([0, 1]), undefined],
    ['Squat', sets([45, 10, { kind: 'warmup' }]), undefined],
  ])('of %s', (name, done, expected) => {
    expect(encodePostBest([lift(name, done)])).toBe(expected);
  });

  it('are read without what is damaged', () => {
    expect(decodePostBest('Squat~225~5|~100~5|Row~abc~8')).toEqual([
      { name: 'Squat', weightLb: 225, reps: 5 },
    ]);
    for (const value of ['', true]) expect(decodePostBest(value)).toEqual([]);
  });
});

// Heart rate and distance appear only when the block has them; two blocks give nothing at all.
it('shows the cardio of a post with one block', () => {
  const block: CardioBlock = { name: 'Easy run', type: 'run', placement: 'warmup', minutes: 10 };
  expect(postCardioFields([block])).toEqual({ cardioWhen: 'warmup', cardioType: 'run' });
  expect(postCardioFields([{ ...block, avgHr: 140, distanceMi: 1.2 }])).toMatchObject({
    cardioHr: 140,
    cardioMi: 1.2,
  });
  for (const cardio of [undefined, [], [block, block]]) expect(postCardioFields(cardio)).toEqual({});
});

// Ids lose their gaps, but shapes keep theirs as undefined, because a shape is matched to its
// photo by position.
it('keeps photos and their shapes side by side', () => {
  expect(liftPhotoIds({ photos: 'a1,,b2' })).toEqual(['a1', 'b2']);
  expect(liftPhotoIds({ photos: true })).toEqual([]);
  expect(photoShapes({ shapes: '0.75,,1.333,-1' })).toEqual([0.75, undefined, 1.333, undefined]);
  expect(photoShapes({})).toEqual([]);
  expect(shapesText([0.75, undefined, 1.3333333])).toBe('0.75,,1.333');
});
