/*
 * Draws the way from today's weight to the goal weight as a solid curve, with a dashed one for the
 * weight without a plan. The picture is schematic: its shape depends only on whether the goal is
 * to gain, and the weights and the date appear just as text.
 */
import { type BodyGoal, comingDate } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Line, Path, Text } from 'react-native-svg';

import { Card, light, T } from '@/ui';

import { toUnit, type WeightUnit } from '../measures';

/**
 * Units of the viewBox, not pixels. Y grows downwards, so HIGH is the smaller number.
 */
const WIDTH = 338;
const HEIGHT = 110;
const HIGH = 22;
const LOW = 98;

/**
 * Both weights come in pounds and are converted to `unit` for display. Without a `targetDate` the
 * "by" text is left out.
 */
export interface GoalCurveProps {
  bodyGoal: BodyGoal;
  weightLb: number;
  goalWeightLb: number;
  unit: WeightUnit;
  targetDate?: string;
}

/** The way to the goal weight, beside where the weight stays without a plan. */
export function GoalCurve({ bodyGoal, weightLb, goalWeightLb, unit, targetDate }: GoalCurveProps) {
  // Every goal other than 'gain' gets the falling curve.
  const gaining = bodyGoal === 'gain';
  const [start, end, usual] = gaining ? [LOW, HIGH, 74] : [HIGH, LOW, 46];
  // Signed, so the same fractions serve both directions. Falling, it is 76 and three quarters of
  // the way lie at 22 + 57 = 79; rising, it is -76 and they lie at 98 - 57 = 41.
  const way = end - start;
  const today = `${toUnit(weightLb, unit)} today`;
  return (
    <Card level={2} style={styles.card}>
      <View style={styles.head}>
        <T v="h2" num>
          {toUnit(goalWeightLb, unit)} {unit}
        </T>
        {targetDate && (
          <T v="sub" muted>
            by {comingDate(targetDate)}
          </T>
        )}
      </View>
      <Svg width="100%" height={HEIGHT} viewBox={`0 0 ${WIDTH} ${HEIGHT}`} style={styles.drawing} aria-hidden>
        {[20, 50, 80].map((y) => (
          <Line key={y} x1={0} x2={WIDTH} y1={y} y2={y} stroke={light.hairline} strokeWidth={1} />
        ))}
        <Path
          d={`M8 ${start} C80 ${start + 0.35 * (usual - start)} 150 ${usual - 4} 230 ${usual} S310 ${usual} 330 ${usual}`}
          fill="none"
          stroke={light.text3}
          strokeWidth={2}
          strokeDasharray="4 5"
        />
        <Path
          d={`M8 ${start} C70 ${start + 0.15 * way} 130 ${start + 0.55 * way} 200 ${start + 0.75 * way} S300 ${end - 0.02 * way} 330 ${end}`}
          fill="none"
          stroke={light.accent}
          strokeWidth={3}
          strokeLinecap="round"
        />
        <Circle cx={8} cy={start} r={5} fill={light.accent} />
        <Circle cx={330} cy={end} r={5} fill={light.accent} />
        <Text x={18} y={gaining ? 110 : 16} fontSize={12} fill={light.text2}>
          {today}
        </Text>
        <Text x={252} y={usual - 8} fontSize={12} fill={light.text2}>
          without a plan
        </Text>
      </Svg>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  // The text under the start of a rising curve reaches below it.
  drawing: { overflow: 'visible' },
  head: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
});
