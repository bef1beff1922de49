import Svg, { Path } from 'react-native-svg';

import { MARK_BEARD, MARK_FIGURE, MARK_SIZE } from './mark';

/** The logo mark in one colour. */
export const RoziDeri = ({ size = 56, color = '#fff' }: { size?: number; color?: string }) => (
  <Svg width={size} height={size} viewBox={`0 0 ${MARK_SIZE} ${MARK_SIZE}`} fill={color} aria-hidden>
    <Path d={MARK_FIGURE} fillRule="evenodd" />
    <Path d={MARK_BEARD} />
  </Svg>
);
