/*
 * Shows the note that goes with a meal photo in two forms: a chip that displays it and a field
 * that edits it. The chip keeps no state and reports presses through its callbacks, so the note
 * itself lives with the caller. The field works on a draft of its own and hands it back when it
 * loses focus. Enter and Escape do not save by themselves: they dismiss the keyboard, and the blur
 * that follows saves.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { BrovikIcon, filmColors, haptic, Press, T } from '@/ui';

import { NoteInput } from '../note-input';

/** That of a note of one line. */
export const CHIP_HEIGHT = 40;

/**
 * An empty string means no note: the chip then offers to add one and the clear button is gone.
 */
type NoteChipProps = { note: string; onEdit: () => void; onClear: () => void };

/** What the user says of the meal, before it is photographed. */
export const NoteChip = ({ note, onEdit, onClear }: NoteChipProps) => (
  <View style={styles.row}>
    <Press
      aria-label={note ? `Note: ${note}` : 'Add a note'}
      accessibilityHint={note ? 'Edit the note' : undefined}
      onPress={onEdit}
      style={styles.chip}
      pressedStyle={styles.pressed}
    >
      <BrovikIcon name="comment" size={17} color={filmColors.ink} />
      <T v="sub" numberOfLines={2} style={styles.text}>
        {note || 'Add a note'}
      </T>
    </Press>
    {note !== '' && (
      <Press
        aria-label="Clear the note"
        onPress={onClear}
        hitSlop={8}
        style={styles.clear}
        pressedStyle={styles.pressed}
      >
        <BrovikIcon name="x" size={16} color={filmColors.ink} />
      </Press>
    )}
  </View>
);

type NoteFieldProps = { note: string; onDone: (note: string) => void };

/** Leaving the field is what saves. */
export function NoteField({ note, onDone }: NoteFieldProps) {
  // The note is read at mount only, so a new value from the caller does not replace a draft in
  // progress.
  const [text, setText] = useState(note);
  return (
    <NoteInput
      keyboardAppearance="dark"
      placeholder="Add a note"
      placeholderTextColor={filmColors.faintInk}
      value={text}
      onChangeText={setText}
      onSubmitEditing={Keyboard.dismiss}
      onKeyPress={({ nativeEvent }) => nativeEvent.key === 'Escape' && Keyboard.dismiss()}
      onBlur={() => {
        haptic.light();
        // A draft of spaces alone becomes the empty string, which the chip takes for no note. An
        // unchanged note is reported as well.
        onDone(text.trim());
      }}
      style={styles.field}
    />
  );
}

/**
 * The clear button measures 32, and its hitSlop of 8 on each side makes 48 of it to the touch.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 36,
  },
  chip: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: CHIP_HEIGHT,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 20,
    backgroundColor: filmColors.glass,
    outlineColor: filmColors.ink,
  },
  text: { flexShrink: 1, color: filmColors.ink, fontWeight: '500' },
  clear: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: filmColors.glass,
    outlineColor: filmColors.ink,
  },
  pressed: { opacity: 0.6 },
  field: {
    minHeight: 44,
    maxHeight: 88,
    marginHorizontal: 16,
    paddingHorizontal: 14,
    paddingVertical: 11,
    borderRadius: 14,
    fontSize: 17,
    color: filmColors.ink,
    backgroundColor: filmColors.panel,
    borderWidth: 1,
    borderColor: filmColors.edge,
    outlineWidth: 0,
  },
});
