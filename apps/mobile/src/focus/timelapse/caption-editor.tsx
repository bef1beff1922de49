/*
 * Lays the caption field in a sheet at the bottom of an overlay, with Cancel above it and Save
 * below. It keeps no text or request state: value and busy come from the caller, and edits go
 * straight back to it. Cancel, a press on the dimmed area and the overlay's own close request all
 * end in onClose. Save calls only onSave, so closing after a save is up to the caller.
 */
import { KeyboardAvoidingView, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Btn, light, Press, T } from '@/ui';
import { Overlay } from '@/ui/overlay/overlay';

import { CaptionBox, type CaptionBoxProps } from './caption-box';

export interface CaptionEditorProps extends Pick<CaptionBoxProps, 'value' | 'onChange'> {
  /**
   * Shows Save as loading. The ways to cancel stay open meanwhile.
   */
  busy: boolean;
  onSave: () => void;
  onClose: () => void;
}

/** A sheet over the film, for the words under it. */
export function CaptionEditor({ value, onChange, busy, onSave, onClose }: CaptionEditorProps) {
  // Added to the sheet's own 16 of padding: an inset of 34 gives 50 below the Save button.
  const { bottom } = useSafeAreaInsets();
  return (
    <Overlay label="Edit caption" onRequestClose={onClose}>
      <KeyboardAvoidingView behavior="padding" style={styles.layer}>
        <Pressable aria-label="Cancel" tabIndex={-1} onPress={onClose} style={styles.dim} />
        <View style={[styles.sheet, { paddingBottom: bottom + 16 }]}>
          <View style={styles.head}>
            <Press onPress={onClose} hitSlop={10} style={styles.side} pressedStyle={styles.pressed}>
              <T v="sub" accent numberOfLines={1}>
                Cancel
              </T>
            </Press>
            <T v="h3" role="heading">
              Edit caption
            </T>
            <View style={styles.side} />
          </View>
          <CaptionBox value={value} onChange={onChange} autoFocus />
          <Btn label="Save" loading={busy} onPress={onSave} />
        </View>
      </KeyboardAvoidingView>
    </Overlay>
  );
}

/**
 * The Cancel button and the empty view opposite share the width in side, which keeps the heading
 * centred between them.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end', alignItems: 'center' },
  dim: { ...StyleSheet.absoluteFill, cursor: 'auto', backgroundColor: light.dim },
  sheet: {
    width: '100%',
    maxWidth: 560,
    paddingHorizontal: 20,
    paddingTop: 16,
    gap: 16,
    borderTopLeftRadius: 22,
    borderTopRightRadius: 22,
    backgroundColor: light.surface,
    boxShadow: light.l3,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  side: { width: 52, borderRadius: 6 },
  pressed: { opacity: 0.5 },
});
