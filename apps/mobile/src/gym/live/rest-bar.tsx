/*
 * Shows what is left of a rest as a ring and a clock, with buttons to lengthen, shorten or skip
 * it. The time left is worked out from `restEndsAt` on each render, not counted down, so a late
 * render can't make it drift. The bar changes nothing itself: it reports to its callbacks, and
 * calls `onSkip` as well when the time is up.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { fmtClock, type LiveExercise, type LiveSession } from '@/gym/session';
import { haptic, light, MoreButton, Ring, SoftBtn, T, useNow } from '@/ui';

import { REST_STEP } from './rest-times';

/**
 * From here on, one light haptic tells that the rest is nearly over.
 */
const SOON_SEC = 10;

export interface RestBarProps {
  session: Pick<LiveSession, 'restEndsAt' | 'restTotal'>;
  /** The rest's length where the session has none. */
  fallbackSec: number;
  /** The lift whose rest it is; a warm-up's rest has none. */
  owner?: Pick<LiveExercise, 'name' | 'restSec'>;
  /**
   * Negative to shorten the rest.
   */
  onStep: (seconds: number) => void;
  onMore: () => void;
  onSkip: () => void;
}

/** The running rest. It ends when the bar sees its time pass. */
export function RestBar({ session, fallbackSec, owner, onStep, onMore, onSkip }: RestBarProps) {
  // A session without an end counts as a rest that is already over.
  const { restEndsAt = 0, restTotal = fallbackSec } = session;
  const now = useNow(250);
  const left = Math.max(0, restEndsAt - now) / 1000;

  // Rounded up, so that 0.3 seconds still show as one and zero appears only at the end.
  const clock = fmtClock(Math.ceil(left));
  // The end time for which the light haptic was given. `left` changes many times within the last
  // seconds, and this keeps it to one; a rest that is moved has a new end and may give it again.
  const announced = useRef(0);
  // At zero `left` stops changing, so only a new `restEndsAt` or `onSkip` runs this again.
  useEffect(() => {
    if (left === 0) {
      haptic.success();
      onSkip();
    } else if (left <= SOON_SEC && announced.current !== restEndsAt) {
      announced.current = restEndsAt;
      haptic.light();
    }
  }, [left, restEndsAt, onSkip]);

  return (
    <View role="timer" aria-label={`Rest, ${clock} left`} style={styles.bar}>
      <View aria-hidden>
        <Ring size={84} stroke={6} value={left / Math.max(1, restTotal)}>
          <T num style={styles.left}>
            {clock}
          </T>
        </Ring>
      </View>
      <View style={styles.side}>
        <View style={styles.top}>
          <View style={styles.words}>
            <T v="h3">Rest</T>
            <T v="cap" muted numberOfLines={1}>
              {owner ? `${owner.name} · ${fmtClock(owner.restSec)} saved` : 'Warm-up rest'}
            </T>
          </View>
          <MoreButton label="Rest time" onPress={onMore} />
        </View>
        <View style={styles.steps}>
          <View style={styles.step}>
            <SoftBtn wide quiet label={`−${REST_STEP} s`} onPress={() => onStep(-REST_STEP)} />
          </View>
          <View style={styles.step}>
            <SoftBtn wide quiet label={`+${REST_STEP} s`} onPress={() => onStep(REST_STEP)} />
          </View>
          <View style={styles.step}>
            <SoftBtn wide strong label="Skip" onPress={onSkip} />
          </View>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 12,
    borderRadius: 20,
    borderCurve: 'continuous',
    backgroundColor: light.surface,
    boxShadow: light.washShadow,
  },
  left: { fontSize: 22, fontWeight: '700' },
  side: { flex: 1, minWidth: 0, gap: 8 },
  top: { flexDirection: 'row', alignItems: 'flex-start' },
  words: { flex: 1, minWidth: 0 },
  step: { flexGrow: 1 },
  steps: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
