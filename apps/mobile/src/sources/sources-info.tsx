/*
 * Puts an info button beside a number and opens the sources on the topic it is given, under the
 * tab that the current path belongs to.
 */
import { router, usePathname } from 'expo-router';
import { StyleSheet } from 'react-native';

import { BrovikIcon, light, Press, tabOf } from '@/ui';

import type { SourceTopic } from './citations';

/** The small button beside a number that shows the studies behind it, within the current tab. */
export function SourcesInfo({ topic, size = 16 }: { topic: SourceTopic; size?: number }) {
  // A path outside the tabs falls back to "you": from /plan, the food topic opens at
  // /you/sources?topic=food.
  const tab = tabOf(usePathname()) ?? 'you';
  return (
    <Press
      aria-label="Sources"
      accessibilityHint="Shows the studies behind this number"
      hitSlop={12}
      onPress={() => router.push(`/${tab}/sources?topic=${topic}`)}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.pressed}
    >
      <BrovikIcon name="info" size={size} color={light.text2} />
    </Press>
  );
}

const styles = StyleSheet.create({ hovered: { opacity: 0.8 }, pressed: { opacity: 0.5 } });
