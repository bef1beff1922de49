/*
 * Draws a run's route as a single line, scaled to the box it is given. The box is laid out first
 * and reports its width, and only then are the points computed and drawn.
 */
import type { GymWorkout } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';
import Svg, { Polyline } from 'react-native-svg';

import { light } from '@/ui';

import { routePoints } from './chart-shapes';
import { useWidth } from './use-width';

/** The way that a run took, without a map beneath it. */
export function RouteTrace({
  route,
  height = 180,
}: {
  /**
   * With fewer than two points there is no line, and the box stays empty.
   */
  route: NonNullable<GymWorkout['route']>;
  height?: number;
}) {
  // The box has its height from the start, so nothing below it moves when the line appears.
  const { width, onLayout } = useWidth();
  return (
    <View onLayout={onLayout} style={[styles.box, { height }]}>
      {width > 0 && route.length > 1 && (
        <Svg width={width} height={height} aria-hidden>
          <Polyline
            points={routePoints(route, width, height)
              .map(([x, y]) => `${x.toFixed(1)},${y.toFixed(1)}`)
              .join(' ')}
            fill="none"
            stroke={light.accent}
            strokeWidth={4}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </Svg>
      )}
    </View>
  );
}

/**
 * `overflow` cuts the drawing at the rounded corners.
 */
const styles = StyleSheet.create({
  box: { borderRadius: 12, borderCurve: 'continuous', overflow: 'hidden', backgroundColor: light.sunken },
});
