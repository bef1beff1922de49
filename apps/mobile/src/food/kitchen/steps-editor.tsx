/*
 * Draws a list of steps as text fields with a number, a delete button and a row to add one more,
 * along with the link that starts or ends the editing. The draft isn't kept here: typing, deleting
 * and adding each build a new array and hand it to `onChange`, and the caller has to pass it back
 * as `draft` for the change to show. Only the focus of a field is local state.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { Card, HAIRLINE, light, Press, T } from '@/ui';

import { type DraftStep, newStep } from './steps-draft';

/**
 * Characters that one field takes, counted before `stepsOf` trims the text.
 */
const MAX_LENGTH = 800;

/** Turns the editing of steps on, or ends it. */
export const EditLink = ({
  editing,
  onPress,
  saving = false,
}: {
  editing: boolean;
  onPress: () => void;
  /**
   * Dims the link and marks it busy; the label depends on `editing` alone, so it still says "Done"
   * while the save runs.
   */
  saving?: boolean;
}) => (
  <Press
    hitSlop={10}
    busy={saving}
    onPress={onPress}
    style={[styles.editLink, saving && styles.dimmed]}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.dimmed}
  >
    <T v="sub" accent style={styles.strong}>
      {editing ? 'Done' : 'Edit'}
    </T>
  </Press>
);

/** The number of a step. */
export const StepBadge = ({ text }: { text: string | number }) => (
  <View style={styles.badge}>
    <T num accent style={styles.badgeText}>
      {text}
    </T>
  </View>
);

interface StepsEditorProps {
  /**
   * Read only: an edit makes a new array, and the untouched steps go into it as the same objects.
   */
  draft: readonly DraftStep[];
  onChange: (draft: readonly DraftStep[]) => void;
  /** How many steps there may be. */
  max: number;
}

/**
 * Steps are found by `key` and not by index, so a field keeps its focus and cursor when one above
 * it is deleted and the numbers shift. Empty steps count towards `max` although `stepsOf` drops
 * them: with a `max` of 3, two written steps and an empty one already hide the "Add a step" row. A
 * draft that is longer than `max` is still shown whole.
 */
export const StepsEditor = ({ draft, onChange, max }: StepsEditorProps) => (
  <Card padded={false}>
    {draft.map((step, index) => (
      <StepField
        key={step.key}
        number={index + 1}
        text={step.text}
        isNew={step.from === undefined}
        onText={(text) => onChange(draft.map((one) => (one.key === step.key ? { ...one, text } : one)))}
        onDelete={() => onChange(draft.filter(({ key }) => key !== step.key))}
      />
    ))}
    {draft.length < max && (
      <Press
        onPress={() => onChange([...draft, newStep()])}
        style={[styles.row, draft.length > 0 && styles.divided]}
        hoveredStyle={styles.rowHovered}
        pressedStyle={styles.dimmed}
        dataSet={{ row: '' }}
      >
        <StepBadge text="+" />
        <T accent style={styles.strong}>
          Add a step
        </T>
      </Press>
    )}
  </Card>
);

interface StepFieldProps {
  number: number;
  text: string;
  /**
   * True when the step has no `from`. It focuses the field as it mounts, so a press on "Add a
   * step" leads straight to typing, while steps that were there before don't take the focus.
   */
  isNew: boolean;
  onText: (text: string) => void;
  onDelete: () => void;
}

/**
 * The row is aligned to its top, so that the badge and the delete button stay beside the first
 * line while the field grows with its text. The first step has no dividing line.
 */
function StepField({ number, text, isNew, onText, onDelete }: StepFieldProps) {
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={[styles.row, styles.top, number > 1 && styles.divided]}>
      <View style={styles.beside}>
        <StepBadge text={number} />
      </View>
      <TextInput
        multiline
        autoFocus={isNew}
        maxLength={MAX_LENGTH}
        keyboardAppearance="light"
        placeholder="What to do"
        placeholderTextColor={light.text3}
        aria-label={`Step ${number}`}
        value={text}
        onChangeText={onText}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[styles.field, isFocused && styles.focused]}
      />
      <Press
        aria-label={`Delete step ${number}`}
        feedback="warning"
        hitSlop={8}
        onPress={onDelete}
        style={[styles.beside, styles.delete]}
        hoveredStyle={styles.hovered}
        pressedStyle={styles.dimmed}
      >
        <View style={styles.bar} />
      </Press>
    </View>
  );
}

/**
 * The height of a field with one line: a line height of 22 and a padding of 11 above and below. A
 * badge of 26 thus gets a top margin of (44 − 26) / 2 = 9, and its middle is at 22, as is that of
 * the line. Change these numbers together.
 */
const FIELD = 44;

const styles = StyleSheet.create({
  editLink: { paddingHorizontal: 6, marginHorizontal: -6, borderRadius: 6 },
  strong: { fontWeight: '600' },
  hovered: { opacity: 0.75 },
  dimmed: { opacity: 0.5 },
  badge: {
    width: 26,
    height: 26,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.tileBg,
  },
  badgeText: { fontSize: 14, lineHeight: 18, fontWeight: '700' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    paddingHorizontal: 14,
    paddingVertical: 8,
  },
  rowHovered: { backgroundColor: light.hover },
  top: { alignItems: 'flex-start' },
  divided: { borderTopWidth: HAIRLINE, borderColor: light.hairline },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: FIELD,
    paddingHorizontal: 10,
    paddingVertical: 11,
    borderRadius: 11,
    fontSize: 17,
    lineHeight: 22,
    color: light.text,
    backgroundColor: light.sunken,
    outlineWidth: 0,
  },
  focused: { backgroundColor: light.surface, boxShadow: `0 0 0 2px ${light.accent}` },
  /** In the middle of the field's first line. */
  beside: { marginTop: (FIELD - 26) / 2 },
  delete: {
    width: 26,
    height: 26,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.danger,
  },
  bar: { width: 11, height: 2.5, borderRadius: 2, backgroundColor: light.onAccent },
});
