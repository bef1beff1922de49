/*
 * Lays a sheet over the screen in which a food is searched for and picked with an amount. The
 * typed text feeds the search, whose result goes to `FoundFoods`; a food leaves from there through
 * its plus, or through the `QuickAmount` panel of the row that is open. Both ways end in `onPick`,
 * and neither closes the sheet, so several foods can be picked in a row until the owner unmounts
 * it.
 */
import type { FuelFood } from '@brovik/shared';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { appColumn, IconBtn, LinkBtn, light, Press, Title } from '@/ui';
import { enter } from '@/ui/entrance';
import { MovingView } from '@/ui/moving';
import { Overlay } from '@/ui/overlay/overlay';

import { FoodField } from './food-field';
import { useFoodSearch } from './food-search';
import { FoundFoods } from './found-foods';
import { QuickAmount } from './quick-amount';

type LookupFoodProps = {
  onClose: () => void;
  /** The user chose so much of a food. The sheet stays until its owner takes it away. */
  onPick: (food: FuelFood, grams: number) => void;
  /** The user wants to add what they typed themselves. */
  onByHand: (name: string) => void;
};

/** Finds one food for a meal that is being put together. */
export function LookupFood({ onClose, onPick, onByHand }: LookupFoodProps) {
  const { top, bottom } = useSafeAreaInsets();
  const [typed, setTyped] = useState('');
  // The key of the one food whose panel is open. Pressing that food again clears it, and pressing
  // another moves the panel there.
  const [open, setOpen] = useState<string>();
  const found = useFoodSearch(typed);
  // The search gets the text as typed, while the button and `onByHand` get it without the spaces
  // around it: " Aunt’s stew " is handed over as "Aunt’s stew".
  const name = typed.trim();
  return (
    <Overlay label="Look up a food" onRequestClose={onClose}>
      <MovingView style={styles.backdrop}>
        <Press aria-label="Close" tabIndex={-1} onPress={onClose} style={StyleSheet.absoluteFill} />
      </MovingView>
      <MovingView style={[styles.sheet, { marginTop: top + 56 }]}>
        <View style={styles.handle} />
        <View style={styles.top}>
          <Title v="h3">Look up a food</Title>
          <IconBtn icon="x" kind="filled" label="Close" onPress={onClose} />
        </View>
        <FoodField busy={found.loading} placeholder="Avocado" value={typed} onChangeText={setTyped} />
        <ScrollView
          keyboardDismissMode="on-drag"
          keyboardShouldPersistTaps="handled"
          style={styles.list}
          contentContainerStyle={{ paddingTop: 2, paddingBottom: bottom + 16 }}
        >
          <FoundFoods
            found={found}
            open={open}
            onOpen={(key) => setOpen(key === open ? undefined : key)}
            onAdd={onPick}
            panel={(food) => (
              <QuickAmount food={food} addLabel="Add" onAdd={(grams) => onPick(food, grams)} />
            )}
            otherwise={<LinkBtn label={`Add “${name}” yourself`} onPress={() => onByHand(name)} />}
          />
        </ScrollView>
      </MovingView>
    </Overlay>
  );
}

/**
 * The list's margin of -2 and padding of 2 cancel out: its rows line up with the field above, yet
 * have 2 points to draw beyond their edges before the scroll view cuts them off.
 */
const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: light.dim, ...enter({ opacity: 0 }) },
  sheet: {
    flex: 1,
    ...appColumn,
    gap: 12,
    paddingTop: 8,
    paddingHorizontal: 16,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: light.bg,
    ...enter({ opacity: 0 }),
  },
  handle: { alignSelf: 'center', width: 36, height: 5, borderRadius: 3, backgroundColor: light.track },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  list: { flex: 1, marginHorizontal: -2, paddingHorizontal: 2 },
});
