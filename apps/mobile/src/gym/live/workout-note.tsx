/*
 * Shows the note for the whole workout, with the last one above the field if there is one. Typing
 * writes to the live store, and the text shown comes from `notes`, so the parent has to pass the
 * stored note back in.
 */
import { lastWorkoutNote } from '@brovik/shared';
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { type LiveSession, shortDate } from '@/gym/session';
import { LastNote, NoteInput } from '@/gym/widgets';
import { Card, IconTile, T } from '@/ui';

import { useLive } from './live-store';
import { usePast } from './use-past';

/**
 * The title and template also serve to find the earlier note, not just to be shown.
 */
type WorkoutNoteProps = Pick<LiveSession, 'title' | 'templateId' | 'notes'>;

export const WorkoutNote = memo(function WorkoutNote({ title, templateId, notes = '' }: WorkoutNoteProps) {
  const { lifts } = usePast();
  // `notes` changes with each letter typed; without the memo the past lifts would be searched
  // again each time.
  const last = useMemo(() => lastWorkoutNote(lifts, { title, templateId }), [lifts, title, templateId]);
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <IconTile name="doc" />
        <View style={styles.words}>
          <T v="h3">Workout note</T>
          <T v="cap" muted>
            The whole session. Only you see notes.
          </T>
        </View>
      </View>
      {last && <LastNote when={`${title} · ${shortDate(last.date)}`} text={last.text} />}
      <NoteInput
        label="Workout note"
        placeholder="How's today going?"
        icon={false}
        value={notes}
        onChangeText={(text) => useLive.getState().setNote(undefined, text)}
      />
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { gap: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
});
