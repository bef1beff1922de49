/*
 * Draws a controlled multiline text field with a character counter under it. The text lives with
 * the caller: an edit goes out through onChange and shows once it comes back as value. Only the
 * focus state is kept here, and it does no more than switch the ring around the field.
 */
import { TIMELAPSE_CAPTION_MAX } from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { light, T } from '@/ui';

export interface CaptionBoxProps {
  /**
   * The counter shows its length in UTF-16 units, the way JavaScript measures strings, so a
   * thumbs-up emoji counts as 2.
   */
  value: string;
  onChange: (value: string) => void;
  autoFocus?: boolean;
}

/** The words under a film. */
export function CaptionBox({ value, onChange, autoFocus }: CaptionBoxProps) {
  // Stands in for the outline, which outlineWidth 0 turns off; without it nothing would mark the
  // field as focused.
  const [focused, setFocused] = useState(false);
  return (
    <View style={styles.column}>
      <TextInput
        multiline
        value={value}
        onChangeText={onChange}
        autoFocus={autoFocus}
        maxLength={TIMELAPSE_CAPTION_MAX}
        placeholder="Say something about it"
        placeholderTextColor={light.text2}
        aria-label="Caption"
        keyboardAppearance="light"
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[styles.field, focused && styles.focused]}
      />
      <T v="cap" muted num style={styles.count}>
        {`${value.length} / ${TIMELAPSE_CAPTION_MAX}`}
      </T>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 6 },
  field: {
    minHeight: 96,
    maxHeight: 180,
    padding: 14,
    borderRadius: 14,
    borderCurve: 'continuous',
    fontSize: 17,
    lineHeight: 22,
    textAlignVertical: 'top',
    color: light.text,
    backgroundColor: light.sunken,
    outlineWidth: 0,
  },
  focused: { boxShadow: `0 0 0 2px ${light.accent}` },
  count: { alignSelf: 'flex-end' },
});
