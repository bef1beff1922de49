/*
 * Shows a saved workout as a form and sends the changed version to the backend. The form holds no
 * text itself: each change builds a new draft in the `useEditDraft` store, which comes back down
 * as the `draft` prop. Sets report to their exercise, exercises report to the page by position,
 * and the page writes the whole draft. Saving turns the draft into exercises, puts the backend's
 * answer into the local history and then clears the draft; cancelling just clears it.
 */
import { type GymWorkout, isWarmup } from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GymEditUnavailable, gymApi, useGymData } from '@/gym/data';
import { type DraftExercise, type EditDraft, useEditDraft } from '@/gym/exercises/edit-draft';
import { openGym } from '@/gym/gym-href';
import { NoteInput } from '@/gym/widgets';
import { sameSession } from '@/store';
import {
  BrovikIcon,
  Btn,
  Field,
  Group,
  haptic,
  LinkBtn,
  light,
  NumberInput,
  Page,
  Pill,
  Press,
  Row,
  showAlert,
  showFailure,
  T,
} from '@/ui';

import { draftToExercises, nextEditSet } from './workout-draft';

/**
 * Weight and reps are held as the typed text, `w` and `r`, and are turned into a workout's sets on
 * saving.
 */
type DraftSet = DraftExercise['sets'][number];

/** A saved workout with everything in it open to change. */
export function EditWorkout({ workout, draft }: { workout: GymWorkout; draft: EditDraft }) {
  // Read once without subscribing: the setter is needed here, while the draft itself comes in as a
  // prop.
  const { setDraft } = useEditDraft.getState();
  const { busy, save } = useSave(workout, draft);
  // Exercises are told apart by position, since the same lift may occur twice. The others keep
  // their object, and the one changed gets a merged copy.
  const change = (place: number, changes: Partial<DraftExercise>) =>
    setDraft({
      ...draft,
      exercises: draft.exercises.map((each, at) => (at === place ? { ...each, ...changes } : each)),
    });
  // Save is blocked when the draft has exercises but none would survive the conversion, as when
  // all their sets are removed and they have no note. A draft that has no exercises at all can be
  // saved.
  return (
    <Page
      title="Edit workout"
      rideKeyboard
      footerBackdrop
      footer={
        <>
          <Btn
            label="Save"
            loading={busy}
            disabled={draft.exercises.length > 0 && draftToExercises(draft).length === 0}
            onPress={save}
          />
          <LinkBtn label="Cancel" onPress={() => setDraft()} />
        </>
      }
    >
      <Field
        label="Name"
        value={draft.title}
        placeholder={workout.title}
        onChangeText={(title) => setDraft({ ...draft, title })}
      />
      <View style={styles.note}>
        <T v="cap" muted>
          Workout note
        </T>
        <NoteInput
          variant="field"
          icon={false}
          label="Workout note"
          placeholder="How did it go?"
          value={draft.notes}
          onChangeText={(notes) => setDraft({ ...draft, notes })}
        />
      </View>
      {draft.exercises.map((exercise, place) => (
        <View key={place} role="group" aria-label={exercise.name}>
          <EditExercise exercise={exercise} onChange={(changes) => change(place, changes)} />
        </View>
      ))}
      <Group>
        <Row icon="plus" label="Add exercise" onPress={openGym('/gym/add-exercise', { target: 'edit' })} />
      </Group>
    </Page>
  );
}

/**
 * Saves the draft and tells whether a save is running, which the button shows as loading.
 */
function useSave(workout: GymWorkout, draft: EditDraft) {
  const [busy, setBusy] = useState(false);
  const save = async () => {
    setBusy(true);
    // Taken before the request, so that a failure can be matched to the session that started it.
    const still = sameSession();
    try {
      // A name of nothing but spaces falls back to the saved title. An emptied note is sent as an
      // empty text, which is how a note gets removed.
      const answer = await gymApi.update(workout.id, {
        title: draft.title.trim() || workout.title,
        notes: draft.notes.trim(),
        exercises: draftToExercises(draft),
      });
      // The backend's answer goes into the history, not the draft, so the list shows what was
      // really stored.
      useGymData.getState().upsertLocal(answer);
      haptic.success();
      // Cleared after success alone: when saving fails, the typed changes stay for another try.
      useEditDraft.getState().setDraft();
    } catch (error) {
      // The user has signed out or changed since, so the message would reach the wrong session.
      // The `finally` below still runs.
      if (!still()) return;
      haptic.warning();
      // Editing that isn't offered yet is no failed request, so it gets its own explanation
      // instead of the general failure message.
      if (error instanceof GymEditUnavailable)
        showAlert(
          "Editing isn't available yet",
          'Your workout is unchanged. Try again after the next update.',
        );
      else showFailure("Couldn't save", error);
    } finally {
      // Runs on success, on failure and after the early return, so the button can't stay loading.
      setBusy(false);
    }
  };
  return { busy, save };
}

