/*
 * Two prompts for a user whose profile is incomplete. One takes a name in place, saves it through
 * the store and disappears by itself once the profile holds one. The other is a card that leads to
 * the page where a handle is picked; whoever renders it decides when it is due.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStore } from '@/store';
import { BrovikIcon, Btn, Card, light, showFailure, T } from '@/ui';

import { openSquad } from '../squad-href';
import { Field, Hint } from '../squad-look';

/** Asks for the name, for as long as there is none. */
export function NamePrompt({ handle }: { handle?: string | null }) {
  // A profile that is still null asks for nothing, while a name of blanks alone counts as missing.
  const due = useStore(({ profile }) => profile !== null && !profile.name?.trim());
  const [typed, setTyped] = useState('');
  const [saving, setSaving] = useState(false);
  const name = typed.trim();
  if (!due) return null;

  const save = async () => {
    // The keyboard's submit gets here without the button, so blank input and a second submit
    // during a save stop here.
    if (!name || saving) return;
    setSaving(true);
    await useStore
      .getState()
      .saveProfile({ name })
      .catch((error) => showFailure("Couldn't save your name", error));
    // The catch above turns a rejection into a message, so a failed save gets here too and the
    // same name can be sent again.
    setSaving(false);
  };
  return (
    <View style={styles.prompt}>
      <Hint
        text={`Add your name so friends know it's you. Right now you show up as "${handle ? `@${handle}` : 'Friend'}".`}
      />
      <Field
        aria-label="Your name"
        placeholder="Your name"
        autoCapitalize="words"
        autoComplete="name"
        returnKeyType="done"
        value={typed}
        onChangeText={setTyped}
        onSubmitEditing={save}
      />
      {name !== '' && <Btn kind="secondary" label="Save name" loading={saving} onPress={save} />}
    </View>
  );
}

export const HandlePrompt = () => (
  <Card onPress={openSquad('/squad/handle')} style={styles.handle}>
    <BrovikIcon name="user" color={light.text2} />
    <View style={styles.words}>
      <T v="h3">Pick your @handle</T>
      <T v="cap" muted>
        So friends can find and add you.
      </T>
    </View>
    <BrovikIcon name="chev" size={16} color={light.text3} />
  </Card>
);

const styles = StyleSheet.create({
  prompt: { gap: 10 },
  handle: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
});
