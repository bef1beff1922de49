/*
 * Shows a row that opens into a form for a meal's name, calories and three further amounts, and
 * hands the result to the caller as one custom meal. What is typed stays as text in one state
 * object until it is added. Enter in a field and the button both lead to the same add, and both
 * are held back while the name or the calories are missing.
 */
import { FUEL_SLOT_LABEL, type FuelSlot } from '@brovik/shared';
import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import { Btn, Field, Group, Row } from '@/ui';

import type { MealToLog } from '../fuel/fuel-store';
import { isAmount, typedAmount } from '../fuel/texts';

const NOTHING = { name: '', kcal: '', protein: '', carbs: '', fat: '' };

type TypeItInProps = {
  slot: FuelSlot;
  busy: boolean;
  /** The name that it begins with. Without one, which may be empty, the form waits to be asked for. */
  name?: string;
  /** The form has taken the place of its row, this far down. */
  onOpen: (top: number) => void;
  onAdd: (meal: MealToLog) => void;
};

/** A meal by its name and numbers, for who knows them. */
export function TypeItIn({ slot, busy, name: begun, onOpen, onAdd }: TypeItInProps) {
  // An empty name opens the form too, as only undefined keeps it closed. The prop is read at mount
  // alone: a later change of it leaves the form as it is.
  const [isOpen, setIsOpen] = useState(begun !== undefined);
  const [typed, setTyped] = useState({ ...NOTHING, name: begun ?? '' });
  const nameField = useRef<TextInput>(null);
  const kcalField = useRef<TextInput>(null);
  if (!isOpen) {
    return (
      <Group>
        <Row
          icon="list"
          label="Type it in"
          sub="Name and calories, no lookup"
          onPress={() => setIsOpen(true)}
        />
      </Group>
    );
  }
  const name = typed.name.trim();
  const add = () =>
    onAdd({
      name,
      kcal: typedAmount(typed.kcal),
      proteinG: typedAmount(typed.protein),
      carbsG: typedAmount(typed.carbs),
      fatG: typedAmount(typed.fat),
      source: 'custom',
    });
  // The first field that still needs something, the name before the calories. With "Wrap" and
  // "abc" it is the calories, so Enter puts the focus there and adds nothing. The other three
  // amounts hold nothing up.
  const missing = !name ? nameField : !isAmount(typed.kcal) ? kcalField : undefined;
  const enter = () => {
    // Enter doesn't pass through the button, so it checks for itself what the button's disabled
    // and loading states show.
    if (missing) missing.current?.focus();
    else if (!busy) add();
  };
  // Called as a function, not rendered as a component: a component made anew at each render would
  // be mounted again at each key, and lose its focus.
  const number = (field: 'kcal' | 'protein' | 'carbs' | 'fat', label: string) => (
    <View style={styles.number}>
      <Field
        label={label}
        placeholder="0"
        keyboardType="decimal-pad"
        autoFocus={field === 'kcal' && Boolean(begun)}
        ref={field === 'kcal' ? kcalField : undefined}
        value={typed[field]}
        onChangeText={(text) => setTyped({ ...typed, [field]: text })}
        submitBehavior="submit"
        onSubmitEditing={enter}
      />
    </View>
  );
  return (
    <View onLayout={({ nativeEvent }) => onOpen(nativeEvent.layout.y)} style={styles.form}>
      <Field
        label="What you ate"
        placeholder="Chicken wrap"
        autoFocus={!begun}
        ref={nameField}
        value={typed.name}
        onChangeText={(text) => setTyped({ ...typed, name: text })}
        submitBehavior="submit"
        onSubmitEditing={enter}
      />
      <View style={styles.row}>
        {number('kcal', 'kcal')}
        {number('protein', 'Protein g')}
      </View>
      <View style={styles.row}>
        {number('carbs', 'Carbs g')}
        {number('fat', 'Fat g')}
      </View>
      <Btn
        label={`Add to ${FUEL_SLOT_LABEL[slot]}`}
        disabled={missing !== undefined}
        loading={busy}
        onPress={add}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 12 },
  row: { flexDirection: 'row', gap: 12 },
  number: { flex: 1 },
});
