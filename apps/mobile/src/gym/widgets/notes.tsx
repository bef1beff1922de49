/*
 * Shows and takes the notes of lifts and workouts: a card with the last note, a text field, and a
 * line with a note below it. None of them keeps state, so texts come in as props and edits go out
 * through a callback. Trimming decides only what is shown, such as the icon's colour or whether a
 * note appears at all; the text handed to the caller keeps its spaces.
 */
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';

import { BrovikIcon, light, Press, T } from '@/ui';

/**
 * In characters. The field itself stops further typing, so the caller gets no message about it.
 */
const MAX_NOTE = 1000;

/**
 * `onAll` decides two things at once. With it, the card has a link to all notes and cuts the text
 * after three lines; without it, `numberOfLines` is undefined and the text stands in full, since
 * there would be nowhere else to read the rest.
 */
export interface LastNoteProps {
  when: string;
  text: string;
  onAll?: () => void;
}

/** What the user wrote last time. */
export const LastNote = ({ when, text, onAll }: LastNoteProps) => (
  <View style={styles.last}>
    <View style={styles.lastTop}>
      <BrovikIcon name="history" size={14} color={light.text2} />
      <T numberOfLines={1} style={styles.when}>
        {when}
      </T>
      {onAll && (
        <Press hitSlop={10} onPress={onAll} hoveredStyle={styles.hovered} pressedStyle={styles.pressed}>
          <T accent style={styles.all}>
            All notes
          </T>
        </Press>
      )}
    </View>
    {/* A long one stands in full where all notes do. */}
    <T numberOfLines={onAll && 3} style={styles.text}>
      {text}
    </T>
  </View>
);

/**
 * The caller must hand the changed text back as `value`, or the field won't keep what was typed.
 * `label` is read out by screen readers and isn't drawn, so it is needed beside the placeholder.
 */
export interface NoteInputProps {
  value: string;
  onChangeText: (text: string) => void;
  placeholder: string;
  label: string;
  /**
   * Names a style of the box. "field" also makes the text larger and the input taller, and "row"
   * adds only padding, without a background of its own.
   */
  variant?: 'sunken' | 'field' | 'row';
  icon?: boolean;
}

/** Grows with its text; the return key ends it. */
export const NoteInput = ({
  value,
  onChangeText,
  placeholder,
  label,
  variant = 'sunken',
  icon = true,
}: NoteInputProps) => (
  <View dataSet={{ ring: '' }} style={[styles.box, styles[variant]]}>
    {icon && <BrovikIcon name="doc" size={18} color={value.trim() ? light.text2 : light.text3} />}
    <TextInput
      multiline
      scrollEnabled={false}
      maxLength={MAX_NOTE}
      value={value}
      onChangeText={onChangeText}
      placeholder={placeholder}
      placeholderTextColor={light.text3}
      keyboardAppearance="light"
      returnKeyType="done"
      submitBehavior="blurAndSubmit"
      blurOnSubmit
      // On the web Enter would add a line, too.
      onSubmitEditing={Keyboard.dismiss}
      aria-label={label}
      style={[styles.input, variant === 'field' && styles.fieldInput]}
    />
  </View>
);

/** A line about a lift or a workout, with its note. */
export const SubNote = ({ sub, note = '' }: { sub: string; note?: string }) => (
  <View style={styles.subNote}>
    <T v="cap" muted>
      {sub}
    </T>
    {note.trim() && (
      <View style={styles.note}>
        <BrovikIcon name="doc" size={14} color={light.text2} />
        <T style={styles.noteText}>{note.trim()}</T>
      </View>
    )}
  </View>
);

/**
 * `sunken`, `field` and `row` must keep the names of the variants, because the box looks them up
 * with `styles[variant]`. The least heights are whole lines: 20 is one line of `input`, and 44 is
 * two lines of 22 in `fieldInput`, so an empty field doesn't collapse.
 */
const styles = StyleSheet.create({
  last: {
    gap: 4,
    padding: 12,
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: light.sunken,
  },
  lastTop: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  when: {
    flex: 1,
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '600',
    letterSpacing: 0.3,
    textTransform: 'uppercase',
    color: light.text2,
  },
  all: { fontSize: 13, lineHeight: 18, fontWeight: '600' },
  hovered: { opacity: 0.75 },
  pressed: { opacity: 0.5 },
  text: { fontSize: 15, lineHeight: 20 },

  box: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  sunken: {
    paddingHorizontal: 12,
    paddingVertical: 11,
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: light.sunken,
  },
  field: {
    paddingHorizontal: 12,
    paddingVertical: 11,
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: light.surface,
    boxShadow: light.l1,
  },
  row: { paddingHorizontal: 16, paddingTop: 12, paddingBottom: 14 },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 20,
    padding: 0,
    fontSize: 15,
    lineHeight: 20,
    color: light.text,
  },
  fieldInput: { minHeight: 44, fontSize: 17, lineHeight: 22 },

  subNote: { gap: 4 },
  note: { flexDirection: 'row', gap: 6 },
  noteText: { flex: 1, fontSize: 14, lineHeight: 19 },
});
