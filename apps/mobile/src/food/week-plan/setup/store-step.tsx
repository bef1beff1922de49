/*
 * Asks for the store, with those near the user in a group above the rest. The grouping comes from
 * the zip lookup kept in the plan store, or from the draft's state where that lookup doesn't fit.
 * Both groups read the chosen store from the draft and write a press back to it, so a new choice
 * takes the mark off the old one wherever it stands.
 */
import { type MealStoreId, mealStore, storesNear } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, light, Press, T } from '@/ui';

import { StoreName } from '../../plan/cards/store-logo';
import { useMealPlan } from '../../plan/plan-store';

export function StoreStep() {
  const { draft, zip } = useMealPlan();
  // A lookup counts only for the code it was made for: one for 10001 is passed over once the draft
  // holds another code or none. After a skip or a failed lookup it is null, and the draft's state,
  // which may be undefined then, decides alone.
  const { near, other } = zip && zip.zip === draft.zip ? zip : storesNear(draft.state);
  return (
    <View style={styles.step}>
      {near.length > 0 && <Stores title={draft.zip ? `Near ${draft.zip}` : 'Near you'} stores={near} />}
      <Stores title={near.length > 0 ? 'Other stores' : 'Stores'} stores={other} />
    </View>
  );
}

/**
 * A press sets the store and doesn't toggle it: pressing the chosen tile again leaves it chosen.
 */
function Stores({ title, stores }: { title: string; stores: readonly MealStoreId[] }) {
  const { draft, setDraft } = useMealPlan();
  return (
    <View style={styles.group}>
      <T v="cap" muted role="heading" aria-level={2} style={styles.title}>
        {title}
      </T>
      <View style={styles.tiles}>
        {stores.map((store) => (
          <Press
            key={store}
            aria-label={mealStore(store)?.name}
            selected={draft.store === store}
            onPress={() => setDraft({ store })}
            style={[styles.tile, draft.store === store && styles.chosen]}
            hoveredStyle={styles.hovered}
            pressedStyle={styles.pressed}
          >
            <StoreName store={store} />
            {draft.store === store && (
              <View style={styles.badge}>
                <BrovikIcon name="check" size={14} color={light.onAccent} />
              </View>
            )}
          </Press>
        ))}
      </View>
    </View>
  );
}

/**
 * Two tiles of 48.4% fill a row and leave 3.2% between them, so a third wraps to the next row. The
 * badge hangs 9 above and 7 beside the tile's corner.
 */
const styles = StyleSheet.create({
  step: { gap: 22 },
  group: { gap: 10 },
  title: { marginLeft: 4, fontWeight: '700', letterSpacing: 0.5, textTransform: 'uppercase' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  tile: {
    width: '48.4%',
    height: 76,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    borderCurve: 'continuous',
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: light.surface,
    boxShadow: light.l1,
  },
  chosen: { borderColor: light.accent },
  hovered: { boxShadow: light.l2 },
  pressed: { transform: [{ scale: 0.97 }] },
  badge: {
    position: 'absolute',
    top: -9,
    right: -7,
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.accent,
  },
});
