/*
 * Draws each icon of the set twice: at 32 with its name below, and at 16 in the accent colour.
 */
import { StyleSheet, View } from 'react-native';

import { BROVIK_ICONS, BrovikIcon, Card, type IconName, light, T } from '@/ui';

/**
 * Read from the icon set itself, so a new icon appears here without a change. The cast is needed
 * because Object.keys gives plain strings.
 */
const names = Object.keys(BROVIK_ICONS) as IconName[];

export function IconsSection() {
  return (
    <>
      <Card style={styles.grid}>
        {names.map((name) => (
          <View key={name} style={styles.cell}>
            <BrovikIcon name={name} size={32} color={light.text} />
            <T numberOfLines={1} style={styles.name}>
              {name}
            </T>
          </View>
        ))}
      </Card>
      <T v="h3">At 16, and in the accent</T>
      <Card style={styles.grid}>
        {names.map((name) => (
          <BrovikIcon key={name} name={name} size={16} color={light.accent} />
        ))}
      </Card>
    </>
  );
}

/**
 * A name is held to one line in a cell 56 wide, so a long one is cut short and the grid stays
 * even.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  cell: { width: 56, alignItems: 'center', gap: 4, paddingVertical: 4 },
  name: { fontSize: 10, lineHeight: 12, color: light.text2 },
});
