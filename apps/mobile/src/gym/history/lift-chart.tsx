/*
 * Draws the two cards of the progress page that show a course over time: a line for a lift's
 * estimated maximum and bars for the miles run each week. Both take figures that were worked out
 * beforehand and share a head with the latest value and an optional pill. The figures for lifts
 * arrive in pounds and are turned into the user's unit only for the text.
 */
import { type DayDate, fmtMiles, type MassUnit, type PersonalRecord, weekStart } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { maximumBasis } from '@/gym/exercises/lift-history';
import { openGym } from '@/gym/gym-href';
import { fmtClock, shortDate } from '@/gym/session';
import { Bars, LineChart, weekLabels } from '@/gym/widgets';
import { wholeMass } from '@/store/mass';
import { Card, Pill, T } from '@/ui';

import { gainLabel, type LiftTrend, type weeklyMiles } from './progress';

interface LiftChartProps {
  record: PersonalRecord;
  trend: LiftTrend;
  unit: MassUnit;
}

/** Where a lift's estimated maximum is going. */
export function LiftChart({ record, trend, unit }: LiftChartProps) {
  const { weeks } = trend;
  // Without weeks both are undefined, and with one week both are the same object. Either way no
  // line can be drawn, so the card shows the hint instead. A lift not trained within the trend
  // falls back to its record's best maximum for the headline.
  const [first, last] = [weeks[0], weeks.at(-1)];
  const inUnit = (lb: number) => `${wholeMass(lb, unit)} ${unit}`;
  return (
    <Card level={2} onPress={openGym('/gym/exercise/[id]', { id: record.key })}>
      <Head value={inUnit(last?.e1rm ?? record.best1RM)} gain={gainLabel(trend)} />
      <T v="cap" muted>
        {`Estimated max${maximumBasis(record.key)} · from your best set each week`}
      </T>
      {first && last && first !== last ? (
        <LineChart
          values={weeks.map(({ e1rm }) => e1rm)}
          height={130}
          ends={[
            `${shortDate(first.date)} · ${inUnit(first.e1rm)}`,
            `${shortDate(last.date)} · ${inUnit(last.e1rm)}`,
          ]}
        />
      ) : (
        <T v="sub" muted style={styles.hint}>
          Train it again in another week to draw the trend.
        </T>
      )}
    </Card>
  );
}

interface RunChartProps {
  /**
   * Oldest first, since the last entry is taken as the week under way for the headline and for the
   * partial bar.
   */
  weeks: ReturnType<typeof weeklyMiles>;
  /** In seconds. */
  best?: number;
  /**
   * Needed only to find the Monday of the current week for the labels.
   */
  today: DayDate;
}

export const RunChart = ({ weeks, best, today }: RunChartProps) => (
  <Card level={2}>
    <Head value={fmtMiles(weeks.at(-1)?.miles ?? 0)} gain={best ? `best 5K ${fmtClock(best)}` : undefined} />
    <T v="cap" muted>
      Distance · each week
    </T>
    <Bars
      values={weeks.map((week) => week.miles)}
      labels={weekLabels(
        weeks.map(({ week }) => week),
        weekStart(today),
      )}
      height={110}
      partialLast
      format={fmtMiles}
    />
  </Card>
);

/**
 * The pill is left out when there is no text for it, as gainLabel returns undefined unless the
 * lift has gained.
 */
const Head = ({ value, gain }: { value: string; gain?: string }) => (
  <View style={styles.head}>
    <T v="h1" num>
      {value}
    </T>
    {gain && <Pill kind="ok" icon="trend" label={gain} />}
  </View>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  hint: { marginTop: 12 },
});
