/*
 * Shows the food diary one month at a time: a calendar that marks the days with meals, then the
 * averages and a list of the logged days. DiaryScreen holds the chosen month, useMonth reads its
 * days, and the calendar and the list both work from that one result. A tap on a day in either
 * opens its meals. The goal takes another path: it comes from the day in the store, which
 * readToday is there to keep fresh.
 */
import { counted, type DayDate, dotted, type FuelDiaryDay, fmt, monthLabel, monthName } from '@brovik/shared';
import { router } from 'expo-router';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStore } from '@/store';
import { useFresh } from '@/store/use-fresh';
import {
  BrovikIcon,
  Card,
  Empty,
  Group,
  LoadError,
  light,
  Page,
  Press,
  Row,
  Skeleton,
  Stats,
  T,
  useToday,
} from '@/ui';

import { dayTitle } from '../fuel/days';
import { fuelApi } from '../fuel/fuel-api';
import { keepTogether } from '../log/item-amounts';
import { monthAfter, monthFigures, monthGrid, monthOf } from './month';
import { readToday } from './use-day-read';

/**
 * The columns start on Monday, so the blanks that monthGrid puts before the first day have to
 * count from Monday too.
 */
const WEEKDAYS = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];

const openDay = (day: DayDate) => router.push(`/fuel/meals?date=${day}`);

/** The food diary, month by month. */
export function DiaryScreen() {
  const today = useToday();
  // today only sets the first month. If a new month begins while the screen is open, the chosen
  // month stays and the "Today" button appears.
  const [month, setMonth] = useState(monthOf(today));
  const { days, failed, read } = useMonth(month, today);
  // It holds the goal beside the average.
  useFresh(readToday);
  // In the current month both "Today" and the button for the next month are left out, so the
  // buttons never lead into a future month.
  const isNow = month === monthOf(today);
  return (
    <Page
      title={monthLabel(`${month}-01`, today)}
      right={isNow ? undefined : { label: 'Today', onPress: () => setMonth(monthOf(today)) }}
    >
      <Card style={styles.calendar}>
        <View style={styles.months}>
          <MonthButton to={monthAfter(month, -1)} onPress={setMonth} />
          {!isNow && <MonthButton next to={monthAfter(month, 1)} onPress={setMonth} />}
        </View>
        <Calendar month={month} today={today} days={days ?? []} />
      </Card>
      {days ? (
        <Month month={month} days={days} today={today} />
      ) : failed ? (
        <LoadError what="the diary" onRetry={read} />
      ) : (
        <Skeleton height={200} />
      )}
    </Page>
  );
}

/** The diary's days of a month. Months seen before show at once. */
function useMonth(month: string, today: DayDate) {
  // Kept by month, such as "2026-05". An answer that arrives after the user has moved on is filed
  // under the month it was asked for, so it can't show up under another.
  const [known, setKnown] = useState<Record<string, readonly FuelDiaryDay[] | undefined>>({});
  // Holds the month whose read failed, so an error doesn't carry over to the others. DiaryScreen
  // looks at the days first: if a known month fails to read again, its days stay on screen.
  const [failed, setFailed] = useState<string>();
  // Rebuilt when month or today changes, because both handlers use the month from this closure to
  // file their result.
  const read = useCallback(
    () =>
      fuelApi.diary(month, today).then(
        ({ days }) => setKnown((months) => ({ ...months, [month]: days })),
        () => setFailed(month),
      ),
    [month, today],
  );
  useFresh(read);
  return { days: known[month], failed: failed === month, read };
}

type MonthButtonProps = { next?: boolean; to: string; onPress: (month: string) => void };

/**
 * Both directions share one chevron icon, turned by 180 degrees for the month before. With next
 * the row runs in reverse, which puts the chevron after the name.
 */
const MonthButton = ({ next, to, onPress }: MonthButtonProps) => (
  <Press
    feedback="tick"
    onPress={() => onPress(to)}
    hitSlop={8}
    style={[styles.month, next && styles.next]}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.hovered}
  >
    <View style={!next && styles.turned}>
      <BrovikIcon name="chev" size={14} color={light.accent} />
    </View>
    <T v="sub" accent>
      {monthName(`${to}-01`)}
    </T>
  </Press>
);

type CalendarProps = { month: string; today: DayDate; days: readonly FuelDiaryDay[] };

