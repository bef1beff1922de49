/*
 * Asks for first and last name in two fields, filled from the stored name as far as it goes, and
 * saves them as one string. It doesn't navigate after saving; a stored name of two words is what
 * makes `useNameDue` false. A failure stays on the form with its message.
 */
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { track } from '@/api/analytics';
import { failureText } from '@/api/req';
import { useStore } from '@/store';
import { Btn, Field, FieldError, haptic } from '@/ui';
import { Step } from '@/ui/onboarding-kit';

/**
 * An empty text gives one empty word, not an empty list, so a missing name leaves `given` as ''.
 */
const words = (text = '') => text.trim().split(/\s+/);

/** Asks for the full name, which friends see on posts and comments. */
export function NameGate() {
  // The first word is the given name and the rest the family name: “Ana de Vries” fills in “Ana”
  // and “de Vries”.
  const [given, ...family] = words(useStore((state) => state.profile?.name));
  // Used for the first render only; a profile that changes later doesn't overwrite what is being
  // typed.
  const [first, setFirst] = useState(given ?? '');
  const [last, setLast] = useState(family.join(' '));
  const [saving, setSaving] = useState(false);
  const [failure, setFailure] = useState<string>();
  const lastField = useRef<TextInput>(null);
  const complete = first.trim() !== '' && last.trim() !== '';

  const save = async () => {
    // The keyboard's done key gets here without passing the disabled button, so both conditions
    // are checked again.
    if (!complete || saving) return;
    setSaving(true);
    setFailure(undefined);
    try {
      // Joined and split once more, so spaces at the ends and doubled ones between words aren't
      // saved.
      await useStore.getState().saveProfile({ name: words(`${first} ${last}`).join(' ') });
      haptic.success();
      track('name_added');
    } catch (error) {
      haptic.warning();
      setFailure(failureText(error, "Couldn't save your name."));
      // Only a failure frees the button; after a success it stays loading, which rules out a
      // second save.
      setSaving(false);
    }
  };

  return (
    <Step
      title="What's your name?"
      sub="Friends see it on your posts and comments."
      footer={<Btn label="Continue" disabled={!complete} loading={saving} onPress={save} />}
      gap={12}
    >
      <Field
        aria-label="First name"
        placeholder="First name"
        value={first}
        onChangeText={setFirst}
        autoFocus={!given}
        autoCapitalize="words"
        autoComplete="given-name"
        autoCorrect={false}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => lastField.current?.focus()}
      />
      <Field
        ref={lastField}
        aria-label="Last name"
        placeholder="Last name"
        value={last}
        onChangeText={setLast}
        autoFocus={Boolean(given) && family.length === 0}
        autoCapitalize="words"
        autoComplete="family-name"
        autoCorrect={false}
        returnKeyType="done"
        submitBehavior="submit"
        onSubmitEditing={save}
      />
      {failure && <FieldError text={failure} />}
    </Step>
  );
}
