import { StyleSheet } from 'react-native';
import Svg, { G, Path } from 'react-native-svg';

import { light } from './theme';

export interface Dot {
  x: number;
  y: number;
}

/** From its start over two control points to its tip. */
export type ArrowCurve = readonly [from: Dot, control1: Dot, control2: Dot, to: Dot];

const HEAD_LENGTH = 13;
const HEAD_ANGLE = Math.PI / 6;
/** How much of the stem is drawn when the head joins it. */
const HEAD_FROM = 0.96;

const at = ({ x, y }: Dot) => `${x} ${y}`;

export function arrowHead(tip: Dot, from: Dot, length = HEAD_LENGTH, angle = HEAD_ANGLE): string {
  const distance = Math.hypot(from.x - tip.x, from.y - tip.y) || 1;
  const back = { x: (from.x - tip.x) / distance, y: (from.y - tip.y) / distance };
  const barb = (turn: number) => {
    const x = tip.x + length * (back.x * Math.cos(turn) - back.y * Math.sin(turn));
    const y = tip.y + length * (back.x * Math.sin(turn) + back.y * Math.cos(turn));
    return `${x.toFixed(2)} ${y.toFixed(2)}`;
  };
  return `M ${barb(angle)} L ${tip.x.toFixed(2)} ${tip.y.toFixed(2)} L ${barb(-angle)}`;
}

export const curvedArrow = (from: Dot, control1: Dot, control2: Dot, to: Dot) => ({
  stem: `M ${at(from)} C ${at(control1)}, ${at(control2)}, ${at(to)}`,
  head: arrowHead(to, control2),
});

export interface DrawnArrowProps {
  curve: ArrowCurve;
  /** At least as long as the curve. */
  length: number;
  /** How much of it is drawn, from 0 to 1. */
  progress: number;
  strokeWidth?: number;
}

/** An arrow as if drawn by hand, in the coordinates of the view that it lies over. */
export function DrawnArrow({ curve, length, progress, strokeWidth = 2.4 }: DrawnArrowProps) {
  const { stem, head } = curvedArrow(...curve);
  return (
    <Svg style={styles.layer}>
      <G
        stroke={light.accent}
        strokeWidth={strokeWidth}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      >
        {progress > 0 && (
          <Path d={stem} strokeDasharray={`${length} ${length}`} strokeDashoffset={length * (1 - progress)} />
        )}
        {progress > HEAD_FROM && <Path d={head} />}
      </G>
    </Svg>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'visible', pointerEvents: 'none' },
});
