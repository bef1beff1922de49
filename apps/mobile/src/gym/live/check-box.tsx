/*
 * Draws the box that checks off a set, with a short spring when it turns done and a pill when the
 * set is a record. It keeps no state of its own: the press is passed up, and the look follows the
 * props that come back. Both animations are left out when the user prefers reduced motion, but
 * colour and pill still show the result.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, light, Pill, Press, useMotion } from '@/ui';
import { keyframes, MovingView } from '@/ui/moving';

export interface CheckBoxProps {
  ref?: Ref<View>;
  /**
   * Sets the colours, the spring and the state told to screen readers, so these can't disagree.
   */
  done: boolean;
  /** Shows that the set is a new record. */
  isRecord: boolean;
  /**
   * What a screen reader says, as the box shows just an icon.
   */
  label: string;
  onPress: () => void;
}

/** Made for a thumb. */
export function CheckBox({ ref, done, isRecord, label, onPress }: CheckBoxProps) {
  // Styles for motion are added on top of the resting ones, so leaving them out ends in the same
  // picture.
  const { reduce } = useMotion();
  return (
    <View>
      <Press
        ref={ref}
        role="checkbox"
        aria-checked={done}
        aria-label={label}
        feedback={null}
        onPress={onPress}
        hitSlop={4}
        style={styles.press}
        pressedStyle={styles.pressed}
      >
        {/* A new key starts the spring anew. */}
        <MovingView
          key={String(done)}
          style={[styles.box, done && styles.done, done && !reduce && styles.spring]}
        >
          <BrovikIcon name="check" size={24} color={done ? light.onAccent : light.text3} />
        </MovingView>
      </Press>
      {isRecord && (
        <MovingView style={[styles.record, !reduce && styles.pop]}>
          <Pill label="PR" icon="trophy" />
        </MovingView>
      )}
    </View>
  );
}

/**
 * The spring starts at 0.85, the scale of the pressed box, and passes 1.08 before it settles at 1.
 * The record pill lies over the corner without taking up space, so the row doesn't shift when it
 * appears, and it ignores touches so that the box beneath can still be pressed.
 */
const styles = StyleSheet.create({
  press: { width: 52, height: 48, borderRadius: 14 },
  pressed: { transform: [{ scale: 0.85 }] },
  box: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    borderCurve: 'continuous',
    backgroundColor: light.fill,
  },
  done: { backgroundColor: light.accent },
  spring: {
    ...keyframes({
      '0%': { transform: [{ scale: 0.85 }] },
      '45%': { transform: [{ scale: 1.08 }] },
      '100%': { transform: [{ scale: 1 }] },
    }),
    animationDuration: '260ms',
  },
  record: { position: 'absolute', top: -14, right: -4, pointerEvents: 'none' },
  pop: {
    ...keyframes({
      '0%': { opacity: 0, transform: [{ scale: 0.6 }] },
      '70%': { opacity: 1, transform: [{ scale: 1.08 }] },
      '100%': { opacity: 1, transform: [{ scale: 1 }] },
    }),
    animationDuration: '400ms',
  },
});