/**
 * `changes` holds just the fields that differ; the page merges them into the exercise.
 */
interface EditExerciseProps {
  exercise: DraftExercise;
  onChange: (changes: Partial<DraftExercise>) => void;
}

/**
 * One exercise with its sets and note. It keeps no state and reports each edit as a change to the
 * exercise.
 */
function EditExercise({ exercise, onChange }: EditExerciseProps) {
  const { name, sets, notes = '', unit, added } = exercise;
  // A set has no id either, so its position picks it, and the whole list of sets is handed up
  // anew.
  const changeSet = (place: number, changes: Partial<DraftSet>) =>
    onChange({ sets: sets.map((set, at) => (at === place ? { ...set, ...changes } : set)) });
  // Shown when no set is left. A note of more than spaces keeps the exercise in the workout as
  // skipped; without one it is dropped on saving.
  const nothing = notes.trim()
    ? { label: 'Skipped', sub: 'Kept for its note. Clear the note to drop it.' }
    : { label: 'No sets', sub: 'Saved without this exercise' };
  // Warm-ups are labelled W and don't use up a number: a warm-up and two work sets read W, 1, 2.
  // Each number counts the work sets up to and including its own row, so removing a set renumbers
  // those after it.
  return (
    <Group header={name} badge={added && <Pill label="Added" />}>
      {sets.length > 0
        ? sets.map((set, place) => (
            <EditSet
              key={place}
              set={set}
              label={
                isWarmup(set) ? 'W' : String(sets.slice(0, place + 1).filter((s) => !isWarmup(s)).length)
              }
              unit={unit}
              onChange={(changes) => changeSet(place, changes)}
              onRemove={() => onChange({ sets: sets.toSpliced(place, 1) })}
            />
          ))
        : [<Row key="none" {...nothing} />]}
      <Row
        lead={<BrovikIcon name="plus" size={24} color={light.accent} />}
        label={<T accent>Add set</T>}
        chevron={false}
        onPress={() => onChange({ sets: [...sets, nextEditSet(sets)] })}
      />
      <NoteInput
        variant="row"
        label={`Note for ${name}`}
        placeholder="Add a note"
        value={notes}
        onChangeText={(text) => onChange({ notes: text })}
      />
    </Group>
  );
}

/**
 * `label` is the set's number or W, and is also what tells the inputs of different sets apart for
 * a screen reader.
 */
interface EditSetProps {
  set: DraftSet;
  label: string;
  unit: DraftExercise['unit'];
  onChange: (changes: Partial<DraftSet>) => void;
  onRemove: () => void;
}

/**
 * Passes the text on as typed, so a half-finished number such as "52." isn't rewritten under the
 * cursor.
 */
const EditSet = ({ set, label, unit, onChange, onRemove }: EditSetProps) => (
  <View style={styles.set}>
    <T v="sub" muted num style={styles.number}>
      {label}
    </T>
    <NumberInput
      {...field}
      inputMode="decimal"
      value={set.w}
      placeholder={unit}
      aria-label={`${unit === 'kg' ? 'Weight in kilograms' : 'Weight in pounds'}, set ${label}`}
      onChangeText={(w) => onChange({ w })}
    />
    <T muted>×</T>
    <NumberInput
      {...field}
      inputMode="numeric"
      value={set.r}
      placeholder="reps"
      aria-label={`Reps, set ${label}`}
      onChangeText={(r) => onChange({ r })}
    />
    <Press
      aria-label={`Remove set ${label}`}
      onPress={onRemove}
      style={styles.remove}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.pressed}
    >
      <BrovikIcon name="x" size={16} color={light.text2} />
    </Press>
  </View>
);

/**
 * The components above read these when they render, by which time the whole module has run.
 */
const styles = StyleSheet.create({
  note: { gap: 4 },
  set: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 56,
    paddingLeft: 16,
    paddingRight: 6,
  },
  number: { width: 28, fontWeight: '600' },
  field: {
    flex: 1,
    minWidth: 0,
    height: 42,
    borderRadius: 11,
    borderCurve: 'continuous',
    backgroundColor: light.fill,
    fontSize: 17,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    textAlign: 'center',
    color: light.text,
  },
  remove: { width: 44, height: 44, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  hovered: { backgroundColor: light.hover },
  pressed: { opacity: 0.5 },
});

/**
 * Shared by the weight and reps inputs. It reads `styles.field` while the module loads, so it has
 * to stay below `styles`. `as const` keeps values such as 'off' and 'light' as the literal types
 * that the input's props ask for.
 */
const field = {
  selectTextOnFocus: true,
  maxLength: 7,
  autoComplete: 'off',
  keyboardAppearance: 'light',
  placeholderTextColor: light.text3,
  style: styles.field,
} as const;
