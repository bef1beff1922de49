import type { ScanPose } from '@brovik/shared';

import type { PosePhotos } from '../scan-photos';
import { PLACE_S, secondsFor } from './pose-run';

/** Where a timed run stands. `shots` are the photos so far. */
export type CaptureStep =
  | { is: 'count'; pose: ScanPose; left: number; paused: boolean; retake: boolean; shots: PosePhotos }
  | { is: 'shoot'; pose: ScanPose; retake: boolean; shots: PosePhotos }
  | { is: 'review'; photos: PosePhotos };

const countTo = (pose: ScanPose, shots: PosePhotos, retake = false): CaptureStep => ({
  is: 'count',
  pose,
  left: secondsFor(pose, retake),
  paused: false,
  retake,
  shots,
});

export const FIRST_STEP = countTo('front', {});

/** Every second of the countdown shows; then the photo is taken. */
export function afterSecond(step: CaptureStep): CaptureStep {
  if (step.is !== 'count' || step.paused) return step;
  const { pose, retake, shots, left } = step;
  return left <= 1 ? { is: 'shoot', pose, retake, shots } : { ...step, left: left - 1 };
}

/** On to the first pose without a photo. A picture that failed leaves the run waiting for the user. */
export function afterPicture(step: CaptureStep, poses: readonly ScanPose[], uri?: string): CaptureStep {
  if (step.is !== 'shoot') return step;
  const { pose, retake } = step;
  if (!uri) return { is: 'count', pose, left: PLACE_S, paused: true, retake, shots: step.shots };
  const shots = { ...step.shots, [pose]: uri };
  const next = poses.find((each) => !shots[each]);
  return next ? countTo(next, shots) : { is: 'review', photos: shots };
}

export const pausedOrOn = (step: CaptureStep): CaptureStep =>
  step.is === 'count' ? { ...step, paused: !step.paused } : step;

export const retakeOf = (step: CaptureStep, pose: ScanPose): CaptureStep =>
  step.is === 'review' ? countTo(pose, step.photos, true) : step;
