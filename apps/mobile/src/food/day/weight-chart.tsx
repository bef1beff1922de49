/*
 * Draws the weigh-ins as dots, the 7-day average as a line and a larger dot at the line's end. The
 * shapes come from weightChart, which needs the width in points, so the view is laid out first and
 * drawn after that.
 */
import type { NutritionTrend } from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Line, Path } from 'react-native-svg';

import { light } from '@/ui';

import { weightChart } from './weight-figures';

export function WeightChart({ days }: { days: NutritionTrend['days'] }) {
  // Stays 0 until onLayout reports the real width. The outer view is rendered meanwhile, with its
  // height but no drawing, since without it nothing would be measured.
  const [width, setWidth] = useState(0);
  const chart = weightChart(days, width);
  // Without a chart only a small gap is left.
  if (!chart) return <View style={styles.empty} />;
  const { height, dots, line, last } = chart;
  return (
    <View
      role="img"
      aria-label="Body weight by day, with its 7-day average"
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.chart, { height }]}
    >
      {width > 0 && (
        <Svg width={width} height={height}>
          {[0.27, 0.64].map((share) => (
            <Line
              key={share}
              x1={0}
              x2={width}
              y1={share * height}
              y2={share * height}
              stroke={light.hairline}
              strokeWidth={0.5}
            />
          ))}
          {dots.map(({ date, at: [x, y] }) => (
            <Circle key={date} cx={x} cy={y} r={2.5} fill={light.text3} />
          ))}
          <Path
            d={line}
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
}

const styles = StyleSheet.create({
  empty: { height: 12 },
  chart: { marginTop: 10 },
});
