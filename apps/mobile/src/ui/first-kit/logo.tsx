/*
 * Draws the logo as one SVG stroke, either alone or in white on a gradient circle or rounded tile.
 * The drawing lives in a space of 100 by 100 and scales with `size`: at 48, the stroke of 13 is
 * about 6.2 wide.
 */
import { useId } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg';

import { palette, shadow } from './tokens';

/** A horn that curls over into the muzzle, in one stroke. */
const STROKE = 'M36 63C20 57 21 31 42 30C60 29 61 44 62 53C63 63 68 67 75 71';

export interface LogoProps {
  size?: number;
  /** "mark" is the stroke alone. */
  variant?: 'circle' | 'tile' | 'mark';
  /** Of the "mark"; without it the gradient shows. */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * `color` has an effect on the "mark" only; circle and tile keep their white stroke. The SVG is
 * hidden from screen readers, so a logo that carries meaning needs a name from its surroundings.
 */
export function Logo({ size = 48, variant = 'circle', color, style }: LogoProps) {
  // The gradient is referred to by id, and ids are shared across a web page. One id per logo keeps
  // several logos from using each other's gradient.
  const id = useId();
  const gradient = `url(#${id})`;
  return (
    <View style={[{ width: size, height: size }, variant !== 'mark' && shadow(1), style]}>
      <Svg width={size} height={size} viewBox="0 0 100 100" aria-hidden>
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={palette.gradientFrom} />
            <Stop offset="1" stopColor={palette.gradientTo} />
          </LinearGradient>
        </Defs>
        {variant === 'circle' && <Circle cx={50} cy={50} r={50} fill={gradient} />}
        {variant === 'tile' && <Rect width={100} height={100} rx={24} fill={gradient} />}
        <Path
          d={STROKE}
          fill="none"
          stroke={variant === 'mark' ? (color ?? gradient) : '#FFFFFF'}
          strokeWidth={13}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </View>
  );
}
