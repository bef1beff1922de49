/*
 * Lays out the foot of the camera screen: the note, the switch to the search, and a row with the
 * upload and the shutter. While the note is written, its field alone remains and moves above the
 * keyboard. The note and whether it is being written belong to the parent, which is told of
 * changes through callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useFoot } from '@/ui';

import { useKeyboardHeight } from '../keyboard-height';
import { MODES_HEIGHT, ModeSwitch, SHUTTER, Shutter, type ShutterProps, UploadButton } from './controls';
import { CHIP_HEIGHT, NoteChip, NoteField } from './note';

interface FramingControlsProps {
  note: string;
  onNote: (note: string) => void;
  isWriting: boolean;
  onWriting: (isWriting: boolean) => void;
  onSearch: () => void;
  onUpload: () => void;
  /** Absent without a camera. */
  shutter?: ShutterProps;
}

/** What stands below the plate while it is framed. */
export function FramingControls(props: FramingControlsProps) {
  const { note, onNote, isWriting, onWriting, onSearch, onUpload, shutter } = props;
  const insets = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  // Stands before the early return, as hooks have to run in the same order whether a note is being
  // written or not.
  const onLayout = useFoot(insets.bottom + BELOW);
  // A keyboard of 300 puts the field at 308. Without one it takes the chip's place, which is 184
  // above the bottom inset.
  if (isWriting) {
    return (
      <View
        style={[styles.controls, { bottom: keyboard ? keyboard + 8 : insets.bottom + BELOW + LOWER + GAP }]}
      >
        <NoteField
          note={note}
          onDone={(text) => {
            onNote(text);
            onWriting(false);
          }}
        />
      </View>
    );
  }
  return (
    <View onLayout={onLayout} style={[styles.controls, { bottom: insets.bottom + BELOW }]}>
      <NoteChip note={note} onEdit={() => onWriting(true)} onClear={() => onNote('')} />
      <View style={styles.lower}>
        <ModeSwitch onSearch={onSearch} />
        <View style={styles.row}>
          <UploadButton onPress={onUpload} />
          {shutter ? <Shutter {...shutter} /> : <View style={styles.noShutter} />}
          <View style={styles.balance} />
        </View>
      </View>
    </View>
  );
}

const BELOW = 32;
const GAP = 16;
/**
 * With this gap the lower part is 40 + 20 + 76 = 136 high, and all of it 32 + 136 + 16 = 184 plus
 * the chip. The bottom inset is not included.
 */
const MODES_GAP = 20;
/** The height of all that stands below the note. */
const LOWER = MODES_HEIGHT + MODES_GAP + SHUTTER;
/** How far all of it reaches up, with a note of one line. */
export const CONTROLS_HEIGHT = BELOW + LOWER + GAP + CHIP_HEIGHT;

/**
 * With "box-none" the gaps let touches through to what lies beneath, while the buttons still take
 * theirs.
 */
const styles = StyleSheet.create({
  controls: { position: 'absolute', left: 0, right: 0, gap: GAP, pointerEvents: 'box-none' },
  lower: { gap: MODES_GAP, pointerEvents: 'box-none' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: SHUTTER,
    paddingHorizontal: 36,
    pointerEvents: 'box-none',
  },
  noShutter: { width: SHUTTER },
  balance: { width: 64 },
});
