/*
 * Shows the unit of a lift's weights and switches it between pounds and kilograms. A press writes
 * the other unit to the units store under the lift's key; the label changes when the new unit
 * comes back as a prop. That change also starts the animation, since the moving parts are keyed by
 * unit and mount anew.
 */
import type { MassUnit } from '@brovik/shared';
import { StyleSheet } from 'react-native';

import { useUnits } from '@/store/units';
import { BrovikIcon, light, Press, T, useMotion } from '@/ui';
import { easeOutCurve, keyframes, MovingView } from '@/ui/moving';

/**
 * Spelled out for screen readers; the button itself shows LB or KG.
 */
const names: Record<MassUnit, string> = { lb: 'pounds', kg: 'kilograms' };

/** The heading of a lift's weights. A press has this lift typed in the other unit from now on. */
export function UnitToggle({ unit, liftKey }: { unit: MassUnit; liftKey: string }) {
  // With reduced motion the label fades without moving and the arrow stays still.
  const { reduce } = useMotion();
  const other: MassUnit = unit === 'kg' ? 'lb' : 'kg';
  return (
    <Press
      feedback="tick"
      onPress={() => useUnits.getState().setLiftUnit(liftKey, other)}
      aria-label={`Weight in ${names[unit]}, ${unit.toUpperCase()}`}
      accessibilityHint={`Switches this lift to ${names[other]}`}
      hitSlop={10}
      style={styles.toggle}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.pressed}
    >
      <MovingView key={unit} style={reduce ? styles.fade : styles.rise}>
        <T v="cap" muted style={styles.unit}>
          {unit.toUpperCase()}
        </T>
      </MovingView>
      <MovingView key={`${unit} arrow`} style={!reduce && styles.nudge}>
        <BrovikIcon name="chevUpDown" size={13} color={light.text2} />
      </MovingView>
    </Press>
  );
}

/**
 * The toggle is 28 high, and the hitSlop of 10 above and below makes it 48 to the touch. The nudge
 * lifts the arrow by 2 and returns it to where it began, so nothing is left shifted after the 300
 * ms.
 */
const styles = StyleSheet.create({
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    height: 28,
    paddingHorizontal: 10,
    borderRadius: 8,
    backgroundColor: light.fill,
  },
  hovered: { backgroundColor: light.track },
  pressed: { opacity: 0.6 },
  unit: { fontSize: 12, fontWeight: '700', letterSpacing: 0.4 },
  fade: {
    ...keyframes({ from: { opacity: 0 }, to: { opacity: 1 } }),
    animationDuration: '180ms',
  },
  rise: {
    ...keyframes({
      from: { opacity: 0, transform: [{ translateY: 6 }] },
      to: { opacity: 1, transform: [{ translateY: 0 }] },
    }),
    animationDuration: '180ms',
    animationTimingFunction: easeOutCurve,
  },
  nudge: {
    ...keyframes({
      '0%': { transform: [{ translateY: 0 }] },
      '40%': { transform: [{ translateY: -2 }] },
      '100%': { transform: [{ translateY: 0 }] },
    }),
    animationDuration: '300ms',
  },
});
