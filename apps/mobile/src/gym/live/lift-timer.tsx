/*
 * Shows the time spent on one lift as a small clock that ticks while the lift is in focus and has
 * an open set. Finished time comes from the session's set times, and the running part is added
 * from the present moment.
 */
import { counted } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { fmtClock, type LiveSession } from '@/gym/session';
import { BrovikIcon, light, T, useNow } from '@/ui';

import { useLive } from './live-store';
import { endOf, exerciseTimes, hasOpenSet, lastFinishedAt } from './session-reading';

/** The seconds spent on a lift, with those since the last set while it is being done. */
function secondsOn(session: LiveSession, ei: number, now: number): number {
  const spent = exerciseTimes(session).get(ei) ?? 0;
  // Milliseconds, unlike `spent`: with 120 s spent and the last set finished 45,000 ms ago, a
  // running lift shows 165 s. A negative gap counts as zero below.
  const since = endOf(session, now) - lastFinishedAt(session);
  return isRunning(session, ei) ? spent + Math.max(0, since) / 1000 : spent;
}

const isRunning = ({ current, exercises }: LiveSession, ei: number) =>
  current === ei && hasOpenSet(exercises[ei]);

export function LiftTimer({ ei }: { ei: number }) {
  const session = useLive((live) => live.session);
  // A lift that is not running needs no ticking, as its seconds stand still.
  const now = useNow(1000, !!session && isRunning(session, ei));
  const seconds = session ? secondsOn(session, ei, now) : 0;
  if (seconds < 1) return null;
  return (
    <View
      role="img"
      aria-label={`${counted(Math.max(1, Math.round(seconds / 60)), 'minute')} on this lift`}
      style={styles.timer}
    >
      <BrovikIcon name="timer" size={14} color={light.text2} />
      <T v="cap" muted num>
        {fmtClock(seconds)}
      </T>
    </View>
  );
}

const styles = StyleSheet.create({
  timer: { flexDirection: 'row', alignItems: 'center', gap: 3, height: 36 },
});
