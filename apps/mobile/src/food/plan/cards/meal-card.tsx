/*
 * Shows a meal's picture, name, key figures and price per person as one pressable card. The full
 * form lists all tags above the name and ends with the servings; the compact form has a smaller
 * picture and puts the first tag in place of the servings. The spoken label is built apart from
 * the layout, so a change to one needs the same change to the other.
 */
import type { Meal } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { light, Pill, Press, T } from '@/ui';

import { perPerson } from '../weeks';
import { mealMeta } from './meal-look';
import { MealTile } from './meal-tile';

interface MealCardProps {
  meal: Meal;
  onPress: () => void;
  compact?: boolean;
}

/** A meal to choose or to open. */
export function MealCard({ meal, onPress, compact }: MealCardProps) {
  const price = perPerson(meal);
  const [firstTag] = meal.tags;
  // A compact card for a meal without tags falls back to the servings, so this corner is never
  // empty.
  const last = compact && firstTag ? firstTag : `Serves ${meal.serves}`;
  // With the tags "Quick" and "Vegan", a compact card says just "Quick", through `last`; a full
  // one says both and then the servings.
  const spoken = [`${meal.name}, ${price} a person`, mealMeta(meal), ...(compact ? [] : meal.tags), last];
  return (
    <Press
      onPress={onPress}
      aria-label={spoken.join(', ')}
      style={styles.card}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.pressed}
    >
      <MealTile meal={meal} size={compact ? 76 : 92} />
      <View style={styles.texts}>
        {!compact && meal.tags.length > 0 && (
          <View style={styles.tags}>
            {meal.tags.map((tag) => (
              <Pill key={tag} label={tag} />
            ))}
          </View>
        )}
        <T numberOfLines={1} style={styles.name}>
          {meal.name}
        </T>
        <T v="cap" muted numberOfLines={1}>
          {mealMeta(meal)}
        </T>
        <View style={styles.last}>
          {compact && firstTag ? (
            <Pill label={firstTag} />
          ) : (
            <T v="cap" muted>
              {last}
            </T>
          )}
          <T num style={styles.name}>
            {price}
            <T muted style={styles.person}>
              {' / person'}
            </T>
          </T>
        </View>
      </View>
    </Press>
  );
}

/**
 * `minWidth: 0` on the texts lets a long name be cut to its one line instead of widening the card.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 12,
    padding: 12,
    borderRadius: 16,
    borderCurve: 'continuous',
    backgroundColor: light.surface,
    boxShadow: light.l1,
  },
  hovered: { boxShadow: light.l2 },
  pressed: { transform: [{ scale: 0.98 }] },
  texts: { flex: 1, minWidth: 0, gap: 3 },
  tags: { flexDirection: 'row', gap: 5 },
  name: { fontSize: 17, lineHeight: 22, fontWeight: '700' },
  last: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
  },
  person: { fontSize: 12, fontWeight: '600' },
});
