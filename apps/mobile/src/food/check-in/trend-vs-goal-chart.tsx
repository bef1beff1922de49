import { type FuelCheckin, fmtRate, shortDate } from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Line, Path } from 'react-native-svg';

import { useStore } from '@/store';
import { useMassUnit } from '@/store/units';
import { Card, light, T } from '@/ui';

import { trendLines } from './trend-line';

/** The weight as it went, against the pace of the goal. */
export function TrendVsGoalChart({ checkin }: { checkin: FuelCheckin }) {
  const days = useStore((state) => state.nutritionTrend?.days);
  const unit = useMassUnit();
  const [width, setWidth] = useState(0);
  const lines = trendLines(checkin, days ?? [], width);
  if (!lines) return null;
  const { height, you, goal, last } = lines;
  const rate = `${checkin.trendLbPerWk >= 0 ? '+' : '−'}${fmtRate(checkin.trendLbPerWk, unit)} ${unit} a week`;
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <T v="sub" style={styles.title}>
          Weight, 7-day average
        </T>
        <T v="cap" muted aria-hidden>
          <T v="cap" accent>
            ━
          </T>
          {' you '}
          <T v="cap" style={styles.faint}>
            ┅
          </T>
          {' goal'}
        </T>
      </View>
      <View
        role="img"
        aria-label="7-day average weight against the goal pace"
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={{ height }}
      >
        {width > 0 && (
          <Svg width={width} height={height}>
            {[0.25, 0.5, 0.75].map((share) => (
              <Line
                key={share}
                x1={0}
                x2={width}
                y1={share * height}
                y2={share * height}
                stroke={light.hairline}
                strokeWidth={0.5}
              />
            ))}
            <Path d={goal} fill="none" stroke={light.text3} strokeWidth={2} strokeDasharray="5 5" />
            <Path
              d={you}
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
      <View style={styles.row}>
        <T v="cap" muted>
          {shortDate(checkin.from)}
        </T>
        <T v="cap" muted num>
          {rate}
        </T>
        <T v="cap" muted>
          {shortDate(checkin.to)}
        </T>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  title: { fontWeight: '600' },
  faint: { color: light.text3 },
});
