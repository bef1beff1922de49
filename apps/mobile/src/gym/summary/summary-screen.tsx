/*
 * Shows one saved workout, found in the gym store by the id in the route, and picks what stands on
 * the screen: a placeholder while the store is unread, a notice when the workout is missing, the
 * edit form, or the summary. Pressing Edit puts a draft in its own store, and that alone swaps the
 * summary for the form. Changes made to the stored workout come back through the same lookup, and
 * the records, heart rates and next targets are then worked out anew.
 */
import {
  detectPRs,
  type GymWorkout,
  isCardio,
  programDays,
  workoutName,
  workoutSets,
  workoutVolume,
} from '@brovik/shared';
import { router, useLocalSearchParams } from 'expo-router';
import { useEffect, useMemo } from 'react';
import { View } from 'react-native';

import { CardioDone } from '@/gym/cardio/cardio-done';
import { isPrivate, useGymData, useGymKnown, useGymRefresh, useLifts } from '@/gym/data';
import { useEditDraft } from '@/gym/exercises/edit-draft';
import { useLiftPhotoList } from '@/gym/photos';
import { LiftPhotoCard } from '@/gym/photos/lift-photo-card';
import { fmtDuration, fmtK, workoutMinutes } from '@/gym/session';
import { GymUnread, WorkoutMuscles } from '@/gym/widgets';
import { useKeptToMe } from '@/store/settings';
import { useMassUnit, useSuggest, useUnitFor } from '@/store/units';
import { Btn, DeleteRow, Empty, Group, haptic, Page, Row, Stats, T, useCloseTo } from '@/ui';

import { askToDelete } from './delete-workout';
import { EditWorkout } from './edit-workout';
import { HeroCard } from './hero-card';
import { HeartByLift, NextProgression } from './lift-rows';
import { NameField } from './name-field';
import { SharingGroup } from './sharing-group';
import { WhatYouDid } from './what-you-did';
import { workoutToDraft } from './workout-draft';
import { earlierLifts, heartByLift, nextLifts } from './workout-facts';

const RECORD_HAPTIC_MS = 250;

/** A saved workout: what was done, what comes next, and everything that can be changed about it. */
export function SummaryScreen() {
  const { id, fresh } = useLocalSearchParams<{ id: string; fresh?: string }>();
  useGymRefresh();
  const isKnown = useGymKnown();
  const workout = useGymData((gym) => gym.workouts.find((each) => each.id === id));
  const draft = useEditDraft((edit) => edit.draft);
  // The draft lives outside the screen, so it is dropped on unmount. Otherwise the form would open
  // again on the next visit.
  useEffect(() => () => useEditDraft.getState().setDraft(), []);

  // A workout that isn't found may just not have been read yet, so it is called missing once the
  // store is known.
  if (!workout)
    return (
      <Page title="Workout">
        {isKnown ? (
          <>
            <Empty icon="dumbbell" title="Workout not found" sub="It may have been deleted." />
            <PhotosLeft workoutId={id} />
          </>
        ) : (
          <GymUnread height={260} />
        )}
      </Page>
    );
  // The ids are compared because the draft's store is shared: a draft of another workout must not
  // open here.
  if (draft?.workoutId === id) return <EditWorkout workout={workout} draft={draft} />;
  // The key remounts the summary when the route moves to another workout, so that state such as a
  // half-typed name isn't carried over.
  return <Summary key={id} workout={workout} fresh={fresh === '1'} />;
}

/** Of a workout that was deleted on another device: there is no other place to remove them. */
function PhotosLeft({ workoutId }: { workoutId: string }) {
  // Photos are listed by workout id, apart from the workouts, so an entry can outlast its workout.
  // Without one nothing is drawn.
  const entry = useLiftPhotoList().photos[workoutId];
  return entry && <LiftPhotoCard workoutId={workoutId} date={entry.date} shared={false} gone />;
}

