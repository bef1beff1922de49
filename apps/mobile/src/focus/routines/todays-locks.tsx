import { clockLabel, durationLabel, type LockSession } from '@brovik/shared';
import { router } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lockApi } from '@/api/lock';
import { TimeCard, TimeRow } from '@/focus/alarms/time-list';
import { useLockStats } from '@/store/lock-hooks';
import { BrovikIcon, LinkBtn, light, Skeleton, T, useToday } from '@/ui';

import { todaysLocks } from './today';

/** The locks that ended today, and the way to the month's. */
export function TodaysLocks() {
  const today = useToday();
  // With the minutes of the lock that still runs.
  const { stats } = useLockStats();
  const [sessions, setSessions] = useState<LockSession[]>();
  useEffect(() => {
    lockApi.sessions(2).then(
      (answer) => setSessions(answer.sessions),
      () => setSessions([]),
    );
  }, [today, stats]);

  const locks = sessions && todaysLocks(sessions, today);
  return (
    <View style={styles.section}>
      <View style={styles.header}>
        <T v="h3" role="heading" aria-level={2}>
          {stats ? `Today · ${durationLabel(stats.todayMinutes)}` : 'Today'}
        </T>
        <LinkBtn label="This month" onPress={() => router.push('/lock/stats')} />
      </View>
      {!locks && <Skeleton height={112} />}
      {locks && locks.length > 0 && (
        <TimeCard>
          {locks.map(({ id, startedAt, modeName, minutes = 0 }) => (
            <TimeRow
              key={id}
              lead={<BrovikIcon name="check" size={18} color={light.text3} />}
              time={clockLabel(startedAt)}
              title={modeName || 'Focus'}
              trail={
                <T v="sub" muted num>
                  {durationLabel(minutes)}
                </T>
              }
            />
          ))}
        </TimeCard>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
