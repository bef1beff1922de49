/*
 * Draws a line chart that fits the width it is given. The view is laid out first and reports its
 * width; that triggers a second render, in which the caller's `shapes` function turns the width
 * into coordinates. Later elements cover earlier ones: grid, dots, dashed line, main line, then
 * the large dot at its end.
 */
import { useState } from 'react';
import { View } from 'react-native';
import Svg, { Circle, Line, Path } from 'react-native-svg';

import { light } from '@/ui';

/**
 * Coordinates are those of the drawing itself, so y grows downwards.
 */
export type ChartPoint = readonly [x: number, y: number];

export type ChartShapes = {
  height: number;
  /** The heights of the lines behind. */
  grid: readonly number[];
  line: readonly ChartPoint[];
  /** A line to compare with. */
  dashed?: readonly ChartPoint[];
  /**
   * Each x also serves as the React key of its dot, so no two dots may share one.
   */
  dots?: readonly ChartPoint[];
};

/**
 * The first point moves the pen and the others draw lines to it: (0, 1) and (10, 5) become "M0.0
 * 1.0L10.0 5.0".
 */
const path = (points: readonly ChartPoint[]) =>
  points.map(([x, y], index) => `${index ? 'L' : 'M'}${x.toFixed(1)} ${y.toFixed(1)}`).join('');

type TrendChartProps = {
  /** What it shows, for screen readers. */
  label: string;
  /** What to draw in so much room. */
  shapes: (width: number) => ChartShapes;
};

/** How the weight goes, up to a dot for now. */
export function TrendChart({ label, shapes }: TrendChartProps) {
  const [width, setWidth] = useState(0);
  // This also runs with width 0 before the first layout, so `shapes` must cope with that and still
  // give the height.
  const { height, grid, line, dashed, dots = [] } = shapes(width);
  // Undefined for an empty line, in which case nothing is drawn, not even the grid, though the
  // view keeps its height.
  const last = line.at(-1);
  return (
    <View
      role="img"
      aria-label={label}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={{ height }}
    >
      {width > 0 && last && (
        <Svg width={width} height={height}>
          {grid.map((y) => (
            <Line key={y} x1={0} x2={width} y1={y} y2={y} stroke={light.hairline} strokeWidth={0.5} />
          ))}
          {dots.map(([x, y]) => (
            <Circle key={x} cx={x} cy={y} r={2.5} fill={light.text3} />
          ))}
          {dashed && (
            <Path d={path(dashed)} fill="none" stroke={light.text3} strokeWidth={2} strokeDasharray="5 5" />
          )}
          <Path
            d={path(line)}
            fill="none"
            stroke={light.accent}
            strokeWidth={3}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
          <Circle
            cx={last[0]}
            cy={last[1]}
            r={5}
            fill={light.accent}
            stroke={light.surface}
            strokeWidth={2}
          />
        </Svg>
      )}
    </View>
  );
}
