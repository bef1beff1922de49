/*
 * Draws an endless climb from three layers: a sloping band that slides inside a round window, the
 * goat over it, and a gradient ring on top. The band and the rocking are style animations, while
 * the goat's steps come from a timer that changes the sprite's index. The three run at their own
 * pace and share no clock. With reduced motion all of them stop and a still picture remains.
 */
import { useEffect, useId, useMemo, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Path, Stop } from 'react-native-svg';

import frame0 from '../../../assets/coach/goat/frame-0.svg';
import frame1 from '../../../assets/coach/goat/frame-1.svg';
import frame2 from '../../../assets/coach/goat/frame-2.svg';
import frame3 from '../../../assets/coach/goat/frame-3.svg';
import frame4 from '../../../assets/coach/goat/frame-4.svg';
import frame5 from '../../../assets/coach/goat/frame-5.svg';
import { palette } from '../first-kit/tokens';
import { useMotion } from '../motion';
import { curve, keyframes, MovingView } from '../moving';
import { PERIODS, slopeBand } from './slope';
import { Sprite } from './sprite';

const frames = [frame0, frame1, frame2, frame3, frame4, frame5];
/**
 * Six frames of 160 ms make one round of steps last 960 ms.
 */
const FRAME_MS = 160;

/** The loader: a goat that climbs a slope inside a ring, for ever. */
export function GoatClimb({ size = 160, style }: { size?: number; style?: StyleProp<ViewStyle> }) {
  const { reduce } = useMotion();
  const frame = useFrame(!reduce);
  // Computed again only when the size changes, not on each of the timer's renders. Below, `left`
  // and `top` put the band's centre on the centre of the window, which is two radii wide.
  const band = useMemo(() => slopeBand(size), [size]);
  // Matches the ring's radius of 47 in its 100-unit view box, so the window's edge lies under the
  // middle of the stroke. At size 160 the radius is 75.2 and the inset 4.8.
  const radius = 0.47 * size;
  // Gradients are looked up by id, and on the web ids belong to the whole page. Generated ones
  // keep the band, the ring and other loaders apart.
  const ground = useId();
  const ring = useId();

  return (
    <View style={[{ width: size, height: size }, style]}>
      <View style={[styles.window, { borderRadius: radius, inset: size / 2 - radius }]}>
        <MovingView
          style={[
            styles.band,
            !reduce && styles.sliding,
            {
              width: band.width,
              height: band.height,
              left: radius - band.width / 2,
              top: radius - band.height / 2,
            },
          ]}
        >
          <Svg width={band.width} height={band.height}>
            <Defs>
              <Gradient id={ground} />
            </Defs>
            <Path d={band.d} fill={`url(#${ground})`} />
          </Svg>
        </MovingView>
      </View>
      <MovingView style={[styles.goat, !reduce && styles.rocking]}>
        <Sprite frames={frames} index={frame} />
      </MovingView>
      <Svg viewBox="0 0 100 100" style={styles.ring}>
        <Defs>
          <Gradient id={ring} />
        </Defs>
        <Circle cx={50} cy={50} r={47} fill="none" stroke={`url(#${ring})`} strokeWidth={2.4} />
      </Svg>
    </View>
  );
}

const Gradient = ({ id }: { id: string }) => (
  <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
    <Stop offset="0" stopColor={palette.gradientFrom} />
    <Stop offset="1" stopColor={palette.gradientTo} />
  </LinearGradient>
);

/**
 * Counts 0 to 5 and starts over. When `running` turns false the interval is cleared and the last
 * frame stays; when it turns true again, counting goes on from there.
 */
function useFrame(running: boolean) {
  const [frame, setFrame] = useState(0);
  useEffect(() => {
    if (!running) return;
    const timer = setInterval(() => setFrame((now) => (now + 1) % frames.length), FRAME_MS);
    return () => clearInterval(timer);
  }, [running]);
  return frame;
}

/**
 * An animated transform replaces the whole list, so each keyframe has to repeat the rotation. It
 * stands before the shift, which makes the band move along the slope and not straight across.
 */
const incline = { rotate: '-26.8deg' };
/**
 * Builds the goat's full transform for a given tilt. The resting pose and both ends of the rocking
 * share it, so they differ in the angle alone.
 */
const stand = (rotate: string) => [{ translateY: '5%' as const }, { scale: 1.1 }, { rotate }];

/**
 * One slide covers a `PERIODS`th of the band's width and then jumps back, which goes unseen only
 * as long as the band's shape repeats at that step. The goat turns about a point 88% of the way
 * down, so its upper part sways more than its feet.
 */
const styles = StyleSheet.create({
  window: { position: 'absolute', overflow: 'hidden' },
  band: { position: 'absolute', transform: [incline] },
  sliding: {
    ...keyframes({
      from: { transform: [incline, { translateX: '0%' }] },
      to: { transform: [incline, { translateX: `${-100 / PERIODS}%` }] },
    }),
    animationDuration: '1200ms',
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  },
  goat: {
    ...StyleSheet.absoluteFill,
    pointerEvents: 'none',
    transformOrigin: '50% 88%',
    transform: stand('0deg'),
  },
  rocking: {
    ...keyframes({ from: { transform: stand('-1.7deg') }, to: { transform: stand('1.7deg') } }),
    animationDuration: '520ms',
    animationTimingFunction: curve(0.455, 0.03, 0.515, 0.955),
    animationIterationCount: 'infinite',
    animationDirection: 'alternate',
  },
  ring: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
