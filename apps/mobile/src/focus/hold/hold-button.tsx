/*
 * Draws a button that fills up while it is held and calls onDone at the end. HoldSurface turns
 * pointer, key and screen reader input into down, up and activate; useHold keeps the time and the
 * phase; this component maps both to looks. Down starts the hold, up cancels it, and activate
 * completes it without waiting. The fill and the countdown only display progress: neither decides
 * when the hold is done.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text } from 'react-native';

import { dur, light } from '@/ui';
import { easeOutCurve, MovingView } from '@/ui/moving';
import { useHold } from '@/ui/use-hold';

import { HoldSurface } from './hold-surface';

export interface HoldButtonProps {
  label: string;
  /**
   * The length of the hold in milliseconds, which also sets the speed of the fill and the start of
   * the countdown.
   */
  ms: number;
  onDone: () => void;
  onHoldChange?: (holding: boolean) => void;
  kind?: 'primary' | 'dark';
  /** Counts the seconds down while it is held. */
  countdown?: boolean;
  disabled?: boolean;
  /** What it does is under way. */
  busy?: boolean;
}

const looks = {
  primary: {
    background: light.accent,
    ink: light.onAccent,
    shadow: light.btn,
    fill: 'rgba(255,255,255,0.22)',
  },
  dark: { background: light.chipOn, ink: light.onChipOn, shadow: light.l1, fill: 'rgba(127,127,127,0.28)' },
};
/**
 * An upper limit: a hold of 5000 ms passes 1200 to useHold, and one of 800 ms passes 800.
 */
const HUM_MS = 1200;

/** A button that acts only after being held. */
export function HoldButton({
  label,
  ms,
  onDone,
  onHoldChange,
  kind = 'primary',
  countdown = false,
  disabled = false,
  busy = false,
}: HoldButtonProps) {
  const { background, ink, shadow, fill } = looks[kind];
  // Kept apart from the phase: the button stays pressed in until it is let go, even when the hold
  // has already completed.
  const [pressed, setPressed] = useState(false);
  const { phase, begin, cancel, complete } = useHold({
    ms,
    humLength: Math.min(ms, HUM_MS),
    onDone,
    onHoldChange,
  });
  const holding = phase === 'holding';
  // The hint is rounded to a tenth of a second, so 5000 ms reads as 5 and 1250 ms as 1.3. A busy
  // button takes no input but isn't faded; only disabled lowers the opacity.
  return (
    <HoldSurface
      label={label}
      hint={`Hold for ${Math.round(ms / 100) / 10} seconds`}
      disabled={disabled || busy}
      busy={busy}
      onDown={() => {
        setPressed(true);
        begin();
      }}
      onUp={() => {
        setPressed(false);
        cancel();
      }}
      onActivate={complete}
    >
      <MovingView
        style={[
          styles.button,
          { backgroundColor: background, boxShadow: shadow },
          pressed && styles.pressed,
          disabled && styles.disabled,
        ]}
      >
        <MovingView
          style={[
            styles.fill,
            { backgroundColor: fill },
            holding
              ? { width: '100%', transitionDuration: `${ms}ms`, transitionTimingFunction: 'linear' }
              : styles.empty,
          ]}
        />
        {busy && <ActivityIndicator size={20} color={ink} />}
        <Text numberOfLines={1} style={[styles.label, { color: ink }]}>
          {holding && countdown ? <Countdown ms={ms} /> : label}
        </Text>
      </MovingView>
    </HoldSurface>
  );
}

/**
 * Mounted only during a hold, so each new hold starts again from the full number.
 */
function Countdown({ ms }: { ms: number }) {
  const [left, setLeft] = useState(Math.ceil(ms / 1000));
  useEffect(() => {
    // The time left is measured from the start and not counted in ticks, so late timers don't add
    // up to an error.
    const start = Date.now();
    // Rounded up and never below 1: after 4900 of 5000 ms, 0.1 becomes 1, and a tick at the very
    // end doesn't show 0.
    const count = () => setLeft(Math.max(1, Math.ceil((ms - (Date.now() - start)) / 1000)));
    const clock = setInterval(count, 200);
    // Stops the clock when the hold ends and this unmounts, or when ms changes.
    return () => clearInterval(clock);
  }, [ms]);
  return `Keep holding · ${left}`;
}

/**
 * The fill animates its width both ways: linearly over the whole hold as it grows, and within
 * dur.fade as it empties after a release. overflow hidden keeps it inside the rounded corners, and
 * tabular digits keep the label from shifting as the count changes.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    gap: 8,
    height: 54,
    borderRadius: 14,
    borderCurve: 'continuous',
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    transitionProperty: 'transform',
    transitionDuration: `${dur.press}ms`,
    transitionTimingFunction: easeOutCurve,
  },
  pressed: { transform: [{ scale: 0.97 }] },
  disabled: { opacity: 0.4 },
  fill: { position: 'absolute', top: 0, bottom: 0, left: 0, transitionProperty: 'width' },
  empty: { width: '0%', transitionDuration: `${dur.fade}ms`, transitionTimingFunction: easeOutCurve },
  label: { fontSize: 17, fontWeight: '600', fontVariant: ['tabular-nums'] },
});
