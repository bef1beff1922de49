/*
 * Lists what the planned recipes need, grouped by aisle, with a tick for what is in the cart.
 * Items and ticks come from useGroceryList; a press only toggles the item's key in the fuel store.
 * Recipes without ingredients can't add to the list, so they are named with a way to the editor.
 */
import { counted, FUEL_AISLE_LABEL, type RecipeGroceryItem, shareInCart } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { Btn, Empty, Group, Page, T, useCloseTo } from '@/ui';

import { useFuel } from '../fuel/fuel-store';
import { GroceryRow, PLAIN_GROCERY_INSET } from '../groceries/grocery-row';
import { shareGroceries } from '../groceries/share-groceries';
import { byAisles, withCart } from '../groceries/shopping';
import { AllLacking, LackingRows } from './lacking-rows';
import { lacking } from './recipe-texts';
import { RecipesLoading } from './recipes-loading';
import { useGroceryList } from './use-recipe-week';

/** What to buy for this week's own recipes. */
export function RecipeGroceryList() {
  // The page checks loaded before anything else, as an empty plan or list means something only
  // after loading.
  const { items, checked, inCart, planned, loaded, failed, retry } = useGroceryList();
  const close = useCloseTo('/fuel/preps');
  // Serves two cases: with no items at all these recipes explain the empty list, otherwise they
  // follow below it.
  const without = lacking(planned, 'ingredients');
  // The share helpers take an array, while the rows look their key up in the Set.
  const ticks = [...checked];
  // The share is multiplied by the amount: half of 600 g gives 300 g in the cart. An item without
  // an amount counts as 0 here.
  const amountOf = (item: RecipeGroceryItem) =>
    withCart(item.label, shareInCart(item, ticks) * (item.amount ?? 0), item.unit);
  // Passes amountOf along, so that sharing can word the amounts as the rows do.
  const share = { label: 'Share', onPress: () => void shareGroceries(items, ticks, amountOf) };
  return (
    <Page title="Grocery list" gap={12} right={loaded && items.length > 0 ? share : undefined}>
      {!loaded ? (
        <RecipesLoading failed={failed} retry={retry} height={300} />
      ) : planned.length === 0 ? (
        <Empty
          icon="list"
          title="Nothing planned this week"
          sub="Add recipes on Prep and their ingredients land here."
          action={<Btn kind="secondary" label="Back to Prep" onPress={close} />}
        />
      ) : items.length === 0 ? (
        <AllLacking recipes={without} what="ingredients" icon="list" title="Nothing to buy yet" />
      ) : (
        <>
          <View style={styles.top}>
            <T v="h3" num role="heading" aria-level={2} style={styles.count}>
              {`${counted(items.length, 'item')} · ${inCart} in the cart`}
            </T>
            <T v="cap" muted>
              This week
            </T>
          </View>
          {byAisles(items).map((group) => (
            <Group key={group.aisle} header={FUEL_AISLE_LABEL[group.aisle]} inset={PLAIN_GROCERY_INSET}>
              {group.items.map((item) => (
                <GroceryRow
                  key={item.key}
                  name={item.name}
                  amount={amountOf(item)}
                  isInCart={checked.has(item.key)}
                  onPress={() => useFuel.getState().toggleGrocery(item.key)}
                />
              ))}
            </Group>
          ))}
          {without.length > 0 && (
            <LackingRows recipes={without} what="ingredients" header="Not on the list" />
          )}
        </>
      )}
    </Page>
  );
}

/**
 * The count takes the free width, which moves "This week" to the far end.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'baseline', gap: 12, marginHorizontal: 16 },
  count: { flex: 1 },
});
