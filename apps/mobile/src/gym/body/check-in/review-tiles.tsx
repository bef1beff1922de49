/*
 * Lays out a check-in's photos as pressable tiles, split into relaxed and flexed, and reports the
 * pose that was pressed. It holds no state: the parent owns the photos and opens the viewer.
 */
import { isFlexPose, POSE_LABEL, type ScanPose } from '@brovik/shared';

import { T } from '@/ui';

import { PhotoTile, TileBtn, TileRow } from './photo-tiles';

export interface PosePhoto {
  pose: ScanPose;
  uri: string;
}

interface ReviewTilesProps {
  /**
   * Expects one photo for a pose, since tiles find their photo by pose and the first match wins.
   */
  photos: readonly PosePhoto[];
  /** Names the relaxed poses also where there are no others. */
  headed?: boolean;
  disabled: boolean;
  onOpen: (pose: ScanPose) => void;
}

/** A check-in's photos before they are scored: the relaxed poses, then the flexed ones. */
export function ReviewTiles({ photos, headed, disabled, onOpen }: ReviewTilesProps) {
  const relaxed = photos.filter(({ pose }) => !isFlexPose(pose));
  const flexed = photos.filter(({ pose }) => isFlexPose(pose));
  // `TileRow` passes on only the pose, so the tile looks up its address in the same list that the
  // poses came from.
  const row = (shown: readonly PosePhoto[]) => (
    <TileRow
      poses={shown.map(({ pose }) => pose)}
      tile={(pose) => (
        <TileBtn
          pose={pose}
          label={`${POSE_LABEL[pose]} photo. Open full screen`}
          disabled={disabled}
          onPress={() => onOpen(pose)}
        >
          <PhotoTile pose={pose} uri={shown.find((photo) => photo.pose === pose)?.uri ?? ''} height={150} />
        </TileBtn>
      )}
    />
  );
  return (
    <>
      {(headed || flexed.length > 0) && <T v="h3">Relaxed</T>}
      {row(relaxed)}
      {flexed.length > 0 && (
        <>
          <T v="h3">Flexed</T>
          {row(flexed)}
        </>
      )}
    </>
  );
}
