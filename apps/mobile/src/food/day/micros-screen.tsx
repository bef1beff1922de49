/*
 * Lists every vitamin and mineral of today's meals with its amount and a bar towards the daily
 * value. The meals come from the day's record; `dayMicros` adds them up and counts the meals that
 * told anything, and each `Level` draws one line from the sums. Until there is a record, a
 * skeleton or a retry stands in its place.
 */
import { type FuelMicros, MICROS, type Micro } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { SourcesInfo } from '@/sources/sources-info';
import { Card, LoadError, light, Page, Skeleton, T } from '@/ui';

import { dayMicros } from '../fuel/day-micros';
import { countedLine, microText } from './micro-levels';
import { readToday, useDayRead, useThisDay } from './use-day-read';

/** The day's vitamins and minerals against their daily values. */
export function MicrosScreen() {
  const meals = useThisDay()?.meals;
  const hasFailed = useDayRead();
  // Tests for a missing record, not an empty one: a day without meals goes on and shows the list
  // under a hint to log.
  if (!meals) {
    return (
      <Page title="Vitamins & minerals">
        {hasFailed ? <LoadError what="today" onRetry={readToday} /> : <Skeleton height={480} />}
      </Page>
    );
  }
  const { amounts, counted } = dayMicros(meals);
  // Undefined when the figures come from all meals, so no line is drawn; with 2 of 3 it reads
  // "From 2 of 3 meals today."
  const line = countedLine(meals.length, counted);
  return (
    <Page title="Vitamins & minerals" gap={12}>
      {line && (
        <T v="sub" muted>
          {line}
        </T>
      )}
      <Card style={styles.card}>
        {MICROS.map((micro) => (
          <Level key={micro.key} micro={micro} amounts={amounts} />
        ))}
      </Card>
      <View style={styles.sources}>
        <T v="cap" muted>
          Measured against the FDA's adult Daily Values.
        </T>
        <SourcesInfo topic="micros" />
      </View>
    </Page>
  );
}

function Level({ micro: { key, label, unit, dv, limit }, amounts }: { micro: Micro; amounts: FuelMicros }) {
  const amount = amounts[key];
  // Going past the daily value counts as too much only where it is a limit; elsewhere the bar is
  // just full.
  const isOver = limit && dv !== undefined && (amount ?? 0) > dv;
  // Without a daily value there is no goal to name, and below no bar, which also avoids dividing
  // by undefined. The bar stops at its end: 120 against a value of 90 would be 133%, drawn as
  // 100%. An unknown amount shows a dash, a known zero shows as 0.
  const goal = dv === undefined ? '' : ` of ${microText(dv)}`;
  return (
    <View style={styles.level}>
      <View style={styles.texts}>
        <T>{label}</T>
        <T v="sub" muted num style={isOver && styles.over}>
          {amount === undefined ? '–' : `${microText(amount)}${goal} ${unit}`}
        </T>
      </View>
      {dv !== undefined && (
        <View style={styles.track}>
          <View
            style={[
              styles.fill,
              isOver && styles.overFill,
              { width: `${Math.min(100, ((amount ?? 0) / dv) * 100)}%` },
            ]}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16 },
  level: { gap: 6 },
  texts: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 12 },
  over: { color: light.danger },
  track: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: light.track },
  fill: { height: 6, borderRadius: 3, backgroundColor: light.accent },
  overFill: { backgroundColor: light.danger },
  sources: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
