import {
  FLEX_POSES,
  isFlexPose,
  POSE_LABEL,
  RELAXED_POSES,
  type ScanPose,
  STANDARD_FLEX_POSES,
} from '@brovik/shared';

import { storedTextFor } from '@/store';

export type FlexPose = (typeof FLEX_POSES)[number];

/** Seconds to get in place: for a run's first pose, and for every retake. */
export const PLACE_S = 10;
/** For a quarter turn. */
export const TURN_S = 5;
export const POSE_S = 8;

/** The flex poses that the user has chosen. */
export const flexPicks = storedTextFor('account', 'brovik.scan.flexPicks');

/** The flex poses that a stored text names; "1" stands for the standard ones. */
export function picksFrom(text?: string | null): FlexPose[] {
  if (text === '1') return [...STANDARD_FLEX_POSES];
  const named = (text ?? '').split(',');
  return FLEX_POSES.filter((pose) => named.includes(pose));
}

export const runPoses = (picks: readonly ScanPose[]): ScanPose[] => [
  ...RELAXED_POSES,
  ...FLEX_POSES.filter((pose) => picks.includes(pose)),
];

export const runSeconds = (flexPoses: number) => PLACE_S + TURN_S * 3 + POSE_S * flexPoses;

export function secondsFor(pose: ScanPose, retake: boolean): number {
  if (retake || pose === 'front') return PLACE_S;
  return isFlexPose(pose) ? POSE_S : TURN_S;
}

/** The side that one shows the camera. From each relaxed pose to the next it is a quarter turn to the right. */
type Side = (typeof RELAXED_POSES)[number];

const POSTURE: Record<ScanPose, [toward: Side, text: string]> = {
  front: ['front', 'Face the camera, arms relaxed at your sides.'],
  left: ['left', 'Arms relaxed at your sides.'],
  back: ['back', 'Arms relaxed at your sides.'],
  right: ['right', 'Arms relaxed at your sides.'],
  frontFlex: ['front', 'Both arms up, fists tight, quads tight, and hold it.'],
  frontLat: ['front', 'Fists on your waist, elbows forward, spread your back wide.'],
  absThigh: ['front', 'Hands behind your head, one leg forward, abs tight.'],
  mostMuscular: ['front', 'Lean in, fists together in front, everything tight.'],
  sideChest: ['left', 'Front arm bent, grab that wrist, chest up.'],
  sideTriceps: ['left', 'Arm straight down, hands locked behind you, triceps tight.'],
  backFlex: ['back', 'Arms up, one foot back on your toes: hamstring and calf tight.'],
  backLat: ['back', 'Fists on your waist, one foot back on your toes, spread your back wide.'],
};

const FACING: Record<Side, string> = {
  front: 'Face the camera.',
  left: 'Left side to the camera.',
  back: 'Back to the camera.',
  right: 'Right side to the camera.',
};
/** By the quarter turns to the right. */
const TURNS = ['', 'A quarter turn to your right.', 'Turn around.', 'A quarter turn to your left.'];

function turnFrom(before: ScanPose, pose: ScanPose): string {
  const quarters = RELAXED_POSES.indexOf(POSTURE[pose][0]) - RELAXED_POSES.indexOf(POSTURE[before][0]);
  return TURNS[(quarters + 4) % 4] ?? '';
}

/** What the user reads while the countdown to a pose runs. */
export function cue(
  pose: ScanPose,
  before: ScanPose | undefined,
  retake: boolean,
): { heading: string; line: string } {
  const [side, posture] = POSTURE[pose];
  const facing = `${FACING[side]} ${posture}`;
  if (isFlexPose(pose)) {
    const line = retake || !before ? facing : `${turnFrom(before, pose)} ${posture}`.trim();
    return { heading: POSE_LABEL[pose], line };
  }
  if (pose === 'front') return { heading: 'Step back into the outline', line: posture };
  return retake
    ? { heading: 'Step back into the outline', line: facing }
    : { heading: 'Turn a quarter to your right', line: posture };
}
