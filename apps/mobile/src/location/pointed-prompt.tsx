/*
 * Places the mock in the space it gets and draws an arrow to the button to choose. The first
 * render is invisible and only measures the area, the block and the top of the buttons. Once all
 * three are known the block is placed, and the entrance, the arrow and the haptics start together
 * from that moment.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { dur, haptic, light, Press, useMotion } from '@/ui';
import { DrawnArrow } from '@/ui/drawn-arrow';
import { enter } from '@/ui/entrance';
import { keyframes, MovingView } from '@/ui/moving';
import { useProgress } from '@/ui/use-progress';

import {
  arrowTo,
  BUTTON_GAP,
  BUTTON_HEIGHT,
  OUTLINE_INSET,
  placeBlock,
  promptWidth,
} from './explainer-layout';
import { PROMPTS, TARGET } from './explainer-words';
import type { LocationAskStep } from './location-ask';
import { MockPrompt } from './mock-prompt';

/**
 * Times both the drawing of the arrow and the second haptic, so the two end together.
 */
const STEM_MS = 600;
const STEM_LENGTH = 260;
/**
 * Added below the block when the arrow comes from below. It is part of the measured height, so
 * placeBlock leaves space for it too.
 */
const ROOM_FOR_ARROW = 70;

export interface PointedPromptProps {
  step: LocationAskStep;
  busy: boolean;
  onPress: () => void;
}

/** The mock of the system's question, with an arrow drawn to the button to choose. */
export function PointedPrompt({ step, busy, onPress }: PointedPromptProps) {
  const window = useWindowDimensions();
  const { reduce } = useMotion();
  const [area, setArea] = useState<{ y: number; height: number }>();
  const [height, setHeight] = useState<number>();
  const [buttonsTop, setButtonsTop] = useState<number>();
  // Compared with undefined because 0 is a valid measurement.
  const isMeasured = area !== undefined && height !== undefined && buttonsTop !== undefined;
  const drawn = useProgress(isMeasured, dur.ease, STEM_MS);
  useEntranceFeedback(isMeasured);

  const width = promptWidth(window.width);
  // The first step has three buttons, so the second is not the last and the arrow comes from the
  // side. The second step has two, so it comes from below.
  const isLast = TARGET === PROMPTS[step].buttons.length - 1;
  // Stays false until measured, which keeps the block transparent but still laid out. Layout sizes
  // ignore transforms, so scaling the block doesn't change its measured height.
  const place = isMeasured && placeBlock(height, area, window.height);

  // Each button before the target adds 46 + 9. Buttons starting at 300 put the second one's top at
  // 13.5 + 300 + 55 = 368.5.
  return (
    <View onLayout={({ nativeEvent }) => setArea(nativeEvent.layout)} style={styles.area}>
      <View
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={[
          styles.block,
          { paddingBottom: isLast ? ROOM_FOR_ARROW : 0 },
          place ? { top: place.top, transform: [{ scale: place.scale }] } : styles.unmeasured,
        ]}
      >
        <MovingView style={isMeasured && !reduce && styles.entrance}>
          <Press
            aria-label="Show the location prompt"
            disabled={busy}
            onPress={onPress}
            style={styles.outline}
            pressedStyle={styles.pressed}
          >
            <MockPrompt step={step} width={width} onButtons={setButtonsTop} />
          </Press>
        </MovingView>
        {isMeasured && (
          <MovingView style={[styles.arrow, !reduce && styles.nudge]}>
            <DrawnArrow
              curve={arrowTo({
                width,
                windowWidth: window.width,
                top: OUTLINE_INSET + buttonsTop + TARGET * (BUTTON_HEIGHT + BUTTON_GAP),
                isLast,
              })}
              length={STEM_LENGTH}
              progress={reduce ? 1 : drawn}
            />
          </MovingView>
        )}
      </View>
    </View>
  );
}

/**
 * A light tap comes after the entrance and a stronger one when the arrow is complete. Unmounting,
 * as when the step changes, cancels those still waiting.
 */
function useEntranceFeedback(start: boolean) {
  useEffect(() => {
    if (!start) return;
    const timers = [setTimeout(haptic.light, dur.ease), setTimeout(haptic.medium, dur.ease + STEM_MS)];
    return () => timers.forEach(clearTimeout);
  }, [start]);
}

/**
 * Scaling starts from the top, so a block of 750 at 0.8 fills exactly 600 from its place. The
 * arrow covers the whole block and must let touches through to the mock. Its nudge begins 100 ms
 * after the stem is drawn.
 */
const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center' },
  block: { position: 'absolute', transformOrigin: 'top' },
  unmeasured: { opacity: 0 },
  entrance: enter({ opacity: 0, transform: [{ scale: 0.96 }] }),
  outline: {
    padding: 12,
    borderWidth: 1.5,
    borderColor: light.accent,
    borderRadius: 44,
    borderCurve: 'continuous',
    transitionDuration: '140ms',
  },
  pressed: { transform: [{ scale: 0.97 }], transitionDuration: '90ms' },
  arrow: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  nudge: {
    ...keyframes({
      from: { transform: [{ translateY: 0 }] },
      '50%': { transform: [{ translateY: -5 }] },
      to: { transform: [{ translateY: 0 }] },
    }),
    animationDelay: `${dur.ease + 700}ms`,
    animationDuration: '760ms',
    animationTimingFunction: 'ease-in-out',
  },
});
