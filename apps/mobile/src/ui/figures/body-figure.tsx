import type { GymMuscle } from '@brovik/shared';
import { clamp } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { T } from '../text';
import { light } from '../theme';
import { BODY_MAP } from './body-map';

type Coloring = {
  sex?: 'male' | 'female';
  /** How hard each muscle works, 0 to 1. A muscle without an entry keeps the unworked colour. */
  intensity?: Partial<Record<GymMuscle, number>>;
  /** Colours that win over `intensity`. */
  fills?: Partial<Record<GymMuscle, string>>;
  height?: number;
};

export type BodyFigureProps = Coloring & { view?: 'front' | 'back' };

/** A human figure with its muscles, half as wide as it is high. */
export function BodyFigure({
  sex = 'male',
  view = 'front',
  intensity = {},
  fills,
  height = 190,
}: BodyFigureProps) {
  const { silhouette, muscles, cuts } = BODY_MAP[`${sex}_${view}`];
  return (
    <Svg width={height / 2} height={height} viewBox="0 0 200 400" aria-hidden>
      {silhouette.map((d) => (
        <Path key={d} d={d} fill={light.skin} />
      ))}
      {muscles.map(({ key, d, sx }) => (
        <Path
          key={key}
          d={d}
          fill={fills?.[key] ?? tint(intensity[key])}
          stroke={light.bg}
          strokeWidth={1.2}
          transform={sx === 1 ? undefined : `translate(100 0) scale(${sx} 1) translate(-100 0)`}
        />
      ))}
      <Path d={cuts} fill="none" stroke={light.bg} strokeWidth={1.5} strokeOpacity={0.9} />
    </Svg>
  );
}

/** The accent colour, stronger for a muscle that works harder. */
function tint(value: number | undefined): string {
  if (value === undefined) return light.muscle;
  const alpha = 0.22 + 0.78 * clamp(value, 0, 1);
  return `rgba(93,79,234,${alpha.toFixed(2)})`;
}

/** The front and the back of one figure, side by side. */
export const BodyPair = (props: Coloring) => (
  <View style={styles.pair}>
    <Captioned caption="Front">
      <BodyFigure {...props} view="front" />
    </Captioned>
    <Captioned caption="Back">
      <BodyFigure {...props} view="back" />
    </Captioned>
  </View>
);

const Captioned = ({ caption, children }: { caption: string; children: React.ReactNode }) => (
  <View style={styles.captioned}>
    {children}
    <T v="cap" muted>
      {caption}
    </T>
  </View>
);

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', justifyContent: 'center', alignItems: 'flex-end', gap: 18 },
  captioned: { alignItems: 'center', gap: 2 },
});
