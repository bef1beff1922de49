/*
 * Lets the user set a time of day with wheels for hour, minute and half, or by typing it. The
 * parent owns the time: each render splits `value` into rows, and a wheel that settles puts its
 * row among the newest ones, which are joined to minutes again for `onChange`. Asking to type
 * swaps the wheels for a text field, whose text is read against the current time and put on the
 * step.
 */
import { twoDigits } from '@brovik/shared';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { T } from '../text';
import { light } from '../theme';
import { onStep, parseTime, timeLabel, timeOfRows, type WheelRows, wheelRows } from './time';
import { TypedTime } from './typed-time';
import { Wheel } from './wheel';
import { ROW_HEIGHT, WHEEL_HEIGHT } from './wheel-size';

export type TimePickerProps = {
  /** Minutes after midnight. */
  value: number;
  onChange: (minutes: number) => void;
  /** Minutes between the entries of the minute wheel. */
  step?: number;
  /** Comes first in the spoken labels: "Alarm, hour". */
  label?: string;
};

/**
 * Starts with 12 because a row is the hour modulo 12: midnight and noon are both row 0.
 */
const hours = ['12', '1', '2', '3', '4', '5', '6', '7', '8', '9', '10', '11'];
const halves = ['am', 'pm'];
/**
 * Step 5 gives 12 entries, 00 to 55. Rounding up keeps the last entry of a step that doesn't
 * divide 60: step 7 gives 9, up to 56.
 */
const minutesOf = (step: number) =>
  Array.from({ length: Math.ceil(60 / step) }, (_, index) => twoDigits(index * step));

/** Three wheels for a time of day. A press on a centre row lets the user type the time instead. */
export function TimePicker({ value, onChange, step = 5, label }: TimePickerProps) {
  const [typing, setTyping] = useState(false);
  const rows = wheelRows(value, step);
  /** Two wheels may settle before either's row is drawn. */
  const newest = useRef({ rows, onChange });
  // Each render starts again from the parent's time; rows gathered in between last until then.
  newest.current = { rows, onChange };
  const spoken = (name: string) => (label ? `${label}, ${name}` : name);

  if (typing) {
    return (
      <TypedTime
        placeholder={timeLabel(value)}
        label={spoken('type a time, like 6:45 am')}
        onDone={(text) => {
          setTyping(false);
          const time = parseTime(text, value);
          // A text that is no time leaves the value alone. 6:43 is 403 and becomes 405 on a step
          // of 5.
          if (time !== undefined) onChange(onStep(time, step));
        }}
      />
    );
  }

  const wheel = (key: keyof WheelRows) => ({
    row: rows[key],
    valueText: timeLabel(value),
    onSelect: (row: number) => {
      // Written before the report, so that a second wheel settling ahead of the next render builds
      // on this row.
      newest.current.rows = { ...newest.current.rows, [key]: row };
      newest.current.onChange(timeOfRows(newest.current.rows, step));
    },
    onType: () => setTyping(true),
  });

  return (
    <View style={styles.wheels}>
      <View style={styles.band} />
      <Wheel {...wheel('hour')} rows={hours} align="right" label={spoken('hour')} />
      <T v="h2" style={styles.colon}>
        :
      </T>
      <Wheel {...wheel('minute')} rows={minutesOf(step)} align="left" label={spoken('minute')} />
      <Wheel {...wheel('half')} rows={halves} align="center" label={spoken('am or pm')} />
    </View>
  );
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: WHEEL_HEIGHT },
  band: {
    position: 'absolute',
    top: (WHEEL_HEIGHT - ROW_HEIGHT) / 2,
    left: 0,
    right: 0,
    height: ROW_HEIGHT,
    borderRadius: 10,
    borderCurve: 'continuous',
    backgroundColor: light.track,
  },
  colon: { marginHorizontal: 4, marginTop: -3 },
});
