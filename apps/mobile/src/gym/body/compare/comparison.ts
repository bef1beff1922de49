import {
  type BodyScan,
  GYM_MUSCLE_LABEL,
  isFlexPose,
  SCAN_POSES,
  type ScanPose,
  scanPoses,
  TARGET_MUSCLES,
  type TargetMuscle,
} from '@brovik/shared';

import { seen } from '../scores';

export interface MuscleChange {
  muscle: TargetMuscle;
  from: number;
  to: number;
}

/** The muscles that both check-ins saw, the biggest gain first. */
export const muscleChanges = (earlier: BodyScan, later: BodyScan): MuscleChange[] =>
  TARGET_MUSCLES.flatMap((muscle) => {
    const [from, to] = [seen(earlier, muscle), seen(later, muscle)];
    return from && to ? [{ muscle, from: from.score, to: to.score }] : [];
  }).sort(
    (a, b) =>
      b.to - b.from - (a.to - a.from) || GYM_MUSCLE_LABEL[a.muscle].localeCompare(GYM_MUSCLE_LABEL[b.muscle]),
  );

/** The muscles that one of them didn't see, and whether the other did. */
export const unseenMuscles = (earlier: BodyScan, later: BodyScan) =>
  TARGET_MUSCLES.flatMap((muscle) => {
    const times = [earlier, later].filter((scan) => seen(scan, muscle)).length;
    return times < 2 ? [{ muscle, once: times === 1 }] : [];
  });

/** The poses that either of them has. */
export const posesToCompare = (earlier: BodyScan, later: BodyScan): ScanPose[] =>
  SCAN_POSES.filter((pose) => scanPoses(earlier).includes(pose) || scanPoses(later).includes(pose));

/** Why a check-in shows nothing of a pose. */
export function missingPoseText(scan: BodyScan, pose: ScanPose): string {
  const poses = scanPoses(scan);
  if (isFlexPose(pose))
    return poses.some(isFlexPose) ? 'Not in this check-in' : 'No flex poses in this check-in';
  return poses.includes('left') ? 'Not in this check-in' : 'This check-in has front and back only';
}
