/*
 * Reads the recent sessions, keeps those that held today and shows them under their sum. Between
 * reads, the app's own count of minutes is written into a session without an end, so the list goes
 * on without a connection. Which minutes are today's is worked out on rendering, so a new day
 * shows without another read.
 */
import { clockLabel, dotted, durationLabel, type LockSession, sumOf, weekdayName } from '@brovik/shared';
import { router } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lockApi } from '@/api/lock';
import { TimeCard, TimeRow } from '@/focus/alarms/time-list';
import { useMinutesHeld } from '@/focus/session/running-lock';
import { useStore } from '@/store';
import { useFresh } from '@/store/use-fresh';
import { BrovikIcon, LinkBtn, LoadError, light, Skeleton, T, useToday } from '@/ui';

import { todaysLocks } from './today';

/** A lock that began earlier than that many days ago is not looked for. */
const DAYS = 7;

/** The locks that held today, and the way to the month's. */
export function TodaysLocks() {
  const today = useToday();
  // A held session may lack its end although the lock is over, so a row says that it is on now
  // only while this is true as well.
  const isLocked = useStore((state) => state.lockState?.shouldLock ?? false);
  /** `null`: they can't be had. */
  const [sessions, setSessions] = useState<LockSession[] | null>();
  // `isLocked` is not used inside; it is a dependency so that `useFresh` gets a new `read` when a
  // lock begins or ends. A failed read keeps the sessions already held, and gives `null` only
  // where there are none.
  const read = useCallback(
    () =>
      lockApi.sessions(DAYS).then(
        (answer) => setSessions(answer.sessions),
        () => setSessions((held) => held ?? null),
      ),
    [isLocked],
  );
  useFresh(read);

  const soFar = useMinutesHeld();
  // The running one goes on while the list stands open, and may end without a connection.
  useEffect(() => {
    // The larger count wins, so a count that falls back when the lock ends can't take minutes
    // away: 23 held and 0 counted stay 23.
    const upToNow = (session: LockSession) =>
      session.endedAt ? session : { ...session, minutes: Math.max(session.minutes ?? 0, soFar) };
    // Before the first answer, or after a failed one, there is no list to bring up to date.
    setSessions((held) => (held ? held.map(upToNow) : held));
  }, [soFar]);

  // Cut to today before the sum is taken: a night of 480 minutes with 360 after midnight adds 6h
  // to the heading.
  const locks = sessions && todaysLocks(sessions, today);
  return (
    <View style={styles.section}>
      <View style={styles.header}>
        <T v="h3" role="heading" aria-level={2}>
          {locks ? `Today · ${durationLabel(sumOf(locks, ({ minutes }) => minutes))}` : 'Today'}
        </T>
        <LinkBtn label="This month" onPress={() => router.push('/lock/stats')} />
      </View>
      {sessions === undefined && <Skeleton height={112} />}
      {sessions === null && <LoadError what="today's locks" onRetry={read} />}
      {locks && locks.length > 0 && (
        <TimeCard>
          {locks.map(({ id, startedAt, endedAt, modeName, minutes, beganBefore }) => (
            <TimeRow
              key={id}
              lead={<BrovikIcon name={endedAt ? 'check' : 'lock'} size={18} color={light.text3} />}
              time={clockLabel(startedAt)}
              title={modeName || 'Focus'}
              sub={
                dotted(!endedAt && isLocked && 'On now', beganBefore && weekdayName(startedAt)) || undefined
              }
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
