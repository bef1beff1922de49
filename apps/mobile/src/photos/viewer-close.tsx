import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BrovikIcon, filmColors, light, Press } from '@/ui';

/** Closes photos that fill the screen. */
export const ViewerClose = ({ onPress }: { onPress: () => void }) => (
  <Press
    aria-label="Close"
    onPress={onPress}
    style={[styles.close, { top: useSafeAreaInsets().top + 4 }]}
    pressedStyle={styles.pressed}
  >
    <BrovikIcon name="x" size={18} color={light.onAccent} />
  </Press>
);

const styles = StyleSheet.create({
  close: {
    position: 'absolute',
    left: 16,
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: filmColors.lightGlass,
    outlineColor: light.onAccent,
  },
  pressed: { opacity: 0.6 },
});