function Calendar({ month, today, days }: CalendarProps) {
  // A day can be in the answer without a meal, so being listed isn't enough to be marked. The Set
  // spares each calendar cell a search through the list.
  const logged = new Set(days.filter(({ meals }) => meals > 0).map(({ date }) => date));
  return (
    <View style={styles.grid}>
      {WEEKDAYS.map((name) => (
        <View key={name} aria-hidden style={styles.cell}>
          <T v="cap" muted>
            {name[0]}
          </T>
        </View>
      ))}
      {monthGrid(month).map((day, index) =>
        day ? (
          <Day key={day} day={day} today={today} isLogged={logged.has(day)} />
        ) : (
          <View key={`before ${index + 1}`} style={styles.cell} />
        ),
      )}
    </View>
  );
}

/**
 * One day of the calendar. The dot is rendered for each day and merely gets a colour when
 * something was logged, so the numbers stay at the same height. The label says "logged" as well,
 * since the dot alone tells a screen reader nothing.
 */
function Day({ day, today, isLogged }: { day: DayDate; today: DayDate; isLogged: boolean }) {
  const isToday = day === today;
  // Dates are year-first text with leading zeros, so comparing them as strings gives their order
  // in time. Future days are shown but can't be opened.
  const isFuture = day > today;
  return (
    <View style={styles.cell}>
      <Press
        aria-label={`${dayTitle(day)}${isLogged ? ', logged' : ''}`}
        aria-current={isToday ? 'date' : undefined}
        disabled={isFuture}
        onPress={() => openDay(day)}
        style={[styles.day, isToday && styles.today]}
        hoveredStyle={!isToday && styles.hovered}
        pressedStyle={styles.pressed}
      >
        <T num style={[styles.number, isFuture && styles.future, isToday && styles.todayNumber]}>
          {Number(day.slice(8))}
        </T>
        <View style={[styles.dot, isLogged && (isToday ? styles.todayDot : styles.logged)]} />
      </Press>
    </View>
  );
}

/**
 * The averages and the list of logged days. The list runs in the reverse of the order that
 * monthFigures gives, on a copy, because reverse would change that array in place.
 */
function Month({ month, days, today }: CalendarProps) {
  // This is the target of the day that the store holds, whichever month is shown. Until that day
  // is loaded, the label is just "avg kcal".
  const goal = useStore((state) => state.nutritionDay?.targets.kcalTarget);
  const { logged, kcal, proteinG } = monthFigures(days, today);
  if (logged.length === 0)
    return <Empty icon="calendar" title={`Nothing logged in ${monthName(`${month}-01`)}`} />;
  return (
    <>
      <Stats
        items={[
          {
            value: fmt(kcal),
            label: goal ? `avg kcal · ${keepTogether(`goal ${fmt(goal)}`)}` : 'avg kcal',
            wide: true,
          },
          { value: `${proteinG} g`, label: 'avg protein' },
          { value: logged.length, label: logged.length === 1 ? 'day logged' : 'days logged' },
        ]}
      />
      <Group>
        {[...logged].reverse().map((day) => (
          <Row
            key={day.date}
            icon={day.fromPrep > 0 ? 'chef' : 'utensils'}
            label={dayTitle(day.date)}
            sub={daySub(day)}
            value={day.date === today ? 'so far' : undefined}
            onPress={() => openDay(day.date)}
          />
        ))}
      </Group>
    </>
  );
}

/**
 * The part about prep is given only where there is some: with 3 meals and a fromPrep of 1, the
 * text ends in "1 from prep".
 */
const daySub = ({ kcal, proteinG, meals, fromPrep }: FuelDiaryDay) =>
  dotted(
    `${fmt(kcal)} kcal`,
    `${proteinG} g protein`,
    counted(meals, 'meal'),
    fromPrep > 0 && `${fromPrep} from prep`,
  );

/**
 * Weekday letters, blanks and days must share the cell style. Its width is a seventh of the grid,
 * so the wrapping row breaks after seven cells and each day stays under its weekday.
 */
const styles = StyleSheet.create({
  calendar: { gap: 8, paddingHorizontal: 10 },
  months: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 4 },
  month: { flexDirection: 'row', alignItems: 'center', gap: 4, padding: 4, borderRadius: 8 },
  next: { flexDirection: 'row-reverse' },
  turned: { transform: [{ rotate: '180deg' }] },
  hovered: { backgroundColor: light.fill },
  pressed: { opacity: 0.6 },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: `${100 / 7}%`, alignItems: 'center', paddingVertical: 2 },
  day: {
    width: 40,
    height: 42,
    borderRadius: 12,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
  },
  today: { backgroundColor: light.accent },
  number: { fontSize: 16, lineHeight: 20 },
  future: { color: light.text3 },
  todayNumber: { fontWeight: '700', color: light.onAccent },
  dot: { width: 5, height: 5, borderRadius: 3 },
  logged: { backgroundColor: light.accent },
  todayDot: { backgroundColor: light.onAccent },
});
