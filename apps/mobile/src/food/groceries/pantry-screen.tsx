/*
 * Lists what the pantry holds by aisle, with a bar for how full each pack is and a line on how
 * long it lasts. The items come from the pantry store, which the page asks to load, and a press on
 * a row opens the sheet where that food's level is set.
 */
import { counted, FUEL_AISLE_LABEL, type PantryItem, pantryAmount, pantryWeeksLeft } from '@brovik/shared';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useLoad } from '@/store/use-load';
import { Empty, Group, LoadError, light, Page, ProgressBar, ROW_INSET, Row, Skeleton, T } from '@/ui';

import { haveItemHref } from '../plan/hrefs';
import { usePantry } from '../plan/pantry-store';
import { stockByAisle } from './stock';

/**
 * One function for all renders, so that useLoad isn't handed a new one each time.
 */
const readPantry = () => usePantry.getState().load();

/** What is left at home, and for how long. */
export function PantryScreen() {
  const items = usePantry((state) => state.items);
  const [failed, load] = useLoad(readPantry);
  // Items are looked at before the failure, so a stock that is already known stays on the page
  // when reading it again fails.
  return (
    <Page title="Pantry">
      {items ? (
        <Stock items={items} />
      ) : failed ? (
        <LoadError what="your pantry" onRetry={load} />
      ) : (
        <Skeleton height={320} />
      )}
    </Page>
  );
}

function Stock({ items }: { items: Readonly<Record<string, PantryItem>> }) {
  const stock = stockByAisle(items);
  // No groups at all means nothing to list, and the page explains what will show up here.
  if (!stock) {
    return (
      <Empty
        icon="utensils"
        title="Nothing here yet"
        sub="After a cooking day, what's left of the oil, grains and frozen bags shows here, with how long each lasts."
      />
    );
  }
  return (
    <>
      <T v="sub" muted>
        What's left at home, and how long it lasts at your pace.
      </T>
      {stock.map((group) => (
        <Group key={group.aisle} header={FUEL_AISLE_LABEL[group.aisle]} inset={ROW_INSET}>
          {group.items.map(([key, item]) => (
            <StockRow key={key} item={item} onPress={() => router.push(haveItemHref(key))} />
          ))}
        </Group>
      ))}
    </>
  );
}

/**
 * Half a week is "Not enough for another week", 3 gives "Enough for" three more, and from 10 on
 * the number is dropped for "Lasts months".
 */
function lastsText(weeks: number): string {
  if (weeks < 1) return 'Not enough for another week';
  return weeks < 10 ? `Enough for ${counted(weeks, 'more week')}` : 'Lasts months';
}

function StockRow({ item, onPress }: { item: PantryItem; onPress: () => void }) {
  // Without a known pack the grams stand in for it, so 300 g is 300 of 300 and the bar is full.
  // The floor of 1 where the bar divides keeps a pack of 0 from dividing by zero.
  const { name, grams, packGrams = grams, unit, gPerUnit } = item;
  const weeks = pantryWeeksLeft(item);
  // An unknown pace is never low: the bar keeps its normal look and the line about weeks is left
  // out.
  const isLow = weeks !== undefined && weeks < 1;
  return (
    <Row
      chevron={false}
      onPress={onPress}
      label={
        <View style={styles.row}>
          <View style={styles.top}>
            <T style={styles.name}>{name}</T>
            <T num muted>
              {pantryAmount(grams, unit, gPerUnit)}
            </T>
          </View>
          <ProgressBar wide low={isLow} value={grams / Math.max(1, packGrams)} label="Left of a pack" />
          {weeks !== undefined && (
            <T v="cap" muted style={isLow && styles.low}>
              {lastsText(weeks)}
            </T>
          )}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  row: { gap: 7, paddingVertical: 4 },
  top: { flexDirection: 'row', alignItems: 'baseline', gap: 12 },
  name: { flex: 1, fontWeight: '600' },
  low: { color: light.warnInk },
});
