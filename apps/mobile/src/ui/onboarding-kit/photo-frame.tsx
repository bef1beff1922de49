/*
 * Shows a photo, or the children in its place, in a rounded frame of fixed size, with an optional
 * lock badge on top. The frame clips what it holds, so the picture needs no corners of its own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon } from '../icons/icon';
import { Picture } from '../picture';
import { light } from '../theme';

export type PhotoFrameProps = {
  /**
   * While this is missing or empty, the children are drawn instead.
   */
  uri?: string;
  width: number;
  height: number;
  radius?: number;
  /** Marks the photo as private. */
  locked?: boolean;
  /** Shown while there is no photo. */
  children?: ReactNode;
};

/**
 * The badge does not depend on the photo: a locked frame shows it over the children too. It comes
 * last so that it is drawn above the picture.
 */
export const PhotoFrame = ({ uri, width, height, radius = 14, locked, children }: PhotoFrameProps) => (
  <View style={[styles.frame, { width, height, borderRadius: radius }]}>
    {uri ? <Picture source={{ uri }} fit="cover" /> : children}
    {locked && (
      <View style={styles.badge}>
        <BrovikIcon name="lock" size={13} color={light.accent} />
      </View>
    )}
  </View>
);

/**
 * The badge is placed from the frame's edges and so leaves the centred content where it is. It
 * must stay inside the frame, whose `overflow` would cut it off. Its radius of 11 is half of 22,
 * which makes it a circle.
 */
const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderCurve: 'continuous',
    backgroundColor: light.sunken,
  },
  badge: {
    position: 'absolute',
    right: 4,
    bottom: 4,
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.surface,
    boxShadow: light.l1,
  },
});
