/*
 * Draws the Block and turns presses on it into locking, unlocking or pairing. Pressing down
 * records what a short press would do and, when unlocked, starts the useHold timer, whose end
 * calls onLock. Letting go cancels the hold and runs the recorded tap if it came in time. The
 * locking and unlocking flags last as long as the parent's promises: they keep the ring full, mark
 * the button busy and stop repeats, while the locked state itself comes from the parent.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { HoldSurface } from '@/focus/hold/hold-surface';
import { BrovikIcon, dur, light, useMotion } from '@/ui';
import { VeravMark } from '@/ui/brand/verav-mark';
import { easeOutCurve, glide, keyframes, MovingView } from '@/ui/moving';
import { MovingLine } from '@/ui/moving-line';
import { useHold } from '@/ui/use-hold';

import { ringPath } from './ring-path';

/** How long the Block is held to lock in. */
export const HOLD_MS = 600;
/** A longer press is no tap. */
const TAP_MS = 500;

const BLOCK = 176;
const BOX = BLOCK + 36;
const HALO = BLOCK + 28;
const INSET = 6;
const RADIUS = 54;
/**
 * The Block's radius of 54 plus that gap of 12, which keeps the ring's corners concentric with the
 * Block's. Change them together.
 */
const RING_RADIUS = 66;

export interface VeravProps {
  locked: boolean;
  /** One is paired, and unlocks. */
  hasBlock: boolean;
  /** The ring stays full until it has settled. */
  onLock: () => Promise<void>;
  /** Tapped while locked. The ring shows until it has settled. */
  onTap: () => Promise<void>;
  /** Given as long as no Block is paired. */
  onPair?: () => void;
  /**
   * Multiplies the Block, its box and the ring; the dot and the pairing label keep their own size.
   */
  scale?: number;
}

/** The on-screen Block: held it locks in, tapped while locked it asks for the real one. */
export function Verav({ locked, hasBlock, onLock, onTap, onPair, scale = 1 }: VeravProps) {
  const { reduce } = useMotion();
  const [pressed, setPressed] = useState(false);
  const [locking, setLocking] = useState(false);
  const [unlocking, setUnlocking] = useState(false);
  // True from the end of a hold until the lock shows up, so after onLock has settled it tells that
  // the hold locked nothing.
  const [refused, setRefused] = useState(false);
  // Reset while rendering, so no frame shows both states. The condition is false on the next pass,
  // which ends the repeat.
  if (refused && locked) setRefused(false);
  /** What letting go soon does: a tap counts for the state in which the finger came down. */
  const tap = useRef<{ act?: () => void; until: number }>({ until: 0 });
  const { phase, begin, cancel, complete } = useHold({
    ms: HOLD_MS,
    onDone: async () => {
      // Both flags are set before the wait: locked may turn true while onLock is still running,
      // and that must be able to clear refused.
      setLocking(true);
      setRefused(true);
      await onLock();
      setLocking(false);
    },
  });
  // Off while locking, so that a press made before the backend answers can't open pairing.
  const pairing = !locked && !locking && onPair !== undefined;
  // The ring shows and the button is busy until onTap settles; a tap in the meantime is dropped.
  const unlock = async () => {
    if (unlocking) return;
    setUnlocking(true);
    await onTap();
    setUnlocking(false);
  };
  // Unlock when locked, pair when that is on offer, otherwise nothing. While locking it is
  // undefined even if onPair is given.
  const shortPress = locked ? unlock : pairing ? onPair : undefined;
  // For activation without a hold, where no short press applies. The guard keeps a second
  // activation from locking again while the first is pending.
  const lockAtOnce = () => !locking && complete();
  const done = phase === 'done';
  // The Block fades behind the offer to pair and comes back to full strength under the finger.
  const dimmed = pairing && !pressed;

  const size = (points: number) => points * scale;
  const square = (side: number, radius: number) => ({
    width: size(side),
    height: size(side),
    borderRadius: size(radius),
  });
  // At scale 1 the ring is a square of side 200 with radius 66, so its length is 4 × 68 + 2π × 66,
  // about 687. MovingLine gets the same scaled figures as the path, as the two have to agree.
  const { path, length } = ringPath(size(INSET), size(BOX - 2 * INSET), size(RING_RADIUS));
  const stroke = Math.round(5 * scale);
  const fading = {
    transitionDuration: `${dur.fade}ms`,
    // After a hold that locked nothing, the offer to pair waits.
    transitionDelay: `${dimmed && done && refused ? 1500 : 0}ms`,
  };

  return (
    <HoldSurface
      selected={locked}
      busy={locking || unlocking}
      label={locked ? 'Block, locked in' : pairing ? 'Block, not paired. Tap to pair' : 'Block'}
      hint={
        locked
          ? `Tap to unlock${hasBlock ? ' with your Block' : ''}`
          : pairing
            ? 'Tap to pair your Block, or hold to lock without it'
            : 'Hold to lock in'
      }
      onDown={() => {
        setPressed(true);
        // The action is stored now, since locked may change before the finger lifts: a press begun
        // unlocked must not end as an unlock.
        tap.current = { act: shortPress, until: Date.now() + TAP_MS };
        // A locked Block starts no hold, and neither does one that is still waiting for its lock.
        if (!locked && !locking) begin();
      }}
      onUp={(inside) => {
        setPressed(false);
        // Ends the hold before the tap acts, so a press of 80 ms pairs or unlocks without the
        // timer running on to lock.
        cancel();
        // Counts only if the finger is still on the surface and less than 500 ms have passed.
        // Between 500 and 600 ms a press does nothing.
        if (inside && Date.now() < tap.current.until) tap.current.act?.();
      }}
      onActivate={shortPress ?? lockAtOnce}
      onLongPress={pairing ? complete : undefined}
      style={[styles.center, square(BOX, RING_RADIUS + INSET)]}
    >
      <MovingView style={[styles.center, styles.fading, fading, dimmed && styles.dimmed]}>
        <MovingView style={[styles.halo, square(HALO, RADIUS + 12), locked && !reduce && styles.breathing]} />
        <MovingView style={[StyleSheet.absoluteFill, styles.fading, locked && !unlocking && styles.gone]}>
          <Svg width={size(BOX)} height={size(BOX)}>
            <Path d={path} fill="none" stroke={light.track} strokeWidth={stroke} />
            <MovingLine
              path={path}
              length={length}
              full={phase === 'holding' || locking || unlocking}
              duration={phase === 'holding' ? HOLD_MS : dur.fade}
              delay={done && !unlocking ? 400 : 0}
              fill="none"
              stroke={light.accent}
              strokeWidth={stroke}
              strokeLinecap="round"
            />
          </Svg>
        </MovingView>
        <MovingView
          style={[
            styles.flash,
            square(BOX - 2 * INSET + stroke, RING_RADIUS + stroke / 2),
            { borderWidth: stroke + 2 },
            done && styles.flashing,
          ]}
        />
        <MovingView
          style={[styles.center, { width: size(BOX), height: size(BOX) }, done && !reduce && styles.thud]}
        >
          <MovingView
            style={[
              styles.block,
              square(BLOCK, RADIUS),
              pressed && !reduce && styles.pressed,
              pressed && styles.down,
            ]}
          >
            <VeravMark size={size(104)} />
            {locked && <View style={[styles.dot, { top: size(16), right: size(16) }]} />}
          </MovingView>
        </MovingView>
      </MovingView>
      {onPair && (
        <MovingView style={[styles.pair, styles.fading, fading, !dimmed && styles.gone]}>
          <BrovikIcon name="verav" size={18} color={light.accent} />
          <Text style={styles.pairLabel}>Tap to pair</Text>
        </MovingView>
      )}
    </HoldSurface>
  );
}

