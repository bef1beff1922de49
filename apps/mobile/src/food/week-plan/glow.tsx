/*
 * Draws a round accent-coloured light that fades to nothing at its rim. It ignores pointer events
 * and is hidden from assistive technology, so it can lie behind other content.
 */
import { useId } from 'react';
import Svg, { Circle, Defs, RadialGradient, Stop } from 'react-native-svg';

import { light } from '@/ui';

/** A soft light behind what matters on a screen. */
export function Glow({ size = 280 }: { size?: number }) {
  // On the web SVG ids are shared by the whole page, so each glow needs its own for `url(#…)` to
  // find its gradient.
  const id = useId();
  return (
    <Svg width={size} height={size} aria-hidden style={{ pointerEvents: 'none' }}>
      <Defs>
        <RadialGradient id={id}>
          <Stop offset="0" stopColor={light.accent} stopOpacity={0.2} />
          <Stop offset="0.6" stopColor={light.accent} stopOpacity={0.06} />
          <Stop offset="1" stopColor={light.accent} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Circle cx={size / 2} cy={size / 2} r={size / 2} fill={`url(#${id})`} />
    </Svg>
  );
}
