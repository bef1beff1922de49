/*
 * Measures the room it gets, then draws a small Health access sheet there as one button, with two
 * numbered arrows that appear one after the other. Until the layout callback has set `space`, only
 * the empty measuring view is rendered. That measurement gives the sheet's place and both curves,
 * and starts arrows and haptics, which share the delays below. With reduced motion the arrows
 * stand complete at once, without entrance or nudge.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { dur, haptic, light, Press, useMotion } from '@/ui';
import { type ArrowCurve, DrawnArrow } from '@/ui/drawn-arrow';
import { enter } from '@/ui/entrance';
import { keyframes, MovingView } from '@/ui/moving';
import { useProgress } from '@/ui/use-progress';

import { DrawnSheet } from './drawn-sheet';
import type { HealthAskKind } from './health-ask';
import { arrowsTo, curveLength, OUTLINE_ROOM, placeSheet, SHEET, type Space } from './sheet-layout';

const ARROW_MS = 500;
const FIRST_AT = dur.ease;
const SECOND_AT = FIRST_AT + ARROW_MS;
/**
 * Both arrows nudge together, 100 ms after the second is complete: FIRST_AT + 500 + 500 + 100.
 */
const NUDGE_AT = SECOND_AT + ARROW_MS + 100;

export interface PointedSheetProps {
  kind: HealthAskKind;
  disabled: boolean;
  onPress: () => void;
}

/** The drawn system sheet, with an arrow to each of the two buttons to tap. */
export function PointedSheet({ kind, disabled, onPress }: PointedSheetProps) {
  const { reduce } = useMotion();
  const [space, setSpace] = useState<Space>();
  // The haptics depend on this flag and not on `space`, so a later layout moves the drawing
  // without playing them again.
  const isMeasured = space !== undefined;
  const first = useProgress(isMeasured, FIRST_AT, ARROW_MS);
  const second = useProgress(isMeasured, SECOND_AT, ARROW_MS);
  useEntranceFeedback(isMeasured, reduce);

  // Before the first layout this is a fallback that isn't drawn. A space of 390 by 700 gives a
  // scale of 0.6 * 390 / 402 = 0.58 and a `left` of 78.
  const { scale, left, top } = placeSheet(space);
  const arrows = space && arrowsTo(space);
  return (
    <View onLayout={({ nativeEvent }) => setSpace(nativeEvent.layout)} style={styles.space}>
      {arrows && (
        <>
          <MovingView
            style={[
              styles.place,
              { left: left - OUTLINE_ROOM, top: top - OUTLINE_ROOM },
              !reduce && styles.entrance,
            ]}
          >
            <Press
              aria-label="Show the Health access sheet"
              disabled={disabled}
              onPress={onPress}
              style={styles.outline}
              pressedStyle={styles.pressed}
            >
              <View style={[styles.window, { width: SHEET.width * scale, height: SHEET.height * scale }]}>
                <View style={[styles.sheet, { transform: [{ scale }] }]}>
                  <DrawnSheet kind={kind} />
                </View>
              </View>
            </Press>
          </MovingView>
          <NumberedArrow
            number={1}
            curve={arrows[0]}
            progress={reduce ? 1 : first}
            nudge={!reduce && toRight}
          />
          <NumberedArrow
            number={2}
            curve={arrows[1]}
            progress={reduce ? 1 : second}
            nudge={!reduce && toLeft}
          />
        </>
      )}
    </View>
  );
}

interface NumberedArrowProps {
  number: number;
  curve: ArrowCurve;
  progress: number;
  nudge: false | object;
}

/**
 * The badge is centred 16 points above the curve's first point. Its opacity runs four times as
 * fast as the arrow, so it is full at a progress of 0.25.
 */
const NumberedArrow = ({ number, curve, progress, nudge }: NumberedArrowProps) => (
  <MovingView style={[styles.arrow, nudge]}>
    <DrawnArrow curve={curve} length={curveLength(curve)} progress={progress} strokeWidth={3} />
    <View
      style={[
        styles.badge,
        {
          left: curve[0].x - BADGE / 2,
          top: curve[0].y - 16 - BADGE / 2,
          opacity: Math.min(1, 4 * progress),
        },
      ]}
    >
      <Text allowFontScaling={false} style={styles.number}>
        {number}
      </Text>
    </View>
  </MovingView>
);

/**
 * A light tap as the first arrow starts, a medium one as it ends and the second starts, and
 * another as that ends. Reduced motion has no such sequence and gets one light tap.
 */
function useEntranceFeedback(start: boolean, reduce: boolean) {
  useEffect(() => {
    if (!start) return;
    if (reduce) return haptic.light();
    const timers = [
      setTimeout(haptic.light, FIRST_AT),
      setTimeout(haptic.medium, SECOND_AT),
      setTimeout(haptic.medium, SECOND_AT + ARROW_MS),
    ];
    return () => timers.forEach(clearTimeout);
  }, [start, reduce]);
}

/**
 * Has to stand before `styles`, which reads it while the module loads; `NumberedArrow` reads it
 * only when it renders.
 */
const BADGE = 24;

const nudgeBy = (points: number) => ({
  ...keyframes({
    from: { transform: [{ translateX: 0 }] },
    '50%': { transform: [{ translateX: points }] },
    to: { transform: [{ translateX: 0 }] },
  }),
  animationDelay: `${NUDGE_AT}ms`,
  animationDuration: '760ms',
  animationTimingFunction: 'ease-in-out' as const,
});
const toRight = nudgeBy(5);
const toLeft = nudgeBy(-5);

/**
 * Padding and border of the outline add up to OUTLINE_ROOM (6.75 + 2.5 = 9.25). The place is
 * shifted back by as much, so the sheet itself lands on `left` and `top`.
 */
const styles = StyleSheet.create({
  space: { flex: 1, alignSelf: 'stretch' },
  place: { position: 'absolute' },
  entrance: enter({ opacity: 0, transform: [{ scale: 0.96 }] }),
  outline: {
    padding: OUTLINE_ROOM - 2.5,
    borderWidth: 2.5,
    borderColor: light.accent,
    borderRadius: 27,
    borderCurve: 'continuous',
    transitionDuration: '140ms',
  },
  pressed: { transform: [{ scale: 0.97 }], transitionDuration: '90ms' },
  window: { borderRadius: 20, borderCurve: 'continuous', overflow: 'hidden' },
  sheet: { width: SHEET.width, height: SHEET.height, transformOrigin: 'top left' },
  arrow: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  badge: {
    position: 'absolute',
    width: BADGE,
    height: BADGE,
    borderRadius: BADGE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.accent,
  },
  number: { fontSize: 14, lineHeight: 18, fontWeight: '700', color: light.onAccent },
});
