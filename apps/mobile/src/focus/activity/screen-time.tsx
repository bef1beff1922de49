/*
 * Draws the phone's screen time according to the status that `useScreenTime` reports:
 * placeholders, an invitation to set it up, or the numbers. `Counted` keeps only the range and the
 * picked day as state. Everything else comes from one `screenTimeView` result, which feeds the
 * average, the chart, the legend and the rows, so they agree on which days count.
 */
import { clockLabel, durationLabel } from '@brovik/shared';
import { router } from 'expo-router';
import { useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { AppBlocker } from '@/native/app-blocker';
import { Btn, Card, Group, IconTile, Pill, Row, Seg, Skeleton, T } from '@/ui';

import { ScreenTimeChart, ScreenTimeLegend } from './screen-time-chart';
import {
  bestDay,
  blockedSub,
  type ChangeLine,
  changeLine,
  isCounted,
  type ScreenTimeRange,
  screenTimeView,
} from './screen-time-view';
import { type ScreenTime, useScreenTime } from './use-screen-time';

/**
 * `as const` keeps the values as the literals of `ScreenTimeRange`; otherwise they would widen to
 * string.
 */
const RANGES = [
  { value: 'week', label: 'Week' },
  { value: 'month', label: 'Month' },
] as const;

/** The phone's own screen time, as far as it counts it. */
export function ScreenTimeSection() {
  const screenTime = useScreenTime();
  if (screenTime.status === 'on') return <Counted {...screenTime} />;
  // 'off' also stands for a device that can't count at all, which `SetUp` handles itself.
  return screenTime.status === 'off' ? <SetUp /> : <Loading />;
}

const Loading = () => (
  <View style={styles.section}>
    <Skeleton height={32} />
    <Skeleton height={86} />
    <Skeleton height={304} />
  </View>
);

/**
 * Where the device can't count, the button is left out and the last line points to the iPhone
 * instead.
 */
const SetUp = () => (
  <Card style={styles.setUp}>
    <IconTile name="chart" size={44} />
    <T v="h3" center role="heading" aria-level={2}>
      See your screen time
    </T>
    <T v="sub" muted center>
      Count your total phone time, and how much of it goes to your blocked apps.
    </T>
    {AppBlocker.canCountScreenTime() && (
      <View style={styles.setUpButton}>
        <Btn label="Set up" onPress={() => router.push('/lock/screen-time')} />
      </View>
    )}
    <T v="cap" muted>
      {AppBlocker.canCountScreenTime() ? 'This iPhone only' : 'In the Brovik app on your iPhone'}
    </T>
  </Card>
);

/**
 * `at` is the time of the reading, not of the drawing, so "today" in the view stays the day for
 * which the minutes were read.
 */
export function Counted({ days, at }: Pick<ScreenTime, 'days' | 'at'>) {
  const [range, setRange] = useState<ScreenTimeRange>('week');
  const [selected, select] = useState<string>();
  // Large text takes room just as a small window does: a width of 390 at a font scale of 1.2
  // counts as 325, under 375, so a month's best day loses its weekday. Math.max keeps small text
  // from counting as extra width.
  const { width, fontScale } = useWindowDimensions();
  // Picking a day draws this again but leaves the three inputs alone, so the bars are not worked
  // out anew.
  const view = useMemo(() => screenTimeView(range, days, at), [range, days, at]);
  const counted = view.bars.filter(isCounted);
  // A pick that has no counted bar falls back to the latest counted day. With no counted day at
  // all, this is undefined and the chart gets no selection.
  const shown = counted.find(({ day }) => day === selected) ?? counted.at(-1);
  const { avg, blockedAvg, best } = view;
  return (
    <View style={styles.section}>
      <Seg
        items={RANGES}
        value={range}
        onChange={(next) => {
          setRange(next);
          // Without this, a day picked in the week would stay picked in the month that also holds
          // it, instead of the month starting at its latest day.
          select(undefined);
        }}
      />
      <View>
        <View style={styles.ends}>
          <T v="sub" muted>
            Daily average
          </T>
          <T v="sub" muted num>
            {view.label}
          </T>
        </View>
        <T v="big" style={styles.average}>
          {avg === null ? 'None yet' : durationLabel(avg)}
        </T>
        <Change line={changeLine(range, view)} />
      </View>
      <Card>
        <ScreenTimeChart view={view} range={range} selected={shown?.day} onSelect={select} />
        <ScreenTimeLegend notCounted={view.bars.some(({ notCounted }) => notCounted)} />
      </Card>
      {view.finishedDays > 0 && (
        <Group>
          <Row
            icon="lock"
            label="Blocked apps"
            sub={blockedSub(range, view)}
            value={durationLabel(blockedAvg ?? 0)}
          />
          {best && (
            <Row
              icon="trophy"
              label="Best day"
              sub="Least screen time"
              value={bestDay(range, best, width / Math.max(1, fontScale) < 375)}
            />
          )}
        </Group>
      )}
      <T v="cap" muted center num>
        {`This iPhone only · updated ${clockLabel(at)}`}
      </T>
    </View>
  );
}

/** Keeps its room without a text, so that nothing below moves when the range changes. */
const Change = ({ line }: { line: ChangeLine | null }) => (
  <View style={styles.change}>
    {line?.change !== undefined && (
      <Pill
        kind={line.change < 0 ? 'ok' : 'muted'}
        icon={line.change < 0 ? 'arrowDown' : 'arrowUp'}
        label={`${Math.abs(line.change)}%`}
      />
    )}
    {line && (
      <T v="cap" muted>
        {line.text}
      </T>
    )}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 14 },
  setUp: { alignItems: 'center', gap: 8, paddingVertical: 24 },
  setUpButton: { alignSelf: 'stretch', marginVertical: 6 },
  ends: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  average: { fontSize: 44, lineHeight: 52, fontWeight: '600' },
  change: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 22 },
});
