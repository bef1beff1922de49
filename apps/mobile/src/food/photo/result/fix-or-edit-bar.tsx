/*
 * Draws a text field with an Update button, and below it the buttons that look up a food or
 * finish. The text belongs to the caller, and the bar itself tracks only focus and the keyboard.
 * The return key and the Update button share one handler, which passes on neither a blank text nor
 * a press while busy.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, TextInput, View } from 'react-native';

import { Btn, haptic, light, Press, SoftBtn, T } from '@/ui';

import { useKeyboardHeight } from '../keyboard-height';
import { fieldShadow } from './labeled-field';

/** The longest correction that the photo's reader takes. */
const LONGEST_FIX = 300;

/**
 * onUpdate carries no text: the caller already holds it from onNote, and trims it itself.
 */
interface FixOrEditBarProps {
  note: string;
  onNote: (note: string) => void;
  busy: boolean;
  onUpdate: () => void;
  onLookUp: () => void;
  onDone: () => void;
  /** Free room below it, while no keyboard is there. */
  bottom: number;
}

/** Says in words what is wrong with a reading, or adds a food to it. */
export function FixOrEditBar({ note, onNote, busy, onUpdate, onLookUp, onDone, bottom }: FixOrEditBarProps) {
  const input = useRef<TextInput>(null);
  const [focused, setFocused] = useState(false);
  // Focus counts too, because the keyboard may be up for another field. The lower buttons then
  // stay where they are.
  const isOnKeyboard = useKeyboardHeight() > 0 && focused;
  const update = () => {
    // The field stays editable while busy, so the return key can still get here.
    if (busy) return;
    haptic.light();
    // A text of spaces alone counts as blank and puts the cursor in the field instead.
    if (note.trim()) onUpdate();
    else input.current?.focus();
  };
  return (
    <View style={[styles.bar, { paddingBottom: isOnKeyboard ? 10 : bottom }]}>
      <View style={[styles.field, focused && styles.focused]}>
        <TextInput
          ref={input}
          aria-label="Fix or edit"
          placeholder="Fix or edit: what's off?"
          placeholderTextColor={light.text3}
          keyboardAppearance="light"
          returnKeyType="go"
          submitBehavior="submit"
          blurOnSubmit={false}
          maxLength={LONGEST_FIX}
          value={note}
          onChangeText={onNote}
          onSubmitEditing={update}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          style={styles.input}
        />
        <Press
          aria-label="Update"
          feedback={null}
          busy={busy}
          onPress={update}
          style={styles.update}
          pressedStyle={styles.pressed}
        >
          {busy ? (
            <ActivityIndicator size={18} color={light.accent} />
          ) : (
            <T v="sub" accent style={styles.updateText}>
              Update
            </T>
          )}
        </Press>
      </View>
      {!isOnKeyboard && (
        <View style={styles.row}>
          <SoftBtn wide icon="search" label="Look up a food" onPress={onLookUp} />
          <View style={styles.done}>
            <Btn label="Done" onPress={onDone} />
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * The least width of 76 keeps the Update button from shrinking further when the spinner of 18
 * takes the place of its word.
 */
const styles = StyleSheet.create({
  bar: { gap: 10, paddingTop: 10, paddingHorizontal: 16 },
  field: {
    flexDirection: 'row',
    height: 48,
    borderRadius: 14,
    borderCurve: 'continuous',
    backgroundColor: light.surface,
    boxShadow: fieldShadow(light),
  },
  focused: { boxShadow: `0 0 0 2px ${light.accent}` },
  input: {
    flex: 1,
    minWidth: 0,
    paddingHorizontal: 14,
    paddingVertical: 0,
    borderRadius: 14,
    fontSize: 17,
    color: light.text,
    outlineWidth: 0,
  },
  update: {
    minWidth: 76,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 14,
  },
  updateText: { fontWeight: '600' },
  pressed: { opacity: 0.5 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  done: { flex: 1 },
});
