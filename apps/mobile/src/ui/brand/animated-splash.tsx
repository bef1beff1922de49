import { StyleSheet, Text } from 'react-native';

import { palette, type } from '../first-kit/tokens';
import { easeOutCurve, keyframes, MovingView } from '../moving';
import { GoatClimb } from './goat-climb';

/** How long the splash takes to fade out. */
export const SPLASH_FADE_MS = 450;

type AnimatedSplashProps = {
  /** Since when its beginning has been on show, drawn by somebody else. */
  onShowMs?: number;
  leaving?: boolean;
};

/** Covers the app while it starts. With `leaving` it fades out; take it away after `SPLASH_FADE_MS`. */
export const AnimatedSplash = ({ onShowMs = 0, leaving = false }: AnimatedSplashProps) => (
  <MovingView aria-hidden={leaving} style={[styles.layer, leaving && styles.leaving]}>
    <GoatClimb size={220} />
    <MovingView style={[styles.rising, { animationDelay: `${-onShowMs}ms` }]}>
      <Text style={styles.name}>BROVIK</Text>
      <Text style={styles.tagline}>The climb starts now.</Text>
    </MovingView>
  </MovingView>
);

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 1000,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.bg,
    transitionProperty: 'opacity',
    transitionDuration: `${SPLASH_FADE_MS}ms`,
  },
  leaving: { opacity: 0, pointerEvents: 'none' },
  rising: {
    alignItems: 'center',
    ...keyframes({
      from: { opacity: 0, transform: [{ translateY: 8 }] },
      to: { opacity: 1, transform: [{ translateY: 0 }] },
    }),
    animationDuration: '500ms',
    animationTimingFunction: easeOutCurve,
  },
  name: {
    marginTop: 12,
    fontSize: 36,
    fontWeight: '800',
    letterSpacing: 3,
    fontFamily: type.fonts.rounded,
    color: palette.text,
  },
  tagline: { marginTop: 6, fontSize: 14, fontWeight: '500', color: palette.textSecondary },
});
