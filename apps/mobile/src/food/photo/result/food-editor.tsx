/*
 * Shows a sheet in which one food's name, amounts and values per 100 g are typed by hand. Each
 * keystroke is cleaned, kept as the text of the field in use and sent up through onChange. The
 * item that comes back as a prop then feeds the other fields and the sum. Nothing waits for the
 * Done button, which only closes the sheet.
 */
import type { FuelPhotoItem } from '@brovik/shared';
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { appColumn, Btn, haptic, light, ModalHosts, Press, showActionSheet, T } from '@/ui';
import { enter } from '@/ui/entrance';
import { MovingView } from '@/ui/moving';
import { Overlay } from '@/ui/overlay/overlay';
import { KeyboardRoom } from '@/ui/page/keyboard';

import { type ItemChange, isCounted, SEPARATOR } from '../../log/item-amounts';
import { useKeyboardHeight } from '../keyboard-height';
import {
  changeOf,
  cleanText,
  FIELDS,
  fieldText,
  firstField,
  type ItemField,
  macroLine,
  PER_100_FIELDS,
} from './food-fields';
import { LabeledField } from './labeled-field';

const NAME_MAX = 80;

/**
 * There is no way to cancel: by the time onClose is called, each change has already gone out
 * through onChange.
 */
interface FoodEditorProps {
  item: FuelPhotoItem;
  /** Just added by hand, and still blank. */
  fresh: boolean;
  onChange: (change: ItemChange) => void;
  onRemove: () => void;
  onClose: () => void;
}

