import { StyleSheet, View } from 'react-native';

import { Press } from '../press';
import { light } from '../theme';

/** The three dots by themselves, for a button of another look. */
export const MoreDots = ({ color = light.text2 }: { color?: string }) => (
  <View style={styles.dots}>
    {[0, 1, 2].map((dot) => (
      <View key={dot} style={[styles.dot, { backgroundColor: color }]} />
    ))}
  </View>
);

/** Opens what else can be done with the thing beside it. */
export const MoreButton = ({ label = 'More', onPress }: { label?: string; onPress: () => void }) => (
  <Press
    aria-label={label}
    onPress={onPress}
    hitSlop={8}
    style={styles.button}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.pressed}
  >
    <MoreDots />
  </Press>
);

const styles = StyleSheet.create({
  button: {
    width: 32,
    height: 32,
    // Its dots stand where the card's content ends.
    marginRight: -7,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
  hovered: { backgroundColor: light.fill },
  pressed: { opacity: 0.5 },
  dots: { flexDirection: 'row', gap: 3 },
  dot: { width: 4, height: 4, borderRadius: 2 },
});