function Summary({ workout, fresh }: { workout: GymWorkout; fresh: boolean }) {
  const { id, date, notes, cardio } = workout;
  const lifts = useLifts();
  const { prefs, program, sex } = useGymData();
  const unitFor = useUnitFor();
  const suggests = useSuggest((state) => state.on);
  const close = useCloseTo('/gym');
  const keptToMe = useKeptToMe(isCardio(workout) ? 'cardio' : 'workouts');
  // Both have to allow it: the workout's own switch and the privacy settings for its kind.
  const shared = !isPrivate(workout) && !keptToMe;
  const { records, next, hearts } = useMemo(() => {
    // Records and heart rates are measured against what came before this workout, even when an old
    // one is opened. `nextLifts` gets the whole list instead, since it leaves out lifts that have
    // been done again since.
    const earlier = earlierLifts(lifts, workout);
    // No matching day gives undefined, and the targets then follow the workout's own lifts.
    const day = programDays(program).find((each) => each.id === workout.templateId);
    return {
      records: detectPRs(workout, earlier),
      next: suggests ? nextLifts(workout, lifts, prefs, day) : [],
      hearts: heartByLift(workout, earlier),
    };
  }, [workout, lifts, prefs, program, suggests]);
  const hasRecord = fresh && records.length > 0;
  // The effect depends on a boolean, so a recalculated list of records doesn't set off the haptic
  // again. Leaving within the 250 ms cancels it.
  useEffect(() => {
    if (!hasRecord) return;
    const timer = setTimeout(haptic.success, RECORD_HAPTIC_MS);
    return () => clearTimeout(timer);
  }, [hasRecord]);

  // Loads are written into the draft in each lift's own unit. The note's row opens the same form.
  const edit = () => useEditDraft.getState().setDraft(workoutToDraft(workout, unitFor));
  // A fresh workout gets the Done button and no delete row; one opened later has it the other way
  // round.
  return (
    <Page
      title={workoutName(workout)}
      right={{ label: 'Edit', onPress: edit }}
      footerBackdrop
      footer={fresh && <Btn label="Done" onPress={() => router.dismissTo('/gym')} />}
    >
      <HeroCard workout={workout} records={records} fresh={fresh} />
      <NameField workout={workout} />
      <LiftPhotoCard workoutId={id} date={date} shared={shared} fresh={fresh} />
      <Figures workout={workout} />
      {hearts.length > 0 && <HeartByLift workout={workout} hearts={hearts} />}
      <WorkoutMuscles w={workout} lifts={lifts} sex={sex} fresh={fresh} />
      <CardioDone cardio={cardio} />
      {notes?.trim() && (
        <Group>
          <Row
            icon="doc"
            label={
              <T v="cap" muted>
                Workout note
              </T>
            }
            sub={<T>{notes.trim()}</T>}
            trail={<T accent>Edit</T>}
            chevron={false}
            onPress={edit}
          />
        </Group>
      )}
      <SharingGroup workout={workout} keptToMe={keptToMe} />
      {next.length > 0 && <NextProgression workout={workout} next={next} />}
      <WhatYouDid workout={workout} />
      {!fresh && (
        <Group>
          <DeleteRow label="Delete workout" onPress={() => askToDelete(id, close)} />
        </Group>
      )}
    </Page>
  );
}

function Figures({ workout }: { workout: GymWorkout }) {
  const unit = useMassUnit();
  const minutes = workoutMinutes(workout);
  const sets = workoutSets(workout);
  // A watch records neither.
  const hasLifts = workout.exercises.length > 0;
  // Time shows a dash when there are no minutes, and "45 min" is shortened to "45m". The third
  // figure is the heart rate if there is one, so 129.6 reads 130, and otherwise the number of
  // sets, or a dash without lifts.
  return (
    <View>
      <Stats
        items={[
          { value: minutes ? fmtDuration(minutes).replace(' min', 'm') : '—', label: 'time' },
          { value: hasLifts ? fmtK(workoutVolume(workout), unit) : '—', label: `${unit} volume` },
          workout.avgHr
            ? { value: Math.round(workout.avgHr), label: 'avg bpm' }
            : { value: hasLifts ? sets : '—', label: sets === 1 ? 'set' : 'sets' },
        ]}
      />
    </View>
  );
}
