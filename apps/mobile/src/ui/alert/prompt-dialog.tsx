/*
 * Asks for one line of text and hands it to the request's `answer`. The text lives in this
 * component until the user confirms; both ways out go through `settleDialog`, so the dialog is off
 * the queue before the caller hears anything.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { FieldError } from '../controls/field-error';
import { light } from '../theme';
import { DialogButton, DialogCard } from './dialog-card';
import { type PromptRequest, settleDialog } from './requests';

/**
 * A press outside does nothing here, so a stray touch can't throw away what was typed. The
 * starting text is selected for quick replacement, except when `wrong` is set: then it stays
 * unselected, ready to be corrected.
 */
export function PromptDialog({ request }: { request: PromptRequest }) {
  const { id, title, message, wrong, placeholder, maxLength, confirmLabel = 'Save', answer } = request;
  // Read on mount only. The host's key gives every request its own instance, so no text carries
  // over from an earlier prompt.
  const [text, setText] = useState(request.value ?? '');
  const field = useRef<TextInput>(null);

  useLayoutEffect(() => field.current?.focus(), []);

  // Null means cancelled. `confirm` passes the text as it is, even when it is empty.
  const cancel = () => settleDialog(id, () => answer(null));
  const confirm = () => settleDialog(id, () => answer(text));

  return (
    <DialogCard
      role="dialog"
      title={title}
      message={message}
      onRequestClose={cancel}
      onPressOutside={() => {}}
    >
      <TextInput
        ref={field}
        value={text}
        onChangeText={setText}
        onSubmitEditing={confirm}
        selectTextOnFocus={!wrong}
        placeholder={placeholder}
        placeholderTextColor={light.text3}
        maxLength={maxLength}
        returnKeyType="done"
        accessibilityLabel={title}
        style={styles.field}
      />
      {wrong && (
        <View style={styles.wrong}>
          <FieldError text={wrong} />
        </View>
      )}
      <DialogButton label="Cancel" kind="plain" onPress={cancel} />
      <DialogButton label={confirmLabel} kind="primary" onPress={confirm} />
    </DialogCard>
  );
}

/**
 * A basis of 100% fills a whole line of the card's wrapping button row, which pushes Cancel and
 * the confirm button below the field and its error.
 */
const styles = StyleSheet.create({
  field: {
    flexBasis: '100%',
    height: 44,
    paddingHorizontal: 12,
    marginBottom: 4,
    borderRadius: 10,
    fontSize: 16,
    color: light.text,
    backgroundColor: light.fill,
    outlineColor: light.accent,
  },
  wrong: { flexBasis: '100%', marginBottom: 4 },
});
