/*
 * Finds the photos of a scan that are on this device and shows them in a viewer, where a tap on a
 * date changes to another check-in. The pose last looked at is carried over to the next date.
 */
import { type BodyScan, type ScanPose, scanPoses } from '@brovik/shared';
import { useRef, useState } from 'react';

import { shortDate } from '@/gym/session';

import type { PosePhoto } from '../check-in/review-tiles';
import type { KeptPhotos } from '../use-kept-photos';
import { ScanPhotoViewer } from './photo-viewer';

export interface HistoryStart {
  scanId: string;
  pose?: ScanPose;
}

interface HistoryViewerProps {
  /** Newest first. */
  scans: readonly BodyScan[];
  kept: KeptPhotos;
  start: HistoryStart;
  onClose: () => void;
}

/** The photos of a scan that are on this device. */
export const photosHere = (scan: BodyScan, kept: KeptPhotos): PosePhoto[] =>
  scanPoses(scan).flatMap((pose) => {
    const uri = kept[scan.id]?.[pose];
    return uri ? [{ pose, uri }] : [];
  });

/** The photos of one check-in, and at a tap the same pose at another date. */
export function ScanHistoryViewer({ scans, kept, start, onClose }: HistoryViewerProps) {
  const [current, setCurrent] = useState(start.scanId);
  // A ref is enough, since turning a page needs no render here; the value is read when a new date
  // causes one.
  const pose = useRef(start.pose);
  const withPhotos = scans.filter((scan) => photosHere(scan, kept).length > 0);
  // A scan without photos here gives way to the newest that has some. If none has, nothing is
  // drawn.
  const shown = withPhotos.find(({ id }) => id === current) ?? withPhotos[0];
  if (!shown) return null;
  const photos = photosHere(shown, kept);
  // A pose that is unset or absent gives -1, which becomes the first photo. The dates run from
  // oldest to newest, the reverse of `scans`.
  return (
    <ScanPhotoViewer
      photos={photos}
      at={Math.max(
        0,
        photos.findIndex((photo) => photo.pose === pose.current),
      )}
      listKey={shown.id}
      title={shortDate(shown.date)}
      dates={withPhotos.toReversed().map(({ id, date }) => ({
        key: id,
        label: shortDate(date),
        on: id === shown.id,
        onPress: () => setCurrent(id),
      }))}
      onPage={(page) => {
        pose.current = page;
      }}
      onClose={onClose}
    />
  );
}
