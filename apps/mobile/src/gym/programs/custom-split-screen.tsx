/*
 * Edits the user's own split in a draft store, and makes it the program only when the user says
 * so. On opening, the draft is filled once from the program; after that each change goes to the
 * draft, and the screen compares the two to know whether closing needs a question. Days and
 * exercises are addressed by their position, not by an id.
 */
import { EXERCISE_BY_ID, localDay, type WorkoutTemplate } from '@brovik/shared';
import { useEffect, useRef } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { sameRecord } from '@/api/same-record';
import {
  BrovikIcon,
  Btn,
  Group,
  haptic,
  LinkBtn,
  LoadError,
  light,
  Page,
  Row,
  Skeleton,
  showActionSheet,
  showConfirm,
  T,
  useCloseOnly,
  useCloseTo,
} from '@/ui';

import { useGymData, useGymLoad } from '../data';
import { liftIcon } from '../exercises/lift-icon';
import { openGym } from '../gym-href';
import { useCustomSplit } from './custom-split';
import { filledDays, liftName, ownSplit } from './program-changes';

/** The split is opened as the program has it, once the program is known. One that was never used is as it was left. */
function useOpenedSplit(): boolean {
  useGymLoad();
  const { summary, program } = useGymData();
  // The summary tells whether the data has come; a missing program alone could also mean that the
  // user has none.
  const isKnown = summary !== undefined;
  // Lasts as long as the screen is mounted. Without it, a program that changes during a refresh
  // would load again and wipe out what the user is typing.
  const opened = useRef(false);
  useEffect(() => {
    if (!isKnown || opened.current) return;
    opened.current = true;
    // Read at this moment rather than subscribed to, so that edits don't run the effect. An empty
    // draft becomes one blank day in `load`.
    const { days, load } = useCustomSplit.getState();
    load(program?.customDays ?? days);
  }, [isKnown, program]);
  return isKnown;
}

/** A program of the user's own, day by day. */
export function CustomSplitScreen() {
  const isOpen = useOpenedSplit();
  const { loaded, refresh, program } = useGymData();
  const { days, addDay } = useCustomSplit();
  const close = useCloseTo('/gym/programs');
  const save = () => {
    haptic.success();
    // Takes the program as it is when the button is pressed, not as it was at the last render. The
    // screen closes without waiting for `setProgram`.
    const { program, setProgram } = useGymData.getState();
    void setProgram(ownSplit(days, localDay(), program));
    close();
  };
  // One day with an exercise is enough; a split of empty days can't be used.
  const canSave = isOpen && filledDays(days).length > 0;
  // A split that was never used waits here as it is left.
  const isChanged = isOpen && !!program?.customDays && !sameRecord(days, program.customDays);
  // With no split in the program, nothing counts as changed and the draft simply stays. Otherwise
  // "Don't save" leaves the draft too, but the next opening loads the program's days over it. If
  // no day has an exercise, using the split isn't offered.
  const askToClose = () => {
    if (!isChanged) return close();
    showActionSheet({
      title: 'Use your changes?',
      options: [
        ...(canSave ? [{ label: 'Use this split', onPress: save }] : []),
        { label: "Don't save", destructive: true, onPress: close },
      ],
      cancelLabel: 'Keep editing',
    });
  };
  useCloseOnly(isChanged, askToClose);
  // Data that has loaded without a summary shows the error with a retry; the skeleton is for the
  // time before that.
  return (
    <Page
      title="Custom split"
      left={{ icon: 'back', label: 'Back', onPress: askToClose }}
      gap={20}
      rideKeyboard
      footerBackdrop
      footer={<Btn label="Use this split" disabled={!canSave} onPress={save} />}
    >
      <T v="sub" muted>
        Each day is a workout. Brovik rotates through them in order and moves the numbers up as you hit them.
      </T>
      {isOpen ? (
        <>
          {days.map((day, place) => (
            <SplitDay key={day.id} day={day} place={place} isOnly={days.length === 1} />
          ))}
          <LinkBtn icon="plus" label="Add a day" onPress={addDay} />
        </>
      ) : loaded ? (
        <LoadError what="your split" onRetry={refresh} />
      ) : (
        <Skeleton height={150} />
      )}
    </Page>
  );
}

/**
 * `place` goes into each change and, as text, to the screen that adds exercises. `isOnly` hides
 * the day's Remove button, which keeps at least one day; the store's `removeDay` has no such
 * check.
 */
function SplitDay({ day, place, isOnly }: { day: WorkoutTemplate; place: number; isOnly: boolean }) {
  const { rename, removeDay, removeExercise } = useCustomSplit();
  // An exercise that the library doesn't know can still be removed; the question then says "this
  // exercise".
  const askToRemove = (lift: number, exerciseId: string) =>
    showConfirm(`Remove ${EXERCISE_BY_ID.get(exerciseId)?.name ?? 'this exercise'}?`, undefined, {
      text: 'Remove',
      style: 'destructive',
      onPress: () => {
        haptic.warning();
        removeExercise(place, lift);
      },
    });
  return (
    <View role="group" aria-label={day.name || 'Day'} style={styles.day}>
      <View style={styles.head}>
        <TextInput
          aria-label="Day name"
          placeholder="Day name"
          placeholderTextColor={light.text3}
          keyboardAppearance="light"
          returnKeyType="done"
          value={day.name}
          onChangeText={(name) => rename(place, name)}
          style={styles.name}
        />
        {!isOnly && (
          <LinkBtn
            quiet
            label="Remove"
            aria-label={`Remove ${day.name || 'this day'}`}
            onPress={() => {
              // A day goes at once, with its exercises, while a single exercise is asked about
              // first.
              haptic.warning();
              removeDay(place);
            }}
          />
        )}
      </View>
      <Group>
        {day.exercises.map(({ exerciseId, sets, reps }, lift) => (
          <Row
            key={`${exerciseId} ${lift}`}
            icon={liftIcon(EXERCISE_BY_ID.get(exerciseId))}
            label={liftName(exerciseId)}
            sub={`${sets} × ${reps}`}
            chevron={false}
            trail={<BrovikIcon name="x" size={16} color={light.text3} />}
            onPress={() => askToRemove(lift, exerciseId)}
          />
        ))}
        <Row
          icon="plus"
          label="Add exercise"
          chevron={false}
          onPress={openGym('/gym/add-exercise', { target: 'custom', day: String(place) })}
        />
      </Group>
    </View>
  );
}

/**
 * The name's left margin of -4 cancels its padding of 4, so its text lines up with the rows' edge.
 */
const styles = StyleSheet.create({
  day: { gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: {
    flex: 1,
    minWidth: 0,
    height: 36,
    paddingHorizontal: 4,
    marginLeft: -4,
    borderRadius: 8,
    fontSize: 22,
    fontWeight: '600',
    color: light.text,
  },
});
