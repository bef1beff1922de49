import { createHash } from 'node:crypto';
import {
  type BodyScan,
  clamp,
  GYM_MUSCLES,
  type GymMuscle,
  type ScanMuscle,
  type ScanPose,
  scanPoses,
} from '@brovik/shared';

/*
 * This backend can't judge a body. It gives steady figures made from the photos: the same ones score the same, and
 * the next check-in lies near the last.
 */

/** The poses in which a muscle can be seen. */
const SEEN_IN: Record<GymMuscle, readonly ScanPose[]> = {
  traps: ['back', 'backFlex', 'backLat', 'mostMuscular'],
  delts: ['front', 'left', 'right', 'back', 'frontFlex', 'mostMuscular'],
  rear_delts: ['back', 'left', 'right', 'backFlex', 'backLat'],
  chest: ['front', 'left', 'right', 'frontFlex', 'sideChest', 'mostMuscular'],
  biceps: ['front', 'frontFlex', 'backFlex', 'sideChest'],
  triceps: ['back', 'left', 'right', 'sideTriceps', 'backFlex'],
  forearms: ['front', 'back', 'frontFlex', 'mostMuscular'],
  abs: ['front', 'absThigh', 'frontFlex'],
  obliques: ['front', 'absThigh'],
  lats: ['back', 'frontLat', 'backLat', 'backFlex'],
  lower_back: ['back', 'backFlex'],
  glutes: ['back', 'left', 'right', 'backFlex', 'backLat'],
  quads: ['front', 'left', 'right', 'frontFlex', 'absThigh'],
  adductors: ['absThigh'],
  hamstrings: ['back', 'left', 'right', 'backFlex', 'sideChest'],
  calves: ['back', 'left', 'right', 'backFlex', 'backLat'],
};

const [UNSEEN, ONCE_SEEN, EACH_MORE, SUREST] = [0.2, 0.55, 0.1, 0.95];
const [LOWEST, SPREAD] = [34, 48];
/** How far a score may fall and rise from one check-in to the next. */
const [FALL, RISE] = [2, 6];

const seenIn = (muscle: GymMuscle, poses: readonly ScanPose[]) =>
  poses.filter((pose) => SEEN_IN[muscle].includes(pose));

type Scored = Pick<BodyScan, 'photoHash'>;

/** Each muscle's score by the hashes of the photos. */
export function scoreMuscles(scan: Scored, before?: Pick<BodyScan, 'muscles'>): BodyScan['muscles'] {
  const poses = scanPoses(scan);
  const photos = poses.map((pose) => scan.photoHash?.[pose]).join();
  const scored = GYM_MUSCLES.map((muscle): [GymMuscle, ScanMuscle] => {
    const [byte = 0] = createHash('sha256').update(`${muscle} ${photos}`).digest();
    const last = before?.muscles[muscle]?.score;
    const score =
      last === undefined ? LOWEST + (byte % SPREAD) : clamp(last - FALL + (byte % (FALL + RISE + 1)), 0, 100);
    const times = seenIn(muscle, poses).length;
    const confidence = times === 0 ? UNSEEN : Math.min(SUREST, ONCE_SEEN + EACH_MORE * (times - 1));
    return [muscle, { score, confidence }];
  });
  return withReasons(Object.fromEntries(scored), poses);
}

const POSE_WORDS: Partial<Record<ScanPose, string>> = {
  front: 'front',
  left: 'left',
  back: 'back',
  right: 'right',
};

/** The same scores with a line to each. */
export function withReasons(muscles: BodyScan['muscles'], poses: readonly ScanPose[]): BodyScan['muscles'] {
  return Object.fromEntries(
    Object.entries(muscles).map(([muscle, result]) => {
      const seen = seenIn(muscle as GymMuscle, poses);
      const sides = seen.flatMap((pose) => POSE_WORDS[pose] ?? []);
      const flexed = seen.length - sides.length;
      const from = [...sides, ...(flexed > 0 ? ['flexed'] : [])].join(', ');
      const reason = `Seen in your ${from} photos. A practice score: this local backend can't judge a body.`;
      return [muscle, seen.length > 0 ? { ...result, reason } : result];
    }),
  );
}
