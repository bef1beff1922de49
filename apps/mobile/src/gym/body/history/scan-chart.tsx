/*
 * Draws a series of scores or weights as a line with dots on top of horizontal guide lines.
 * `chartLayout` works out all positions from the points and the measured width; the component only
 * turns them into SVG. The result is hidden from screen readers, so the figures must also stand in
 * text nearby.
 */
import { Fragment } from 'react';
import { View } from 'react-native';
import Svg, { Circle, Line, Polyline, Text } from 'react-native-svg';

import { shortDate } from '@/gym/session';
import { useWidth } from '@/gym/widgets';
import { light } from '@/ui';

import { chartLayout, type ScorePoint } from './chart-layout';

interface ScanChartProps {
  /**
   * In drawing order, as the last one is taken for the latest and gets the larger dot.
   */
  points: readonly ScorePoint[];
  color: string;
  height?: number;
  /** Sets the last point apart. */
  ring?: boolean;
  dates?: boolean;
}

/** How a figure went over the check-ins. */
export function ScanChart({ points, color, height = 124, ring, dates }: ScanChartProps) {
  // The width comes from the outer View's own `onLayout`. That View therefore renders first at its
  // full height, and the SVG follows once the width is above 0, so nothing below it jumps.
  const { width, onLayout } = useWidth();
  // Must stay below the hook, which has to run on each render. A single point passes and gives a
  // dot without a line.
  if (points.length === 0) return null;
  const { places, lines, labels } = chartLayout(points, width, height, dates);
  return (
    <View onLayout={onLayout} style={{ height }}>
      {width > 0 && (
        <Svg width={width} height={height} aria-hidden>
          {lines.map((y) => (
            <Line key={y} x1={0} x2={width} y1={y} y2={y} stroke={light.hairline} strokeWidth={0.75} />
          ))}
          {places.length > 1 && (
            <Polyline
              points={places.map(({ x, y }) => `${x.toFixed(1)},${y.toFixed(1)}`).join(' ')}
              fill="none"
              stroke={color}
              strokeWidth={3}
              strokeLinecap="round"
              strokeLinejoin="round"
            />
          )}
          {places.map(({ x, y }, index) => {
            // The last dot has a radius of 5 against 3.5, even without `ring`.
            const isLast = index === places.length - 1;
            return (
              <Fragment key={x}>
                {isLast && ring && <Circle cx={x} cy={y} r={9} fill={color} fillOpacity={0.18} />}
                <Circle cx={x} cy={y} r={isLast ? 5 : 3.5} fill={color} />
              </Fragment>
            );
          })}
          {labels.map(({ index, anchor }) => (
            <Text
              key={index}
              x={places[index]?.x}
              y={height - 4}
              fontSize={11}
              fill={light.text2}
              textAnchor={anchor}
            >
              {shortDate(points[index]?.date ?? '')}
            </Text>
          ))}
        </Svg>
      )}
    </View>
  );
}
