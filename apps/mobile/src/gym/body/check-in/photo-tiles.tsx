import { POSE_LABEL, POSE_SHORT, type ScanPose } from '@brovik/shared';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { light, Photo, Press, T } from '@/ui';

const IN_A_ROW = 4;

/** Behind a check-in photo, which may be narrower than its frame. */
export const PHOTO_BACKDROP = '#2A2A33';

interface PhotoTileProps {
  pose: ScanPose;
  uri: string;
  height: number;
}

export const PhotoTile = ({ pose, uri, height }: PhotoTileProps) => (
  <View style={[styles.photo, { height }]}>
    <Photo source={{ uri }} label={`${POSE_LABEL[pose]} photo`} style={StyleSheet.absoluteFill} />
    <PoseBadge label={POSE_SHORT[pose]} />
  </View>
);

/** A word on a photo's corner. */
export const PoseBadge = ({ label }: { label: string }) => (
  <View style={styles.badge}>
    <T numberOfLines={1} style={styles.badgeText}>
      {label}
    </T>
  </View>
);

interface TileRowProps {
  poses: readonly ScanPose[];
  tile: (pose: ScanPose) => ReactNode;
}

/** Four to a row; a short last row keeps the grid. */
export function TileRow({ poses, tile }: TileRowProps) {
  const rows = Array.from({ length: Math.max(1, Math.ceil(poses.length / IN_A_ROW)) }, (_, row) => row);
  return (
    <View style={styles.rows}>
      {rows.map((row) => (
        <View key={row} style={styles.row}>
          {Array.from({ length: IN_A_ROW }, (_, column) => {
            const pose = poses[row * IN_A_ROW + column];
            return (
              <View key={pose ?? column} style={styles.cell}>
                {pose && tile(pose)}
              </View>
            );
          })}
        </View>
      ))}
    </View>
  );
}

interface TileBtnProps {
  pose: ScanPose;
  /** For screen readers; it holds the words below the tile. */
  label: string;
  disabled?: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** A tile to press, with its pose written below. */
export const TileBtn = ({ pose, label, disabled, onPress, children }: TileBtnProps) => (
  <Press
    aria-label={label}
    disabled={disabled}
    onPress={onPress}
    style={[styles.button, disabled && styles.disabled]}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.pressed}
  >
    {children}
    <PoseCaption pose={pose} />
  </Press>
);

/** A pose's name below its tile, small enough for a quarter of the width. */
export const PoseCaption = ({ pose, strong }: { pose: ScanPose; strong?: boolean }) => (
  <T muted={!strong} center numberOfLines={2} style={[styles.caption, strong && styles.strong]}>
    {POSE_LABEL[pose]}
  </T>
);

const styles = StyleSheet.create({
  photo: {
    borderRadius: 12,
    borderCurve: 'continuous',
    overflow: 'hidden',
    backgroundColor: PHOTO_BACKDROP,
  },
  badge: {
    position: 'absolute',
    top: 5,
    left: 5,
    maxWidth: '90%',
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 6,
    backgroundColor: 'rgba(0,0,0,0.55)',
    pointerEvents: 'none',
  },
  badgeText: { color: light.onAccent, fontSize: 10, lineHeight: 13, fontWeight: '700' },
  rows: { gap: 12 },
  row: { flexDirection: 'row', gap: 8 },
  cell: { flex: 1, minWidth: 0 },
  button: { gap: 5, borderRadius: 12 },
  caption: { fontSize: 11, lineHeight: 14 },
  strong: { fontWeight: '600' },
  disabled: { opacity: 0.6 },
  hovered: { opacity: 0.9 },
  pressed: { transform: [{ scale: 0.97 }] },
});
