/*
 * Draws progress as two SVG circles of the same geometry: a full track and, above it, an accent
 * arc whose first dash is as long as the share done. The drawing lies behind the children, which
 * the outer view centres and which do not affect its size.
 */
import { clamp } from '@brovik/shared';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { light } from '../theme';

export interface RingProps {
  size: number;
  stroke?: number;
  /** From 0 to 1. */
  value: number;
  /** What makes progress, for screen readers. */
  'aria-label'?: string;
  children?: ReactNode;
}

/** Circular progress around its content. */
export function Ring({ size, stroke = 8, value, children, ...name }: RingProps) {
  // The arc and the value told to screen readers both use the clamped number, so 1.2 shows a full
  // ring and reads as 100.
  const shown = clamp(value, 0, 1);
  // A stroke straddles its path, so half of it lies outside the radius. With size 100 and stroke 8
  // the radius is 46 and the outer edge just meets 50, uncut.
  const radius = (size - stroke) / 2;
  // The way round the circle, used for both dash and gap. At radius 46 it is about 289, so a value
  // of 0.25 draws about 72, and the gap is long enough that no second dash appears.
  const length = 2 * Math.PI * radius;
  const circle = { cx: size / 2, cy: size / 2, r: radius, fill: 'none', strokeWidth: stroke };
  // At zero the accent circle is left out, because round caps would still show as a dot on a dash
  // without length.
  return (
    <View
      {...name}
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(shown * 100)}
      style={[styles.ring, { width: size, height: size }]}
    >
      <Svg width={size} height={size} style={styles.drawing}>
        <Circle {...circle} stroke={light.track} />
        {shown > 0 && (
          <Circle
            {...circle}
            stroke={light.accent}
            strokeLinecap="round"
            strokeDasharray={`${shown * length} ${length}`}
          />
        )}
      </Svg>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center' },
  // The ring starts at 12 o'clock.
  drawing: { ...StyleSheet.absoluteFill, transform: [{ rotate: '-90deg' }] },
});
