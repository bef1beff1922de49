/*
 * Draws the heart rate of a lift during a workout and names the device it comes from. The live
 * session and the collected samples come from two stores; the averages are worked out from both on
 * rendering. A freshness check decides whether the live figure and the source line appear, while a
 * finished lift shows its average without it.
 */
import { dotted } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { useLive } from '@/gym/live/live-store';
import { BrovikIcon, T, useMotion, useNow } from '@/ui';
import { keyframes, MovingView } from '@/ui/moving';

import { liftAverageSoFar } from './averages';
import { FRESH_MS, useHeartRate } from './heart-rate';

/** The heart and its live figure, and the text of averages. */
export const RED = '#E5194B';
export const INK = '#B5113C';
const ROSE = '#FFF1F4';

/**
 * A sensor that falls silent changes nothing in the store, so a clock has to cause the rendering
 * that removes its reading.
 */
const CHECK_MS = 5000;

/** The last reading while it is live: a sensor that has fallen silent drops out. */
export function useLiveReading() {
  const latest = useHeartRate((heart) => heart.latest);
  const now = useNow(CHECK_MS, latest !== undefined);
  // Another update may render this after the last tick of the clock, so the later of the two times
  // counts. A reading exactly 30 s old is already out.
  return latest && Math.max(now, Date.now()) - latest.at < FRESH_MS ? latest : undefined;
}

/** " · 4 below last time" */
function againstLast(average: number, last?: number): string {
  if (last === undefined) return '';
  // The average is already whole, so the earlier one is rounded too: 128 against 131.6 gives 128 -
  // 132 = -4, "4 below last time".
  const more = average - Math.round(last);
  if (more === 0) return ' · same as last time';
  return ` · ${Math.abs(more)} ${more > 0 ? 'above' : 'below'} last time`;
}

export interface LiftHeartRateProps {
  /** The lift's place in the workout. */
  ei: number;
  /** Its average when it was last done. */
  last?: number;
}

/** A lift's heart rate: live while it is being done, then its average. */
export function LiftHeartRate({ ei, last }: LiftHeartRateProps) {
  const session = useLive((live) => live.session);
  const samples = useHeartRate((heart) => heart.samples);
  const reading = useLiveReading();
  const sets = session?.exercises[ei]?.sets ?? [];
  // The hooks above must run on each render, so the way out comes after them. An empty list has to
  // leave here, since every() is true for it and the lift would pass as finished.
  if (!session || sets.length === 0) return null;
  const average = liftAverageSoFar(session, samples, ei);

  if (sets.every((set) => set.done))
    return average === undefined ? null : (
      <View style={styles.pill}>
        <BrovikIcon name="heart" size={12} color={RED} />
        <T v="cap" num numberOfLines={1} style={styles.ink}>
          {`${average} avg on this lift${againstLast(average, last)}`}
        </T>
      </View>
    );

  if (!reading) return null;
  const before = last === undefined ? undefined : Math.round(last);
  // The pill is announced as one image, so its label spells out what the short text abbreviates.
  // Absent averages become false and are filtered out before joining.
  const spoken = [
    `Heart rate ${reading.bpm}`,
    average !== undefined && `${average} average so far`,
    before !== undefined && `${before} last time`,
  ];
  const more = [
    average !== undefined && `${average} avg so far`,
    before !== undefined && `last time ${before}`,
  ];
  return (
    <View role="img" aria-label={spoken.filter(Boolean).join(', ')} style={styles.pill}>
      <Beat size={14} />
      <T num style={styles.bpm}>
        {reading.bpm}
      </T>
      <T v="cap" style={styles.ink}>
        {dotted('bpm', ...more)}
      </T>
    </View>
  );
}

/** Which device measures. */
export function HeartRateSource() {
  const device = useHeartRate((heart) => heart.device);
  // The line leaves together with the live figure, even when the device's name is still known.
  return useLiveReading() ? (
    <T v="cap" muted center>
      {`Live from your ${device ?? 'heart rate monitor'}`}
    </T>
  ) : null;
}

/** A heart that beats once a second. */
export function Beat({ size }: { size: number }) {
  // With reduced motion the style is false and the heart stands still.
  const { reduce } = useMotion();
  return (
    <MovingView style={!reduce && styles.beat}>
      <BrovikIcon name="heart" size={size} color={RED} />
    </MovingView>
  );
}

const scaled = (scale: number) => ({ transform: [{ scale }] });

/**
 * The beat peaks at 140 ms and, more weakly, at 420 ms, then settles; it starts and ends at scale
 * 1, so the loop has no jump.
 */
const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: '100%',
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 10,
    borderCurve: 'continuous',
    backgroundColor: ROSE,
  },
  ink: { flexShrink: 1, color: INK, fontWeight: '600' },
  bpm: { color: RED, fontSize: 20, lineHeight: 24, fontWeight: '700' },
  beat: {
    ...keyframes({
      '0%': scaled(1),
      '14%': scaled(1.28),
      '28%': scaled(0.96),
      '42%': scaled(1.12),
      '100%': scaled(1),
    }),
    animationDuration: '1000ms',
    animationIterationCount: 'infinite',
  },
});
