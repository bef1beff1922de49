/*
 * Tests the comparison of two check-ins, the chart points made from a list of them, and the text
 * for a pose that isn't there. The tests share two fixtures, `march` and `april`, which differ in
 * muscles, confidence and poses. Both are parsed by the schema, so one that doesn't fit it fails
 * before any test runs.
 */
import { type BodyScan, BodyScanSchema, type GymMuscle, type ScanPose } from '@brovik/shared';
import { expect, test } from 'vitest';

import { changeOf, scorePoints, weightPoints } from '../history/scan-points';
import { missingPoseText, muscleChanges, unseenMuscles } from './comparison';

type Scores = Partial<Record<GymMuscle, [score: number, confidence?: number]>>;

/**
 * Confidence is 0.9 unless given, and front and back are always among the poses.
 */
const scan = (date: string, scores: Scores, poses: ScanPose[] = []): BodyScan =>
  BodyScanSchema.parse({
    id: date,
    date,
    createdAt: `${date}T08:00:00.000Z`,
    overall: 50,
    muscles: Object.fromEntries(
      Object.entries(scores).map(([muscle, [score, confidence = 0.9]]) => [muscle, { score, confidence }]),
    ),
    photoHash: Object.fromEntries(['front', 'back', ...poses].map((pose) => [pose, pose])),
  });

/**
 * Glutes at 0.39 here and abs at 0.2 in April count as not seen, although they have a score.
 */
const march = scan('2026-03-01', { chest: [50], lats: [40], quads: [70], abs: [60], glutes: [50, 0.39] });
const april = scan('2026-04-01', { chest: [55], lats: [45], quads: [68], abs: [60, 0.2], calves: [40] }, [
  'left',
  'frontFlex',
]);

test('the biggest gain comes first, and a muscle that was not seen twice has none', () => {
  // Lats and chest both gain 5. The tie goes by label, not by key, which would put chest first.
  expect(muscleChanges(march, april).map(({ muscle, from, to }) => [muscle, to - from])).toEqual([
    ['lats', 5],
    ['chest', 5],
    ['quads', -2],
  ]);
  const unseen = unseenMuscles(march, april);
  expect(unseen.filter(({ once }) => once).map(({ muscle }) => muscle)).toEqual(['abs', 'calves']);
  expect(unseen).toContainEqual({ muscle: 'glutes', once: false });
});

test('a check-in that did not see the muscle, or has no weight near, gives its chart no point', () => {
  const scans = [april, march];
  expect(changeOf(scorePoints(scans, 'chest'))).toEqual({ by: 5, since: '2026-03-01' });
  expect(scorePoints(scans, 'calves')).toEqual([{ date: '2026-04-01', value: 40 }]);
  const weights = [
    { date: '2026-02-22', weightLb: 182 },
    { date: '2026-03-26', weightLb: 180 },
  ];
  // The weight of 26 March is six days before the April scan and counts for it; that of 22
  // February is seven days before the March scan and doesn't.
  expect(weightPoints(scans, weights, 'lb')).toEqual([{ date: '2026-04-01', value: 180 }]);
});

test.each<[BodyScan, ScanPose, string]>([
  [march, 'frontFlex', 'No flex poses in this check-in'],
  [march, 'left', 'This check-in has front and back only'],
  [april, 'backFlex', 'Not in this check-in'],
  [april, 'right', 'Not in this check-in'],
])('why $date shows no %s', (of, pose, text) => {
  expect(missingPoseText(of, pose)).toBe(text);
});
