import type { ScanPose } from '@brovik/shared';
import { memo } from 'react';
import Svg, { Defs, G, Mask, Path, Pattern, Rect } from 'react-native-svg';

import { light } from '@/ui';

import { POSE_STROKES, type Stroke } from './pose-strokes';

const pathOf = ({ points }: Stroke) => `M${points.map(([x, y]) => `${x} ${y}`).join('L')}`;

interface StrokesProps {
  strokes: readonly Stroke[];
  color: string;
  /** Added to each stroke's width. */
  wider?: number;
  opacity?: number;
}

/** The strokes as one shape: where they overlap, nothing shows. */
const Strokes = ({ strokes, color, wider = 0, opacity }: StrokesProps) => (
  <G fill="none" stroke={color} strokeLinecap="round" strokeLinejoin="round" opacity={opacity}>
    {strokes.map((stroke) => (
      <Path key={`${stroke.width} ${pathOf(stroke)}`} d={pathOf(stroke)} strokeWidth={stroke.width + wider} />
    ))}
  </G>
);

const box = { viewBox: '0 0 200 400', 'aria-hidden': true } as const;
const whole = { x: 0, y: 0, width: 200, height: 400 } as const;
const WHITE = light.onAccent;
const BLACK = light.text;

/**
 * The outline to step into, over the camera's picture: a faint body with a hatched edge. Drawn once: the seconds that
 * count down over it are none of its business.
 */
export const PoseOutline = memo(function PoseOutline({ pose, height }: { pose: ScanPose; height: number }) {
  const { strokes, overlay } = POSE_STROKES[pose];
  const body = [...strokes, ...overlay];
  // All outlines of a run are drawn at the same time.
  const [outside, stripes, hatch] = [`outside-${pose}`, `stripes-${pose}`, `hatch-${pose}`];
  return (
    <Svg width={height / 2} height={height} {...box}>
      <Defs>
        <Pattern id={hatch} width={7} height={7} patternUnits="userSpaceOnUse" patternTransform="rotate(45)">
          <Rect width={4.2} height={7} fill={WHITE} />
        </Pattern>
        <Mask id={stripes} maskUnits="userSpaceOnUse" {...whole}>
          <Rect {...whole} fill={`url(#${hatch})`} />
        </Mask>
        <Mask id={outside} maskUnits="userSpaceOnUse" {...whole}>
          <Rect {...whole} fill={WHITE} />
          <Strokes strokes={body} color={BLACK} />
        </Mask>
      </Defs>
      <Strokes strokes={body} color={WHITE} opacity={0.07} />
      <G mask={`url(#${outside})`}>
        <G mask={`url(#${stripes})`}>
          <Strokes strokes={body} color={WHITE} wider={6} opacity={0.92} />
        </G>
      </G>
    </Svg>
  );
});

interface PoseFigureProps {
  pose: ScanPose;
  height: number;
  color: string;
  /** Sets the arms in front of the body apart from it. */
  gap: string;
}

/** A small picture of a pose. */
export function PoseFigure({ pose, height, color, gap }: PoseFigureProps) {
  const { strokes, overlay } = POSE_STROKES[pose];
  return (
    <Svg width={height / 2} height={height} {...box}>
      <Strokes strokes={strokes} color={color} />
      <Strokes strokes={overlay} color={gap} wider={10} />
      <Strokes strokes={overlay} color={color} />
    </Svg>
  );
}
