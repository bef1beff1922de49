/*
 * Draws a check box that holds no state and handles no press; `on` alone decides the fill and the
 * tick.
 */
import { StyleSheet, View } from 'react-native';

import { BrovikIcon } from '../icons/icon';
import { light } from '../theme';

export interface CheckProps {
  on?: boolean;
  square?: boolean;
}

/** A check mark. The row or card around it takes the press. */
export const Check = ({ on = false, square = false }: CheckProps) => (
  <View style={[styles.box, { borderRadius: square ? 7 : 11 }, on && styles.on]}>
    {on && <BrovikIcon name="check" size={14} color={light.onAccent} />}
  </View>
);

/**
 * Half of 22 is 11, so the default radius makes a full circle, and 7 a rounded square.
 */
const styles = StyleSheet.create({
  box: {
    width: 22,
    height: 22,
    borderWidth: 1.5,
    borderColor: light.text3,
    backgroundColor: light.surface,
    alignItems: 'center',
    justifyContent: 'center',
  },
  on: { borderColor: light.accent, backgroundColor: light.accent },
});
