/*
 * Layers the coach from nested moving views around a sprite. Breathing, swaying, the lean towards
 * a touch and the bob each set `transform`, and one view can carry just one of them, so each has
 * its own view and they add up. The pose and the user's picture decide which frames the sprite
 * gets; `useBlink` switches between the two frames of the hero pose. The loops are built once,
 * when the module loads, and are switched on by style alone.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useStore as useValue } from 'zustand';

import { useStore } from '@/store';

import blink from '../../../assets/coach/blink.svg';
import celebrate from '../../../assets/coach/celebrate.svg';
import hero from '../../../assets/coach/hero.svg';
import point from '../../../assets/coach/point.svg';
import think from '../../../assets/coach/think.svg';
import wave from '../../../assets/coach/wave.svg';
import { gazeTarget } from '../brand/gaze';
import { Sprite } from '../brand/sprite';
import { palette } from '../first-kit/tokens';
import { useMotion } from '../motion';
import { curve, type Keyframes, keyframes, MovingView } from '../moving';
import { useBlink } from './use-blink';

const poses = { hero, wave, point, celebrate, think };

export type CoachPose = keyof typeof poses;

export type CoachAvatarProps = {
  size?: number;
  pose?: CoachPose;
  animated?: boolean;
  /** Shows the coach inside a circle: the user's own picture of it, if there is one. */
  clip?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The coach: it breathes, blinks and looks where the user last touched. */
export function CoachAvatar({
  size = 96,
  pose: wanted = 'hero',
  animated = true,
  clip = wanted === 'hero' || wanted === 'think',
  style,
}: CoachAvatarProps) {
  const { reduce } = useMotion();
  const uri = useStore((state) => state.coachAvatarUri);
  // Falls back to the hero for a pose that is not in the table, which can happen with a value the
  // types did not check.
  const pose = wanted in poses ? wanted : 'hero';
  // The user's picture takes the place of the pose only inside the circle; unclipped poses keep
  // the drawing.
  const own = clip && uri ? { uri } : undefined;
  // Governs the glow, bob, sway, breath and blink.
  const alive = animated && !reduce;
  // Just the hero drawing has a closed-eyes frame to match; an own picture or another pose has a
  // single frame.
  const blinks = pose === 'hero' && !own;
  const closed = useBlink(alive && blinks);
  const frames = own ? [own] : blinks ? [hero, blink] : [poses[pose]];
  const round = { width: size, height: size, borderRadius: size / 2 };

  return (
    <View style={[styles.box, { width: 1.4 * size, height: 1.4 * size }, style]} aria-hidden>
      <MovingView style={[styles.glow, round, alive && styles.glowing]} />
      <MovingView style={[styles.box, { width: size, height: size }, alive && bobs[pose]]}>
        <Looking size={size}>
          <MovingView style={alive && styles.swaying}>
            <MovingView style={alive && styles.breathing}>
              <View style={clip ? [styles.clip, round] : undefined}>
                <Sprite frames={frames} index={closed ? 1 : 0} size={clip ? size : 1.3 * size} />
              </View>
            </MovingView>
          </MovingView>
        </Looking>
      </MovingView>
    </View>
  );
}

/** The coach's still form. */
export const CoachMark = ({ size = 40 }: { size?: number }) => (
  <CoachAvatar size={size} pose="hero" animated={false} />
);

/** Leans its content towards the last touch. */
function Looking({ size, children }: { size: number; children: ReactNode }) {
  const target = useValue(gazeTarget);
  // Measured from a resting point at 0.5 across and 0.42 down. A target x of 1 gives 0.5, which at
  // size 96 is 5.76 to the right and a tilt of 3 degrees.
  const x = target.x - 0.5;
  const y = target.y - 0.42;
  return (
    <MovingView
      style={[
        styles.looking,
        {
          transform: [
            { translateX: x * size * 0.12 },
            { translateY: y * size * 0.06 },
            { rotate: `${(x * 6).toFixed(2)}deg` },
          ],
        },
      ]}
    >
      {children}
    </MovingView>
  );
}

/** A movement there and back for ever, each way taking `ms`. */
const idle = (ms: number, from: Keyframes[string], to: Keyframes[string], startAt = 0): ViewStyle => ({
  ...keyframes({ from, to }),
  animationDuration: `${ms}ms`,
  animationDelay: `${-startAt * ms}ms`,
  animationTimingFunction: curve(0.445, 0.05, 0.55, 0.95),
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
});

/**
 * The percentage is of the view's own height, so the bob scales with the coach: a reach of 1.6
 * lifts it by 8%.
 */
const bob = (reach: number) =>
  idle(1700, { transform: [{ translateY: '0%' }] }, { transform: [{ translateY: `${-5 * reach}%` }] });

const bobs = StyleSheet.create({
  hero: bob(1),
  wave: bob(1),
  point: bob(1),
  celebrate: bob(1.6),
  think: bob(0.6),
});

/**
 * `idle` must stand above this, since it runs as the styles are created. Its negative delay starts
 * a loop part-way: 0.5 of 3100 ms is -1550 ms.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  glow: {
    position: 'absolute',
    pointerEvents: 'none',
    backgroundColor: palette.glow,
    opacity: 0.24,
    transform: [{ scale: 1.05 }],
  },
  glowing: idle(
    1400,
    { opacity: 0.24, transform: [{ scale: 1.05 }] },
    { opacity: 0.34, transform: [{ scale: 1.2 }] },
  ),
  looking: {
    transitionProperty: 'transform',
    transitionDuration: '460ms',
    transitionTimingFunction: curve(0.25, 0.46, 0.45, 0.94),
  },
  // Starts upright, half-way through its swing.
  swaying: idle(3100, { transform: [{ rotate: '-1.75deg' }] }, { transform: [{ rotate: '1.75deg' }] }, 0.5),
  breathing: idle(
    2300,
    { transform: [{ scaleX: 1 }, { scaleY: 1 }] },
    { transform: [{ scaleX: 0.985 }, { scaleY: 1.03 }] },
  ),
  clip: { overflow: 'hidden', justifyContent: 'flex-end', backgroundColor: palette.accentSoft },
});
