import { useId } from 'react';
import { View } from 'react-native';
import Svg, { Circle, Defs, G, LinearGradient, Path, Stop } from 'react-native-svg';

import { MARK_BEARD, MARK_DISC, MARK_FIGURE } from './mark';

/** The round product mark. Its disc overhangs the box of `size` a little on every side. */
export function VeravMark({ size }: { size: number }) {
  const fill = useId();
  const disc = size * 1.08;
  const overhang = (size - disc) / 2;
  return (
    <View aria-hidden style={{ width: size, height: size }}>
      <Svg
        width={disc}
        height={disc}
        viewBox="0 0 100 100"
        // Its box seldom ends on a whole pixel, and would cut the disc's edge there.
        style={{ position: 'absolute', left: overhang, top: overhang, overflow: 'visible' }}
      >
        <Defs>
          <LinearGradient id={fill} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={MARK_DISC.top} />
            <Stop offset="1" stopColor={MARK_DISC.bottom} />
          </LinearGradient>
        </Defs>
        <Circle cx={50} cy={50} r={50} fill={`url(#${fill})`} />
        <G transform={MARK_DISC.figure} fill="#FFFFFF">
          <Path d={MARK_FIGURE} fillRule="evenodd" />
          <Path d={MARK_BEARD} />
        </G>
      </Svg>
    </View>
  );
}
