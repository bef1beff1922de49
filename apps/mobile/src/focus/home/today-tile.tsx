/*
 * Turns the lock stats into one pressable tile that opens the Activity screen. The same minutes
 * and streak feed the visible text and the spoken label, so a change to one belongs in the other
 * too.
 */
import { counted, type LockStats, minutesLabel } from '@brovik/shared';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, light, Press, Skeleton, T } from '@/ui';

/** Today's minutes in the lock and the days in a row, on the way to the Activity screen. */
export function TodayTile({ stats, failed }: { stats: LockStats | null; failed: boolean }) {
  // Null stats mean either still loading, shown as a skeleton of the tile's minimum height, or
  // failed, where the tile gives up its place.
  if (!stats) return failed ? null : <Skeleton width={170} height={64} />;
  const { todayMinutes, streakDays } = stats;
  const today = minutesLabel(todayMinutes);
  // A streak of 0 adds nothing to the label, just as the flame is left out below; from 1 day on
  // both appear.
  const streak = streakDays > 0 ? `, ${counted(streakDays, 'day')} in a row` : '';
  return (
    <Press
      aria-label={`Today: ${today} locked${streak}. Open Activity`}
      onPress={() => router.push('/lock/stats')}
      style={styles.tile}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.pressed}
    >
      <T v="big" style={styles.minutes}>
        {today}
      </T>
      {streakDays > 0 && (
        <View style={styles.streak}>
          <BrovikIcon name="flame" size={18} color={light.accent} />
          <T v="h3" num accent>
            {streakDays}
          </T>
        </View>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 64,
    paddingHorizontal: 12,
    borderRadius: 16,
  },
  hovered: { opacity: 0.8 },
  pressed: { opacity: 0.6 },
  minutes: { fontSize: 40, lineHeight: 46, fontWeight: '600' },
  streak: { flexDirection: 'row', alignItems: 'center', gap: 3 },
});
