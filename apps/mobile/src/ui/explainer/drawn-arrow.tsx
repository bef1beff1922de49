import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Svg from 'react-native-svg';
import { easeOutCurve, keyframes, MovingView } from '../moving';
import { MovingLine } from '../moving-line';
import { light } from '../theme';
import { type Curve, curvedArrow, curveLength, type Point } from './curved-arrow';

/** Of the drawing's time, what the stem takes before the head shows. */
const STEM_SHARE = 0.96;
const NUDGE_MS = 380;

export interface DrawnArrowProps {
  curve: Curve;
  strokeWidth: number;
  /** Turned on once the arrow is on screen; the times count from there. */
  started: boolean;
  /** With it the arrow is there at once, and rests. */
  still: boolean;
  delay: number;
  duration: number;
  /** When the arrow moves toward its target and back, and how far. */
  nudgeDelay: number;
  nudge: Point;
  children?: ReactNode;
}

/** An arrow that draws itself across its container, then nudges toward what it points at. */
export function DrawnArrow({
  curve,
  strokeWidth,
  started,
  still,
  delay,
  duration,
  nudgeDelay,
  nudge,
  children,
}: DrawnArrowProps) {
  const { stem, head } = curvedArrow(...curve);
  const line = {
    full: started,
    fill: 'none',
    stroke: light.accent,
    strokeWidth,
    strokeLinecap: 'round' as const,
    strokeLinejoin: 'round' as const,
  };
  const stemMs = still ? 0 : duration * STEM_SHARE;
  const wait = still ? 0 : delay;
  const moves = started && !still;
  return (
    <MovingView
      style={[
        styles.layer,
        moves && [
          keyframes({
            '0%': { transform: [{ translateX: 0 }, { translateY: 0 }] },
            '50%': { transform: [{ translateX: nudge.x }, { translateY: nudge.y }] },
            '100%': { transform: [{ translateX: 0 }, { translateY: 0 }] },
          }),
          styles.nudge,
          { animationDelay: `${nudgeDelay}ms` },
        ],
      ]}
    >
      <Svg width="100%" height="100%" style={styles.drawing}>
        <MovingLine {...line} path={stem} length={curveLength(curve)} duration={stemMs} delay={wait} />
        <MovingLine
          {...line}
          path={head}
          length={30}
          duration={still ? 0 : duration - stemMs}
          delay={wait + stemMs}
        />
      </Svg>
      {children}
    </MovingView>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  nudge: { animationDuration: `${2 * NUDGE_MS}ms`, animationTimingFunction: easeOutCurve },
  drawing: { overflow: 'visible' },
});
