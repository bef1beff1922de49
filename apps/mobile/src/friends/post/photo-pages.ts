import { clamp, POSE_LABEL, type ScanPose } from '@brovik/shared';

import { checkinPhotoPath } from '@/api/media';

import { checkinPoses } from './checkin-photo';

export interface ViewerParams {
  /** A list of media paths or addresses, as JSON, and the place to open at. */
  photos?: string;
  at?: string;
  /** Or else a check-in: whose, which, and the pose to open at. */
  author?: string;
  scan?: string;
  side?: string;
  poses?: string;
}

export interface ViewerPage {
  src: string;
  /** For screen readers. */
  label: string;
  /** Shown above the photo. */
  caption?: string;
}

function textsIn(json: string | undefined): string[] {
  try {
    const list: unknown = JSON.parse(json ?? '');
    return Array.isArray(list) ? list.filter((entry) => typeof entry === 'string') : [];
  } catch {
    return [];
  }
}

/** The photos that a link to the viewer asks for, and which of them shows first. A stray link asks for none. */
export function viewerPages({ photos, at, author, scan, side, poses }: ViewerParams) {
  const listed = textsIn(photos);
  const count = listed.length;
  if (count > 0) {
    const pages = listed.map((src, index): ViewerPage => {
      const place = count > 1 ? `${index + 1} of ${count}` : '';
      return { src, label: `Photo${place && ` ${place}`}. Tap to close.`, caption: place || undefined };
    });
    return { pages, start: clamp(Math.trunc(Number(at)) || 0, 0, count - 1) };
  }
  if (!author || !scan) return { pages: [], start: 0 };
  const shown = checkinPoses(poses);
  const pages = shown.map((pose, index): ViewerPage => {
    const place = shown.length > 2 ? ` · ${index + 1} of ${shown.length}` : '';
    return {
      src: checkinPhotoPath(author, scan, pose),
      label: `${POSE_LABEL[pose]} photo. Tap to close.`,
      caption: POSE_LABEL[pose] + place,
    };
  });
  return {
    pages,
    start: Math.max(0, shown.indexOf(side as ScanPose)),
  };
}
