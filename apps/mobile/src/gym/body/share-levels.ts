import type { ScanShare } from '@brovik/shared';

/** How far a body check-in is shared. */
export const SHARE_LABEL: Record<ScanShare, string> = {
  private: 'Private',
  scores: 'Scores',
  photos: 'With photos',
};

export const SHARE_OPTIONS = (['private', 'scores', 'photos'] as const).map((value) => ({
  value,
  label: SHARE_LABEL[value],
}));
