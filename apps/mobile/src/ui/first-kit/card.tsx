/*
 * Draws a bordered, rounded surface that passes its remaining props to a View; the caller's style
 * is applied last and wins over the card's own border, colour and padding.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

import { palette, radii, shadow, space } from './tokens';

export interface CardProps extends ViewProps {
  padded?: boolean;
  elevated?: boolean;
}

/**
 * `elevated` changes nothing visible as long as `shadow` returns an empty style.
 */
export const Card = ({ padded = true, elevated = true, style, ...rest }: CardProps) => (
  <View {...rest} style={[styles.card, padded && styles.padded, elevated && shadow(1), style]} />
);

const styles = StyleSheet.create({
  card: {
    backgroundColor: palette.surface,
    borderRadius: radii.lg,
    borderWidth: 1,
    borderColor: palette.border,
  },
  padded: { padding: space.lg },
});
