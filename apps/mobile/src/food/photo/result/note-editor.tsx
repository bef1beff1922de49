/*
 * Edits a note in a local draft over a dimmed screen and hands the text back when the user leaves.
 * Pressing the backdrop, submitting from the keyboard and the overlay's request to close all end
 * in the same onDone call, so there is no way out here that discards the draft.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { appColumn, light, Press } from '@/ui';
import { enter } from '@/ui/entrance';
import { MovingView } from '@/ui/moving';
import { Overlay } from '@/ui/overlay/overlay';

import { useKeyboardHeight } from '../keyboard-height';
import { NoteInput } from '../note-input';

interface NoteEditorProps {
  note: string;
  /** Free room below the field while no keyboard is there. */
  bottom: number;
  /**
   * Gets the draft as typed, untrimmed and possibly empty. The parent has to unmount the editor,
   * which doesn't close itself.
   */
  onDone: (note: string) => void;
}

/** Takes what the user says of the meal, over the whole screen. */
export function NoteEditor({ note, bottom, onDone }: NoteEditorProps) {
  // Seeded on mount: a later change of the note prop doesn't reach a draft already open.
  const [text, setText] = useState(note);
  // Zero falls through to the bottom prop: a keyboard of 300 pads the field by 308, none with a
  // bottom of 20 by 28.
  const keyboard = useKeyboardHeight();
  const done = () => onDone(text);
  return (
    <Overlay label="Note" onRequestClose={done}>
      <MovingView style={styles.backdrop}>
        <Press
          aria-label="Done"
          tabIndex={-1}
          feedback={null}
          onPress={() => {
            Keyboard.dismiss();
            done();
          }}
          style={StyleSheet.absoluteFill}
        />
      </MovingView>
      <View style={[styles.place, { paddingBottom: (keyboard || bottom) + 8 }]}>
        <NoteInput
          keyboardAppearance="light"
          placeholder="Add a note, like “Cava bowl, extra hummus”"
          placeholderTextColor={light.text3}
          value={text}
          onChangeText={setText}
          onSubmitEditing={done}
          style={styles.field}
        />
      </View>
    </Overlay>
  );
}

/**
 * The place fills the overlay above the backdrop, so box-none is what lets a press beside the
 * field fall through to the backdrop and finish the note.
 */
const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: light.dim, ...enter({ opacity: 0 }) },
  place: {
    flex: 1,
    justifyContent: 'flex-end',
    ...appColumn,
    paddingHorizontal: 16,
    pointerEvents: 'box-none',
  },
  field: {
    minHeight: 48,
    maxHeight: 120,
    paddingVertical: 12,
    paddingHorizontal: 14,
    borderRadius: 14,
    borderCurve: 'continuous',
    fontSize: 17,
    color: light.text,
    backgroundColor: light.surface,
    boxShadow: `${light.l2}, 0 0 0 2px ${light.accent}`,
    outlineWidth: 0,
  },
});