/** Corrects one food by hand. Each change counts at once. */
export function FoodEditor({ item, fresh, onChange, onRemove, onClose }: FoodEditorProps) {
  const { bottom } = useSafeAreaInsets();
  const hasKeyboard = useKeyboardHeight() > 0;
  // The field in use, with its text as typed and as it was on focus. Without this copy a typed
  // "1." would be sent as 1 and written back without its point, so no decimal could follow.
  const [edited, setEdited] = useState<{ field: ItemField; text: string; first: string }>();
  // Fields that have been typed in since the sheet opened. In a fresh food an untouched zero shows
  // as blank, but a zero somebody typed stays visible after the field is left.
  const [typed, setTyped] = useState<ReadonlySet<ItemField>>(new Set());
  const inputs = useRef<Partial<Record<ItemField, TextInput | null>>>({});
  // Worked out once. Were it taken anew from the item at each render, a change to the item could
  // move the focus in the middle of typing.
  const [first] = useState(() => firstField(item, fresh));
  useEffect(() => inputs.current[first]?.focus(), [first]);

  const shown = (field: ItemField) =>
    edited?.field === field ? edited.text : fieldText(item, field, fresh && !typed.has(field));
  const inputOf = (field: ItemField) => ({
    ref: (input: TextInput | null) => {
      inputs.current[field] = input;
    },
    value: shown(field),
    focused: edited?.field === field,
    // Both texts start out equal, so leaving a field without a change gives no tick.
    onFocus: () => setEdited({ field, text: shown(field), first: shown(field) }),
    onBlur: () => {
      if (edited?.field === field && edited.text !== edited.first) haptic.tick();
      // The next field's focus can arrive before this blur. Clearing only its own entry keeps this
      // field from wiping out the state of the next.
      setEdited((now) => (now?.field === field ? undefined : now));
    },
    onChangeText: (raw: string) => {
      const text = cleanText(field, raw);
      // The order of the spread matters: the text from the focus outlives each keystroke, while
      // field and text are replaced. If no focus was noted, the typed text itself serves as the
      // first.
      setEdited((now) => ({ first: text, ...now, field, text }));
      // A new set each time, since React would not render again for the same one changed in place.
      setTyped((before) => new Set(before).add(field));
      onChange(changeOf(field, text));
    },
  });
  const number = (field: Exclude<ItemField, 'name'>, spoken?: string) => {
    const { label, unit, keyboard, longest } = FIELDS[field];
    return (
      <LabeledField
        key={field}
        label={label}
        aria-label={spoken ?? label}
        unit={unit}
        keyboardType={keyboard}
        maxLength={longest}
        returnKeyType="done"
        {...inputOf(field)}
      />
    );
  };

  // Asks before it removes, except for a fresh food that has neither a name nor grams, where there
  // is little to lose.
  const remove = () => {
    Keyboard.dismiss();
    const name = item.name.trim();
    if (fresh && !name && !item.grams) return onRemove();
    showActionSheet({
      title: name ? `Remove ${name}?` : undefined,
      options: [
        {
          label: 'Remove',
          destructive: true,
          onPress: () => {
            haptic.warning();
            onRemove();
          },
        },
      ],
    });
  };
  const { kcal, macros } = macroLine(item);
  // Decides the row of amounts, count × each = grams or grams alone, and also which field the
  // return key in the name leads to.
  const counted = isCounted(item);
  return (
    <Overlay label={item.name.trim() || 'Food'} onRequestClose={onClose}>
      <KeyboardRoom>
        <MovingView style={styles.backdrop}>
          <Press aria-label="Close" tabIndex={-1} onPress={onClose} style={StyleSheet.absoluteFill} />
        </MovingView>
        <View style={styles.layer}>
          <MovingView style={[styles.sheet, { paddingBottom: hasKeyboard ? 10 : Math.max(10, bottom) }]}>
            <View style={styles.handle} />
            <View style={styles.row}>
              <LabeledField
                label="Name"
                autoCapitalize="sentences"
                maxLength={NAME_MAX}
                selectTextOnFocus={false}
                returnKeyType="next"
                submitBehavior="submit"
                onSubmitEditing={() => inputs.current[counted ? 'count' : 'grams']?.focus()}
                {...inputOf('name')}
              />
              <Press onPress={remove} hitSlop={8} style={styles.remove} pressedStyle={styles.pressed}>
                <T v="sub" style={styles.removeText}>
                  Remove
                </T>
              </Press>
            </View>
            <View style={styles.row}>
              {counted && (
                <>
                  {number('count')}
                  <Sign sign="×" />
                  {number('each', 'Each, grams')}
                  <Sign sign="=" />
                </>
              )}
              {number('grams')}
            </View>
            <View style={styles.per100}>
              <T v="cap" muted>
                Per 100 g
              </T>
              <View style={styles.row}>
                {PER_100_FIELDS.map((field) => number(field, `${FIELDS[field].label} per 100 g`))}
              </View>
            </View>
            <View style={styles.row}>
              <T v="sub" num muted aria-live="polite" style={styles.sum}>
                <T v="sub" num style={styles.bold}>
                  {kcal}
                </T>
                {SEPARATOR}
                {macros}
              </T>
              <View style={styles.done}>
                <Btn
                  label="Done"
                  onPress={() => {
                    // The field may still have the focus here, so the keyboard is sent away before
                    // the sheet goes.
                    Keyboard.dismiss();
                    onClose();
                  }}
                />
              </View>
            </View>
          </MovingView>
        </View>
        <ModalHosts />
      </KeyboardRoom>
    </Overlay>
  );
}

/**
 * Hidden from screen readers, which get the fields' own labels instead.
 */
const Sign = ({ sign }: { sign: string }) => (
  <T aria-hidden muted>
    {sign}
  </T>
);

/**
 * The layer lies over the whole backdrop, and box-none lets a touch beside the sheet through to
 * the close button behind it.
 */
const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: light.dim, ...enter({ opacity: 0 }) },
  layer: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  sheet: {
    ...appColumn,
    gap: 14,
    paddingTop: 8,
    paddingHorizontal: 16,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    borderCurve: 'continuous',
    backgroundColor: light.bg,
    ...enter({ opacity: 0 }),
  },
  handle: { alignSelf: 'center', width: 36, height: 5, borderRadius: 3, backgroundColor: light.track },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  remove: { paddingHorizontal: 8, paddingVertical: 8, borderRadius: 8 },
  removeText: { color: light.danger, fontWeight: '600' },
  pressed: { opacity: 0.5 },
  per100: { gap: 6 },
  sum: { flex: 1, minWidth: 0 },
  bold: { fontWeight: '700' },
  done: { width: 104 },
});
