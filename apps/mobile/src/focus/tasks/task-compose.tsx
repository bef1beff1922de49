/*
 * Holds a draft of a task (its title, status and photo) and posts it to the squad. A photo arrives
 * through `chooseTaskPhoto`, which also reports while it is being prepared; that and a running
 * request both show as a busy Post button. A created post goes into the local feed before the
 * sheet closes. A failure leaves the sheet open with its draft.
 */
import type { TaskStatus } from '@brovik/shared';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { tasksApi } from '@/api/tasks';
import { addToFeed } from '@/friends/post/kept-posts';
import { useStore } from '@/store';
import { useKeptToMe } from '@/store/settings';
import { Field, Group, haptic, light, Row, Said, Seg, SheetTop, T, useCloseTo } from '@/ui';
import { Picture } from '@/ui/picture';

import { chooseTaskPhoto } from './choose-photo';
import { showTaskFailure } from './mark-done';

/**
 * `as const` keeps the values as the literals 'doing' and 'done' instead of any string, so that
 * they fit `TaskStatus`.
 */
const STATUSES = [
  { value: 'doing', label: 'Working on' },
  { value: 'done', label: 'Done' },
] as const;

/** Shares what the user works on, or has just finished. */
export function TaskCompose() {
  const [typed, setTyped] = useState('');
  const [status, setStatus] = useState<TaskStatus>('doing');
  const [photo, setPhoto] = useState<string>();
  const [preparing, setPreparing] = useState(false);
  const [posting, setPosting] = useState(false);
  // When set, this text takes the place of "Friends see it" below the form.
  const keptToMe = useKeptToMe('tasks');
  const linked = useStore((state) => !!state.lockState?.desktopLinked);
  const close = useCloseTo('/squad');
  // Both the disabled button and the request use the trimmed title, so a title of spaces alone
  // can't be posted, and " Paint " is sent as "Paint".
  const title = typed.trim();

  const post = async () => {
    // The keyboard or a second press can call this again while a request runs; without the check
    // the task could be posted twice.
    if (!title || posting) return;
    setPosting(true);
    try {
      addToFeed(await tasksApi.create({ title, status, photo }));
      haptic.success();
      // `posting` stays true here on purpose of the guard above: a press while the sheet is
      // closing sends nothing. Only a failure sets it back, to allow another try.
      close();
    } catch (error) {
      setPosting(false);
      showTaskFailure(error, "Couldn't post that");
    }
  };
  const removePhoto = () => {
    haptic.warning();
    // Without a photo the next call of `chooseTaskPhoto` gets no `onRemove`, so it goes through
    // the consent gate again.
    setPhoto(undefined);
  };
  return (
    <View style={styles.sheet}>
      <SheetTop
        title="Share a task"
        onCancel={close}
        action={{ label: 'Post', onPress: post, disabled: !title, busy: posting || preparing }}
      />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
        <Field
          label="What are you working on?"
          autoFocus
          maxLength={140}
          returnKeyType="done"
          value={typed}
          onChangeText={setTyped}
        />
        <Seg items={STATUSES} value={status} onChange={setStatus} />
        <Group>
          <Row
            icon="camera"
            label="Add a photo"
            sub="Optional: show the work"
            value={photo && <Thumbnail photo={photo} />}
            onPress={() =>
              chooseTaskPhoto(setPhoto, {
                onRemove: photo ? removePhoto : undefined,
                onPreparing: setPreparing,
              })
            }
          />
        </Group>
        <Said text={photo && 'Photo added'} />
        <T v="cap" muted>
          {`${keptToMe ?? 'Friends see it'}.`}
          {status === 'doing' &&
            ` When you're done, mark it done from the post${linked ? ', on your computer,' : ''} or when a lock-in ends.`}
        </T>
      </ScrollView>
    </View>
  );
}

/**
 * The photo is held as bare Base64, the form in which it is also sent. The data prefix is added
 * just for display.
 */
const Thumbnail = ({ photo }: { photo: string }) => (
  <View style={styles.thumbnail}>
    <Picture source={{ uri: `data:image/jpeg;base64,${photo}` }} fit="cover" />
  </View>
);

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: light.bg },
  body: { gap: 18, paddingHorizontal: 16, paddingTop: 6, paddingBottom: 32 },
  thumbnail: { width: 30, height: 30, borderRadius: 7, overflow: 'hidden' },
});