/**
 * The halo and the flash rest at opacity 0 and are seen only through their keyframes, so without
 * the breathing or flashing style they vanish. The pairing label takes no pointer events, which
 * leaves presses on it to the surface beneath.
 */
const styles = StyleSheet.create({
  center: { alignItems: 'center', justifyContent: 'center' },
  fading: glide(dur.fade, 'opacity'),
  dimmed: { opacity: 0.4 },
  gone: { opacity: 0 },
  halo: {
    position: 'absolute',
    borderWidth: 2,
    borderCurve: 'continuous',
    borderColor: light.accent,
    opacity: 0,
  },
  breathing: {
    ...keyframes({
      from: { opacity: 0, transform: [{ scale: 1 }] },
      to: { opacity: 0.22, transform: [{ scale: 1.08 }] },
    }),
    animationDuration: '1200ms',
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  },
  flash: { position: 'absolute', borderCurve: 'continuous', borderColor: light.accent, opacity: 0 },
  flashing: {
    ...keyframes({ '0%': { opacity: 0 }, '28%': { opacity: 1 }, '100%': { opacity: 0 } }),
    animationDuration: '420ms',
  },
  thud: {
    ...keyframes({
      '0%': { transform: [{ translateY: 0 }, { scale: 1 }] },
      '31%': { transform: [{ translateY: 6 }, { scale: 0.99 }] },
      '100%': { transform: [{ translateY: 0 }, { scale: 1 }] },
    }),
    animationDuration: '580ms',
    animationTimingFunction: easeOutCurve,
  },
  block: {
    alignItems: 'center',
    justifyContent: 'center',
    borderCurve: 'continuous',
    backgroundColor: light.verav,
    boxShadow: light.shadowVerav,
    ...glide(dur.press, 'transform', 'boxShadow'),
  },
  pressed: { transform: [{ translateY: 2 }, { scale: 0.98 }] },
  down: { boxShadow: light.shadowVeravDown },
  dot: {
    position: 'absolute',
    width: 11,
    height: 11,
    borderRadius: 6,
    backgroundColor: light.accent,
    boxShadow: `0 0 0 5px ${light.accentSoft}`,
  },
  pair: {
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 38,
    paddingHorizontal: 16,
    borderRadius: 19,
    backgroundColor: light.surface,
    boxShadow: light.l2,
    pointerEvents: 'none',
  },
  pairLabel: { fontSize: 15, fontWeight: '600', color: light.accent },
});
