/*
 * Shows one pose of two check-ins in frames of equal height. `PosePair` remembers the ratio of
 * each photo, which a `PoseFrame` reports once it is known, and gives each frame its shape in
 * return. A frame without the photo says whether the check-in lacks the pose or the photo isn't on
 * this device.
 */
import { type BodyScan, POSE_LABEL, type ScanPose, scanPoses } from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { shortDate } from '@/gym/session';
import { THIS_DEVICE } from '@/native/this-device';
import { frameShape, PhotoTag, type Shape } from '@/photos';
import { Photo, T } from '@/ui';

import { PHOTO_BACKDROP } from '../check-in/photo-tiles';
import { photosHere } from '../history/history-viewer';
import type { KeptPhotos } from '../use-kept-photos';
import { missingPoseText } from './comparison';

interface PosePairProps {
  earlier: BodyScan;
  later: BodyScan;
  kept?: KeptPhotos;
  pose: ScanPose;
}

/**
 * Both parts are needed: the same pose can have another ratio in another check-in, and the poses
 * of one check-in can differ too.
 */
const shapeKey = (scan: BodyScan, pose: ScanPose) => `${scan.id} ${pose}`;

/** The same pose of two check-ins, equally high. */
export function PosePair({ earlier, later, kept, pose }: PosePairProps) {
  // Held here alone: what is remembered of photos elsewhere outlives the session.
  const [shapes, setShapes] = useState<Readonly<Record<string, Shape>>>({});
  // The frames are keyed by side, since both sides may hold the same scan and its id would then be
  // a duplicate key. Ratios are added to the latest known ones, so photos that report in quick
  // succession don't overwrite each other.
  return (
    <View style={styles.pair}>
      {[earlier, later].map((scan, side) => (
        <PoseFrame
          key={side === 0 ? 'earlier' : 'later'}
          scan={scan}
          kept={kept}
          pose={pose}
          shape={frameShape([shapes[shapeKey(scan, pose)]])}
          onShape={(of, shape) => setShapes((known) => ({ ...known, [shapeKey(scan, of)]: shape }))}
        />
      ))}
    </View>
  );
}

interface PoseFrameProps {
  scan: BodyScan;
  kept?: KeptPhotos;
  pose: ScanPose;
  shape: Shape;
  onShape: (pose: ScanPose, shape: Shape) => void;
}

/**
 * While `kept` is undefined the photos haven't been looked up yet, so a pose that the check-in has
 * gets no reason.
 */
function whyEmpty(scan: BodyScan, pose: ScanPose, kept?: KeptPhotos): string | undefined {
  if (!scanPoses(scan).includes(pose)) return missingPoseText(scan, pose);
  return kept && `Not on ${THIS_DEVICE}`;
}

function PoseFrame({ scan, kept, pose, shape, onShape }: PoseFrameProps) {
  const photos = kept ? photosHere(scan, kept) : [];
  const isHere = photos.some((photo) => photo.pose === pose);
  const day = shortDate(scan.date);
  const name = POSE_LABEL[pose].toLowerCase();
  // Growing by the ratio from a basis of 0 is what makes the heights equal. Ratios of 0.75 and 0.5
  // share 250 of width as 150 and 100, and both frames are 200 high.
  return (
    <View
      role="img"
      aria-label={
        isHere ? `${day} ${name} photo, kept on ${THIS_DEVICE}` : `${day}, no ${name} photo on ${THIS_DEVICE}`
      }
      style={[styles.frame, { flexGrow: shape, aspectRatio: shape }]}
    >
      {/* All of them, so that another pose shows without loading. */}
      {photos.map((photo) => (
        <Photo
          key={`${scan.id} ${photo.pose}`}
          source={{ uri: photo.uri }}
          fit="contain"
          onRatio={(ratio) => onShape(photo.pose, ratio)}
          style={[StyleSheet.absoluteFill, { opacity: photo.pose === pose ? 1 : 0 }]}
        />
      ))}
      {!isHere && (
        <T v="cap" center style={styles.missing}>
          {whyEmpty(scan, pose, kept)}
        </T>
      )}
      <PhotoTag label={`${day} · ${Math.round(scan.overall)}`} style={styles.caption} />
    </View>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 10 },
  frame: {
    flexBasis: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    borderCurve: 'continuous',
    overflow: 'hidden',
    backgroundColor: PHOTO_BACKDROP,
  },
  missing: { paddingHorizontal: 12, color: 'rgba(255,255,255,0.75)' },
  caption: { top: 8, left: 8 },
});
