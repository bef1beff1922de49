/*
 * Lets the user claim or change a handle and, with `withName`, edit the name as well. The text in
 * the field is derived on each render from what was typed, the handle held and a suggestion;
 * `readHandle` judges it, and only a valid, different handle is sent to the availability check.
 * Those results decide whether saving is allowed and which line stands below the field. Saving
 * sends the name first, then the handle, and puts the new handle into the cache that other pages
 * read before the screen closes.
 */
import { HANDLE_MAX } from '@brovik/shared';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import { ApiError, failureText } from '@/api/req';
import { squadApi } from '@/api/squad';
import { useStore } from '@/store';
import { changeKept, useSquad } from '@/store/squad';
import { Btn, haptic, LoadError, light, Page, Skeleton, showToast, T, useCloseTo } from '@/ui';

import { homeReads } from '../feed/home-data';
import { Field } from '../squad-look';
import { handleFrom, handleLine, readHandle } from './handle';
import { useHandleCheck } from './use-handle-check';

interface HandleScreenProps {
  withName?: boolean;
  /** Whether a name lacks its last name. */
  isNameShort?: (name: string) => boolean;
}

/** The handle by which friends find the user; with `withName` the name that they see, too. */
export function HandleScreen({ withName = false, isNameShort }: HandleScreenProps) {
  // Selecting the name alone keeps other changes in the store from rendering this screen again.
  const profileName = useStore((state) => state.profile?.name ?? '');
  const { data, error, refresh } = useSquad(homeReads.handle, [], { cache: 'handle' });
  const current = data?.handle;
  const close = useCloseTo(withName ? '/you' : '/squad');
  const handleField = useRef<TextInput>(null);

  // Undefined means untouched, so the field follows the stored name; an empty text means that the
  // user cleared it.
  const [typedName, setTypedName] = useState<string>();
  const [typedHandle, setTypedHandle] = useState<string>();
  const [saving, setSaving] = useState(false);
  const [saveError, setSaveError] = useState<string>();

  const suggestion = handleFrom(profileName);
  // `??` rather than `||`: a field that the user emptied stays empty and doesn't spring back to
  // the handle or the suggestion. With `withName` the suggestion is just a placeholder, so saving
  // a name doesn't claim a handle by accident.
  const text = typedHandle ?? current ?? (withName ? '' : suggestion);
  const { handle, fault, isCurrent, isChanged } = readHandle(text, current);
  // A faulty handle or the user's own needs no question to the backend, so the hook gets
  // undefined.
  const check = useHandleCheck(fault || isCurrent ? undefined : handle);
  // What failed may have arrived all the same, as the next reading shows.
  useEffect(() => setSaveError(undefined), [handle, current, profileName]);

  const name = (typedName ?? profileName).trim();
  // An emptied name or one that differs only in outer blanks doesn't count as a rename.
  const isRenamed = withName && typedName !== undefined && name !== '' && name !== profileName;
  // The check can also be an Error or still be missing; neither lets a handle through.
  const isFree = !(check instanceof Error) && check?.available === true;
  const isShort = isRenamed && isNameShort?.(name) === true;
  // A changed handle must be free even if the name changed too; the rename alone can't be saved
  // past a handle that is taken. With the handle unchanged, or its field empty, a rename is
  // enough.
  const canSave = !isShort && (isChanged ? isFree : isRenamed);

  const save = async () => {
    // The keyboard's "done" key calls this as well and knows nothing of the button's disabled
    // state, so the conditions are tested again here.
    if (!canSave || saving) return;
    setSaving(true);
    setSaveError(undefined);
    try {
      // Goes first, so a refused handle leaves a name that has already been saved.
      if (isRenamed) await useStore.getState().saveProfile({ name });
      const saved = isChanged ? (await squadApi.setHandle(handle)).handle : undefined;
      // The backend's spelling is kept, not the typed one. Without this step the page below would
      // show the old handle until its next reading.
      if (saved) changeKept('handle', () => ({ handle: saved }));
      haptic.success();
      showToast({ text: saved ? `You're @${saved}` : 'Saved' });
      close();
    } catch (error) {
      haptic.warning();
      // 409 can still come after a good check, when somebody else claimed the handle in between.
      const isTaken = error instanceof ApiError && error.status === 409;
      setSaveError(isTaken ? 'That handle is taken.' : failureText(error, "Couldn't save it."));
    } finally {
      // Runs after success and failure alike, or the button would go on loading after an error.
      setSaving(false);
    }
  };

  const title = withName ? 'Your profile' : 'Your handle';
  // Tests the data and not the error, so a failed refresh doesn't take away a form that already
  // has its data.
  if (!data)
    return (
      <Page title={title}>
        {error === null ? <Skeleton height={112} /> : <LoadError what="your handle" onRetry={refresh} />}
      </Page>
    );
  // Gets the raw text, since an empty field has a line of its own.
  const line = handleLine({ text, current, check, saveError });
  return (
    <Page
      title={title}
      footer={
        <Btn
          label={current || withName ? 'Save' : 'Claim it'}
          disabled={!canSave}
          loading={saving}
          onPress={() => void save()}
        />
      }
    >
      <T v="sub" muted>
        {withName
          ? 'Friends see your name and find you by your handle.'
          : 'Friends search for you by this on Brovik.'}
      </T>
      {withName && (
        <View style={styles.field}>
          <Field
            aria-label="Name"
            placeholder="Your name"
            value={typedName ?? profileName}
            onChangeText={setTypedName}
            autoFocus
            autoCapitalize="words"
            autoComplete="name"
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => handleField.current?.focus()}
          />
          {isShort && (
            <T v="cap" aria-live="polite" style={styles.line}>
              Type your first and last name.
            </T>
          )}
        </View>
      )}
      <View style={styles.field}>
        <Field
          ref={handleField}
          aria-label="Handle"
          placeholder={(withName && suggestion) || 'yourname'}
          value={text}
          onChangeText={(typed) => setTypedHandle(typed.replace(/^@+/, ''))}
          autoFocus={!withName}
          // A suggestion goes with the first letter of the user's own.
          selectTextOnFocus={typedHandle === undefined && !current}
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="off"
          maxLength={HANDLE_MAX}
          returnKeyType="done"
          onSubmitEditing={() => void save()}
          style={styles.input}
        />
        <T muted style={styles.at}>
          @
        </T>
        <T v="cap" aria-live="polite" style={[styles.line, line.tone && { color: light[line.tone] }]}>
          {line.text}
        </T>
      </View>
    </Page>
  );
}

/**
 * The left padding of the input makes room for the "@", which lies over the field and lets touches
 * through.
 */
const styles = StyleSheet.create({
  field: { gap: 8 },
  input: { paddingLeft: 36 },
  at: { position: 'absolute', left: 16, top: 15, pointerEvents: 'none' },
  line: { paddingHorizontal: 16, color: light.text2 },
});
