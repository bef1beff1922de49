/*
 * Renders a warning box with an icon, a bold opening and a reason that ends in the caller's own
 * sentence. Its alert role lets screen readers announce it when it appears. Without `after`, the
 * sentence is about what friends see.
 */
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, light, T } from '@/ui';

/** Shown when the screen-time pick leaves out some apps. `after` says what follows from that. */
export const PartialWarning = ({ after = "Friends won't see it until it counts everything." }) => (
  <View role="alert" style={styles.box}>
    <BrovikIcon name="warn" size={20} color={light.warnInk} />
    <T v="sub" style={styles.text}>
      <T v="sub" style={styles.strong}>
        You picked only some apps,
      </T>
      {` so your total would come out too low. ${after}`}
    </T>
  </View>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: 10,
    padding: 12,
    borderRadius: 14,
    borderCurve: 'continuous',
    backgroundColor: light.warnBg,
  },
  text: { flex: 1, color: light.warnInk },
  strong: { fontWeight: '700', color: light.warnInk },
});
