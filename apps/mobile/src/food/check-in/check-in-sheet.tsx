/*
 * Shows the open check-in as a sheet: the new target, a sentence about it, the steps where it
 * moves, the macros and the source of the figures, ending in the answers. It takes its check-in,
 * its answering and its parts from the same places as the detail page, so a choice made here has
 * the same effect.
 */
import { checkinLine, fmt } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useMassUnit } from '@/store/units';
import { light, Pill, T, Title, useFoot } from '@/ui';

import { useCheckinAnswer } from './answer';
import { AnswerButtons, CheckinBreakdown, CoachTile, MacroTargets } from './check-in-parts';
import { dateRange, isMove, signedKcal, sourceLine } from './check-in-texts';
import { useOpenCheckin } from './use-open-check-in';

/** The coach's proposal and its reasons, as the day's screen opens it by itself. */
export function CheckinSheet() {
  const checkin = useOpenCheckin();
  const unit = useMassUnit();
  const { busy, answer } = useCheckinAnswer();
  // The same room serves as the bottom padding and is told to `useFoot`, so the two must stay one
  // value.
  const room = useSafeAreaInsets().bottom + 16;
  // It opens by itself, often just after a meal was logged.
  const onLayout = useFoot(room);
  // Stands below all the hooks, so their order holds when the check-in appears or goes away while
  // the sheet is mounted.
  if (!checkin) return null;
  // Both ends are needed for the pill: 2,300 to 2,150 reads "−150 from 2,300".
  const { fromKcal, toKcal } = checkin;
  return (
    <View style={[styles.sheet, { paddingBottom: room }]}>
      <View style={styles.heading}>
        <CoachTile />
        <View style={styles.texts}>
          <T v="cap" muted>{`Weekly check-in · ${dateRange(checkin)}`}</T>
          <Title v="h3">Your coach</Title>
        </View>
      </View>
      <View style={styles.target}>
        <T v="h1" num>{`${fmt(toKcal)} kcal a day`}</T>
        <Pill label={isMove(checkin) ? `${signedKcal(toKcal - fromKcal)} from ${fmt(fromKcal)}` : 'As now'} />
      </View>
      <T>{checkinLine(checkin, unit)}</T>
      {isMove(checkin) && <CheckinBreakdown checkin={checkin} />}
      <MacroTargets checkin={checkin} />
      <T v="cap" muted>
        {sourceLine(checkin)}
      </T>
      <View onLayout={onLayout}>
        <AnswerButtons checkin={checkin} busy={busy} onAnswer={(choice) => answer(checkin, choice)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { width: '100%', gap: 12, paddingTop: 24, paddingHorizontal: 16, backgroundColor: light.bg },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, minWidth: 0 },
  target: { gap: 6 },
});
