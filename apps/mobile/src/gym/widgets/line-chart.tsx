/*
 * Draws a series of numbers as a line over a fading area, with a dot on the last value. The box is
 * laid out first to measure its width; that width goes to `linePoints`, whose points give the
 * line, the area and the dot. Until the width is positive, or when there are no values, the box
 * stays empty at its full height.
 */
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Path, Polyline, Stop } from 'react-native-svg';

import { light, T } from '@/ui';

import { linePoints } from './chart-shapes';
import { useWidth } from './use-width';

export interface LineChartProps {
  values: readonly number[];
  height?: number;
  /** What stands below the first value and the last. */
  ends?: readonly [string, string];
}

/** How a value went, from left to right. */
export function LineChart({ values, height = 120, ends }: LineChartProps) {
  const { width, onLayout } = useWidth();
  // Each chart needs its own gradient id, since the fill refers to it by name.
  const gradient = useId();
  const points = linePoints(values, width, height);
  const [first, last] = [points[0], points.at(-1)];
  // For [10, 20] in a box 216 wide and 120 high this is "8.0,112.0 208.0,8.0"; the area's path
  // then drops from both ends to y 120.
  const line = points.map(([x, y]) => `${x.toFixed(1)},${y.toFixed(1)}`).join(' ');
  const chart = (
    <View onLayout={onLayout} style={[styles.box, { height }]}>
      {width > 0 && first && last && (
        <Svg width={width} height={height} aria-hidden>
          <Defs>
            <LinearGradient id={gradient} x1="0" y1="0" x2="0" y2="1">
              <Stop offset="0" stopColor={light.accent} stopOpacity={0.18} />
              <Stop offset="1" stopColor={light.accent} stopOpacity={0} />
            </LinearGradient>
          </Defs>
          <Path d={`M${first[0]} ${height}L${line}L${last[0]} ${height}Z`} fill={`url(#${gradient})`} />
          <Polyline
            points={line}
            fill="none"
            stroke={light.accent}
            strokeWidth={3}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
          <Circle cx={last[0]} cy={last[1]} r={5} fill={light.accent} />
        </Svg>
      )}
    </View>
  );
  if (!ends) return chart;
  return (
    <View style={styles.labelled}>
      {chart}
      <View style={styles.ends}>
        {ends.map((label) => (
          <T key={label} num style={styles.end}>
            {label}
          </T>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginTop: 8 },
  labelled: { gap: 4 },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
  end: { fontSize: 12, lineHeight: 16, color: light.text2 },
});
