/*
 * Holds the display text for scan poses and for how far a check-in is shared. The Record types
 * make the compiler demand a label for each pose and sharing level.
 */
import type { ScanPose } from './scan-records';
import type { ScanShare } from './scan-share';

export const POSE_LABEL: Record<ScanPose, string> = {
  front: 'Front',
  left: 'Left side',
  back: 'Back',
  right: 'Right side',
  frontFlex: 'Front double biceps',
  frontLat: 'Front lat spread',
  absThigh: 'Abs and thigh',
  mostMuscular: 'Most muscular',
  sideChest: 'Side chest',
  sideTriceps: 'Side triceps',
  backFlex: 'Back double biceps',
  backLat: 'Back lat spread',
};

/** For badges on small photos. */
export const POSE_SHORT: Record<ScanPose, string> = {
  front: 'Front',
  left: 'Left',
  back: 'Back',
  right: 'Right',
  frontFlex: 'Front flex',
  frontLat: 'Front lat',
  absThigh: 'Abs',
  mostMuscular: 'Most musc.',
  sideChest: 'Side chest',
  sideTriceps: 'Side tri',
  backFlex: 'Back flex',
  backLat: 'Back lat',
};

/** How far a body check-in is shared. */
export const SHARE_LABEL: Record<ScanShare, string> = {
  private: 'Private',
  scores: 'Scores',
  photos: 'With photos',
};

/**
 * Runs from the least shared to the most. Unlike the records above, this list still compiles when
 * a new sharing level is left out of it.
 */
export const SHARE_OPTIONS = (['private', 'scores', 'photos'] as const).map((value) => ({
  value,
  label: SHARE_LABEL[value],
}));
