/*
 * Renders the two lines of text inside a day button, the short weekday name over the day of the
 * month. `ink` comes last in both style lists, so a caller's text style overrides the sizes and
 * weights set here.
 */
import type { DayDate } from '@brovik/shared';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { T } from '@/ui';

import { DAY_SHORT } from '../plan/meals';

interface DayFaceProps {
  weekday: number;
  /**
   * Needs the form '2026-03-02': `slice(8)` takes '02', and `Number` drops the leading zero to
   * show 2.
   */
  date: DayDate;
  ink?: StyleProp<TextStyle>;
}

/** What stands on the button of a day: "Mon" over "2". */
export const DayFace = ({ weekday, date, ink }: DayFaceProps) => (
  <>
    <T muted style={[styles.name, ink]}>
      {DAY_SHORT[weekday]}
    </T>
    <T num style={[styles.number, ink]}>
      {Number(date.slice(8))}
    </T>
  </>
);

const styles = StyleSheet.create({
  name: { fontSize: 12, lineHeight: 16, fontWeight: '600' },
  number: { fontSize: 17, lineHeight: 22, fontWeight: '700' },
});
