/*
 * Shows a store's logo at its own proportions, fitted into a box that the two exported variants
 * choose: a larger one for a store's name and a small one inside a bordered pill. The image has
 * the store's name as its label for screen readers.
 */
import { type MealStoreId, mealStore } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { HAIRLINE, light } from '@/ui';
import { Picture } from '@/ui/picture';

import { STORE_LOGOS } from '../store-logos';

/** The store's mark, as large as the box allows. */
function StoreLogo({
  store,
  maxWidth,
  maxHeight,
}: {
  store: MealStoreId;
  maxWidth: number;
  maxHeight: number;
}) {
  const { src, w, h } = STORE_LOGOS[store];
  // The tighter side decides, so the logo is never stretched: 200 by 50 in a box of 96 by 16 gets
  // min(0.48, 0.32) and becomes 64 by 16.
  const scale = Math.min(maxWidth / w, maxHeight / h);
  return (
    <View
      role="img"
      aria-label={mealStore(store)?.name}
      style={[styles.logo, { width: w * scale, height: h * scale }]}
    >
      <Picture source={src} />
    </View>
  );
}

export const StoreName = ({ store, size = 20 }: { store: MealStoreId; size?: number }) => (
  <StoreLogo store={store} maxWidth={150} maxHeight={2.2 * size} />
);

export const StorePill = ({ store }: { store: MealStoreId }) => (
  <View style={styles.pill}>
    <StoreLogo store={store} maxWidth={96} maxHeight={16} />
  </View>
);

const styles = StyleSheet.create({
  logo: { maxWidth: '100%' },
  pill: {
    alignSelf: 'flex-start',
    flexShrink: 1,
    justifyContent: 'center',
    minHeight: 26,
    paddingHorizontal: 9,
    paddingVertical: 4,
    borderRadius: 13,
    borderWidth: HAIRLINE,
    borderColor: light.hairline,
    backgroundColor: light.surface,
  },
});
