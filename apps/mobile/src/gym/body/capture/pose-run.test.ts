/*
 * Pins down the words of the cues, the order in which picks are read and the way photos of a lost
 * run are matched to poses. The cases use the real pose lists, so a change to their order or to
 * the standard picks shows up here.
 */
import type { ScanPose } from '@brovik/shared';
import { expect, test } from 'vitest';

import { lastRun, posesOfRun } from '../lost-run';
import { cue, picksFrom, runPoses } from './pose-run';

// Each row holds the pose, the one before it, whether it is a retake, then the heading and line
// expected. Turns are counted along front, left, back, right: from right to frontFlex is 0 - 3 =
// -3, and (-3 + 4) % 4 = 1, a quarter to the right. A retake names the side to show instead, since
// the user comes from the phone and not from the previous pose.
test.each<[ScanPose, ScanPose | undefined, boolean, string, string]>([
  ['back', 'left', false, 'Turn a quarter to your right', 'Arms relaxed at your sides.'],
  [
    'left',
    'front',
    true,
    'Step back into the outline',
    'Left side to the camera. Arms relaxed at your sides.',
  ],
  [
    'frontFlex',
    'right',
    false,
    'Front double biceps',
    'A quarter turn to your right. Both arms up, fists tight, quads tight, and hold it.',
  ],
  [
    'backFlex',
    'right',
    false,
    'Back double biceps',
    'A quarter turn to your left. Arms up, one foot back on your toes: hamstring and calf tight.',
  ],
  [
    'backLat',
    'absThigh',
    false,
    'Back lat spread',
    'Turn around. Fists on your waist, one foot back on your toes, spread your back wide.',
  ],
  [
    'sideTriceps',
    'sideChest',
    false,
    'Side triceps',
    'Arm straight down, hands locked behind you, triceps tight.',
  ],
  [
    'sideTriceps',
    'sideChest',
    true,
    'Side triceps',
    'Left side to the camera. Arm straight down, hands locked behind you, triceps tight.',
  ],
])('the cue to %s after %s, again: %s', (pose, before, retake, heading, line) => {
  expect(cue(pose, before, retake)).toEqual({ heading, line });
});

// The unknown name and the repeated one drop out because picksFrom filters its own list by the
// names given.
test('picks are read in the order of the run, whatever was stored', () => {
  expect(picksFrom('backLat,frontFlex,handstand,frontFlex')).toEqual(['frontFlex', 'backLat']);
  expect(picksFrom('1')).toEqual(['frontFlex', 'backFlex']);
  expect(runPoses(picksFrom(''))).toEqual(['front', 'left', 'back', 'right']);
});

// Each uri is its time in seconds. The photos at 0 and 300 stay out, which leaves six for four
// relaxed and two standard poses; without picks the same six still give four poses.
test('the pictures of a lost run are told from those before, and given their poses', () => {
  const shots = [0, 200, 210, 225, 240, 255, 260, 300].map((s) => ({ at: s * 1000, uri: `${s}` }));
  const run = lastRun(shots) ?? [];
  expect(run.map(({ uri }) => uri)).toEqual(['200', '210', '225', '240', '255', '260']);
  expect(posesOfRun(run.length, picksFrom('1'))).toHaveLength(6);
  expect(posesOfRun(run.length, [])).toEqual(['front', 'left', 'back', 'right']);
});
