import type { TimelapsePreviewProps } from './timelapse-preview';

/** A browser has no recorder. */
export const TimelapsePreview = (_: TimelapsePreviewProps) => null;
