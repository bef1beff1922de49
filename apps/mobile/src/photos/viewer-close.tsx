/*
 * Draws a round close button for dark pages, and a variant of it pinned to the top left corner.
 * The variant only adds a position through `style`, so look and press behaviour stay in one place.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BrovikIcon, filmColors, light, Press } from '@/ui';

interface CloseOnDarkProps {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Closes a page that is dark, as photos and the camera want it. */
export const CloseOnDark = ({ onPress, style }: CloseOnDarkProps) => (
  <Press aria-label="Close" onPress={onPress} style={[styles.close, style]} pressedStyle={styles.pressed}>
    <BrovikIcon name="x" size={18} color={light.onAccent} />
  </Press>
);

/** Closes photos that fill the screen. */
export const ViewerClose = ({ onPress }: { onPress: () => void }) => (
  <CloseOnDark onPress={onPress} style={[styles.corner, { top: useSafeAreaInsets().top + 4 }]} />
);

/**
 * The corner has no `top` here, because that depends on the device's inset: with an inset of 47
 * the button starts at 51.
 */
const styles = StyleSheet.create({
  close: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: filmColors.lightGlass,
    outlineColor: light.onAccent,
  },
  corner: { position: 'absolute', left: 16 },
  pressed: { opacity: 0.6 },
});
