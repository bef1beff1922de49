/*
 * Shows how the body weight moves and lets today's weight be logged. `WeightScreen` reads the day
 * and the trend from the store and puts up placeholders, or an error with a retry, until both are
 * there. `Weight` then gets its texts, pace and chart days from `weightFigures`. Opening the ruler
 * replaces the two rows with it and brings up the save button in the footer. The ruler works in
 * the user's unit, while the store is given pounds.
 */
import { type NutritionDay, type NutritionTrend, shortDate } from '@brovik/shared';
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useToldWeight } from '@/onboarding/use-told-weight';
import { useStore } from '@/store';
import { bodyToLb, fmtBody } from '@/store/mass';
import { useMassUnit } from '@/store/units';
import { Btn, Card, Group, haptic, LoadError, Page, Pill, Row, Skeleton, showFailure, T } from '@/ui';
import { useWeightRuler, WeightRuler } from '@/ui/controls/weight-ruler';

import { goalLabel } from '../fuel/texts';
import { TrendChart } from '../fuel/trend-chart';
import { readToday, useDayRead } from './use-day-read';
import { weightFigures, weightShapes } from './weight-figures';

/** How the body weight moves, and where the morning's is logged. */
export function WeightScreen() {
  const day = useStore((state) => state.nutritionDay);
  const trend = useStore((state) => state.nutritionTrend);
  const hasFailed = useDayRead();
  // What the store already holds wins over a failed read: the error shows only while the day or
  // the trend is missing.
  if (day && trend) return <Weight day={day} trend={trend} />;
  return (
    <Page title="Weight" gap={12}>
      {hasFailed ? (
        <LoadError what="your weight" onRetry={readToday} />
      ) : (
        [220, 60].map((height) => <Skeleton key={height} height={height} />)
      )}
    </Page>
  );
}

function Weight({ day, trend }: { day: NutritionDay; trend: NutritionTrend }) {
  const unit = useMassUnit();
  const [saving, setSaving] = useState(false);
  const goal = day.targets.goalRateLbPerWk;
  // Undefined while today has no weight, which the "Log today" row shows as "not yet".
  const todayLb = day.weight?.weightLb;
  const toldLb = useToldWeight();
  const { days, headline, caption, pace, startLb } = weightFigures({
    trend,
    goal,
    todayLb,
    toldLb,
    unit,
  });
  // The chart needs two days. With one, `later` is empty and `last` undefined, so the hint stands
  // in place of the chart and its dates; with none, `first` is undefined too.
  const [first, ...later] = days;
  const last = later.at(-1);
  // `ruler` is empty while the ruler is closed, and that alone decides between the rows and the
  // ruler with its save button. `shown` is in `unit`, not in pounds.
  const { shown, ruler, open, choose, close } = useWeightRuler(startLb);

  const save = async () => {
    setSaving(true);
    try {
      // `shown` has to be turned into pounds here, or a weight picked in another unit would be
      // saved as that many pounds.
      await useStore.getState().saveWeight(bodyToLb(shown, unit));
      haptic.success();
      // Reached only when the save went through. After a failure the ruler stays open on the
      // chosen figure, ready for another press.
      close();
    } catch (error) {
      haptic.warning();
      showFailure("Couldn't save your weight", error);
    } finally {
      // Runs after a failure too, or the button would go on loading.
      setSaving(false);
    }
  };
  return (
    <Page
      title="Weight"
      gap={12}
      footer={ruler && <Btn label={`Save ${shown.toFixed(1)} ${unit}`} loading={saving} onPress={save} />}
    >
      <Card level={2}>
        <View style={styles.headline}>
          <T v="h1" num={days.length > 0} style={styles.shrink}>
            {headline}
          </T>
          {pace && <Pill label={pace.label} kind={pace.isOnTrack ? 'ok' : 'warn'} />}
        </View>
        <T v="cap" muted num>
          {caption}
        </T>
        <View style={styles.chart}>
          {last && (
            <TrendChart
              label="Body weight by day, with its 7-day average"
              shapes={(width) => weightShapes(days, width)}
            />
          )}
        </View>
        {first && last ? (
          <View style={styles.axis}>
            <T v="cap" muted numberOfLines={1} style={styles.whole}>
              {shortDate(first.date)}
            </T>
            <T v="cap" muted center style={styles.shrink}>
              dots are days, the line is the average
            </T>
            <T v="cap" muted numberOfLines={1} style={styles.whole}>
              {shortDate(last.date)}
            </T>
          </View>
        ) : (
          <T v="cap" muted>
            Weigh in a few mornings and the trend shows up here.
          </T>
        )}
      </Card>
      {ruler ? (
        <View style={styles.ruler}>
          <T num center style={styles.figure}>
            {shown.toFixed(1)}
          </T>
          <WeightRuler value={shown} {...ruler} unit={unit} onChange={choose} />
        </View>
      ) : (
        <Group>
          <Row
            icon="trend"
            label="Log today"
            value={todayLb === undefined ? 'not yet' : `${fmtBody(todayLb, unit)} ${unit}`}
            onPress={open}
          />
          <Row
            icon="sliders"
            label="Change goal"
            value={goalLabel(goal, unit)}
            onPress={() => router.push('/fuel/targets')}
          />
        </Group>
      )}
    </Page>
  );
}

/**
 * In the line under the chart the dates are `whole` and the legend between them is `shrink`, so on
 * a narrow screen the legend gives way and the dates stay readable.
 */
const styles = StyleSheet.create({
  headline: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 8,
    rowGap: 4,
    paddingBottom: 4,
  },
  shrink: { flexShrink: 1 },
  whole: { flexShrink: 0 },
  chart: { minHeight: 12, paddingTop: 10 },
  axis: { flexDirection: 'row', justifyContent: 'space-between', gap: 8, marginTop: 6 },
  ruler: { gap: 4, marginTop: 8 },
  figure: { fontSize: 48, lineHeight: 56, fontWeight: '700', letterSpacing: -1 },
});
