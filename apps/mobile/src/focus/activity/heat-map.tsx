/*
 * Draws a month as rows of seven cells and lets a pointer or the arrow keys pick a day. The grid
 * from heatMapWeeks feeds both the cells and the flat list of days so far, which the keys walk
 * through. Both ways of picking end in the same check before the parent hears of a new day. The
 * parent holds the picked day and passes it back in.
 */
import { clamp, durationLabel, weekdayDate } from '@brovik/shared';
import { useMemo, useRef } from 'react';
import { type KeyPress, type LayoutRectangle, StyleSheet, View } from 'react-native';

import { haptic, light, stepping, T, usePointing } from '@/ui';

import { type HeatMapDay, heatMapWeeks } from './heat-map-days';

const GAP = 4;
const WEEK_DAYS = ['M', 'T', 'W', 'T', 'F', 'S', 'S'];
/**
 * The letters' line of 14 points and the gap of 4 under it.
 */
const LETTERS_HEIGHT = 18;
/** From here on white reads better on the accent colour than black. */
const DARK = 0.8;

export interface HeatMapProps {
  year: number;
  /** 1 is January. */
  month: number;
  /** Minutes locked on each day. */
  days: readonly number[];
  /** The day that stands out, and whose figure its surroundings show. */
  picked?: HeatMapDay;
  /**
   * Called without a day to clear the pick.
   */
  onPick: (day?: HeatMapDay) => void;
}

/** "Mon, Dec 7 · 2h 5m" */
export const dayFigure = ({ day, minutes }: HeatMapDay) => `${weekdayDate(day)} · ${durationLabel(minutes)}`;

/** A month as a calendar whose days are the darker, the longer the user was locked in. */
export function HeatMap({ year, month, days, picked, onPick }: HeatMapProps) {
  const weeks = useMemo(() => heatMapWeeks(year, month, days), [year, month, days]);
  const box = useRef<LayoutRectangle>(undefined);
  // These days follow each other without a break, so seven places on is the same weekday a week
  // later.
  const past = weeks.flat().filter((day) => day !== undefined && !day.isFuture);
  const at = past.findIndex((day) => day?.day === picked?.day);

  const pick = (day?: HeatMapDay) => {
    if (!day || day.isFuture || day.day === picked?.day) return;
    haptic.tick();
    onPick(day);
  };
  // The height under the letters is shared out among the weeks: with 5 weeks in 118 points, y = 60
  // gives 42 / 100 * 5 = 2.1, so row 2. A point on the letters gives a negative row and finds no
  // day, which pick ignores.
  const pointing = usePointing((x, y) => {
    if (!box.current) return;
    const { width, height } = box.current;
    const row = Math.floor(((y - LETTERS_HEIGHT) / (height - LETTERS_HEIGHT)) * weeks.length);
    pick(weeks[row]?.[Math.floor((x / width) * 7)]);
  });
  const last = past.length - 1;
  // With nothing picked, a step in either direction lands on the latest day so far.
  const go = (steps: number) => pick(past[at < 0 ? last : clamp(at + steps, 0, last)]);
  const { onKeyDown, ...slider } = stepping(Math.max(at, 0), { min: 0, max: last, step: 1 }, go);
  const onKey = (event: KeyPress) => {
    const weeksOn = { ArrowUp: -7, ArrowDown: 7 }[event.key];
    if (weeksOn === undefined) return onKeyDown?.(event);
    event.preventDefault();
    // Without this test the clamp in go would turn ArrowUp on the 3rd into a jump to the 1st.
    if (past[at + weeksOn]) go(weeksOn);
  };
  // Blur and a leaving mouse clear the pick. Other pointers don't, so a day picked by finger stays
  // after the finger lifts.
  return (
    <View
      {...slider}
      {...pointing}
      onKeyDown={onKey}
      onBlur={() => onPick(undefined)}
      onPointerLeave={({ nativeEvent }) => nativeEvent.pointerType === 'mouse' && onPick(undefined)}
      aria-label="Minutes locked each day this month"
      aria-valuetext={picked ? dayFigure(picked) : 'No day selected'}
      onLayout={({ nativeEvent }) => {
        box.current = nativeEvent.layout;
      }}
      style={styles.map}
    >
      <View aria-hidden style={styles.weeks}>
        <View style={styles.week}>
          {WEEK_DAYS.map((letter, column) => (
            <T key={column} v="cap" muted center style={styles.letter}>
              {letter}
            </T>
          ))}
        </View>
        {weeks.map((week, row) => (
          <View key={row} style={styles.week}>
            {week.map((day, column) => (
              <Cell key={column} day={day} isPicked={day !== undefined && day.day === picked?.day} />
            ))}
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * A gap still takes up a cell, or the other days of its week would spread over the row.
 */
function Cell({ day, isPicked }: { day?: HeatMapDay; isPicked: boolean }) {
  if (!day) return <View style={styles.cell} />;
  const { heat, isFuture, date } = day;
  return (
    <View
      style={[
        styles.cell,
        { backgroundColor: heat > 0 ? translucent(light.accent, heat) : light.track },
        isFuture && styles.future,
        isPicked && styles.picked,
      ]}
    >
      <T num style={[styles.date, { color: heat >= DARK ? light.onAccent : light.text }]}>
        {date}
      </T>
    </View>
  );
}

/**
 * Appends the alpha as two hex digits, so the colour must be #rrggbb: 0.55 adds 8c. Unpadded, a
 * small opacity would add one digit and break the colour.
 */
const translucent = (color: string, opacity: number) =>
  color +
  Math.round(opacity * 255)
    .toString(16)
    .padStart(2, '0');

const styles = StyleSheet.create({
  map: { borderRadius: 6, outlineOffset: 6, cursor: 'pointer', userSelect: 'none', touchAction: 'pan-y' },
  weeks: { gap: GAP, pointerEvents: 'none' },
  week: { flexDirection: 'row', gap: GAP },
  letter: { flex: 1, fontSize: 11, lineHeight: LETTERS_HEIGHT - GAP, fontWeight: '600' },
  cell: {
    flex: 1,
    aspectRatio: 2,
    maxHeight: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
    borderCurve: 'continuous',
  },
  future: { opacity: 0.5 },
  picked: { boxShadow: `0 0 0 1.5px ${light.surface}, 0 0 0 3px ${light.text}` },
  date: { fontSize: 11, lineHeight: 14 },
});
