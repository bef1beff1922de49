import { TextInput, type TextInputProps } from 'react-native';

/** The longest that the photo's reader takes. */
const LONGEST_NOTE = 200;

/** Where the user says what the meal is. Enter ends it. */
export const NoteInput = (props: TextInputProps) => (
  <TextInput
    aria-label="Note"
    autoFocus
    multiline
    submitBehavior="blurAndSubmit"
    blurOnSubmit
    returnKeyType="done"
    maxLength={LONGEST_NOTE}
    {...props}
  />
);
