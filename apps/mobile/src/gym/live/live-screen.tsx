/*
 * Draws the workout in progress and saves it when it is finished. The session in the live store is
 * the one source: the screen waits until it has been looked for, then passes it down to the cards,
 * strips and sheets, which get at a lift by its place in `exercises`. Finishing reads the store
 * anew, refuses a workout with nothing done, saves it and replaces this screen with the summary. A
 * save that fails leaves the screen and its session as they are, so Finish can be pressed again.
 */
import { router } from 'expo-router';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';

import { apiErrorMessage } from '@/api/req';
import { useCardioRun } from '@/gym/cardio/run-store';
import { askToLose } from '@/gym/cardio/start-run';
import { useGymData } from '@/gym/data';
import { gymHref } from '@/gym/gym-href';
import { startLive } from '@/gym/heart/live-workout';
import type { LiveSession } from '@/gym/session';
import { GymUnread } from '@/gym/widgets';
import { THIS_DEVICE } from '@/native/this-device';
import { Empty, haptic, LinkBtn, Page, Said, Skeleton, showAlert, showConfirm } from '@/ui';

import { CardioBlocks } from './cardio-blocks';
import { askToDiscard, discardWorkout, toGymHome } from './discard-workout';
import { ExerciseCard } from './exercise-card';
import { ExerciseStrip } from './exercise-strip';
import { saveWorkout } from './finish-workout';
import { HeaderClock } from './header-clock';
import { LiveRestBar, LiveRestSheet, RestHeard } from './live-rest';
import { useLive } from './live-store';
import { LockWhileLifting } from './lock-while-lifting';
import { useOpenWorkout } from './open-workout';
import { ReorderSheet } from './reorder-sheet';
import { SavingVeil } from './saving-veil';
import { afterCurrent, blockKeys, doneCardio, doneSets, nextOpen, typedIn } from './session-reading';
import { WhatElse } from './what-else';
import { WorkoutNote } from './workout-note';

/** The workout in progress. */
export function LiveScreen() {
  // The order of the checks below matters: until `hydrated`, a null session does not yet mean that
  // there is no workout, and `isMissing` has to be told apart from a plain absence before the
  // empty page is shown.
  const { hydrated, isMissing } = useOpenWorkout();
  const session = useLive((live) => live.session);
  if (!hydrated)
    return (
      <Page title="Workout">
        <Skeleton height={44} />
        <Skeleton height={420} />
      </Page>
    );
  if (!session && isMissing)
    return (
      <Page title="Workout">
        <GymUnread height={420} />
      </Page>
    );
  if (!session)
    return (
      <Page title="Workout">
        <Empty icon="dumbbell" title="No workout in progress" sub="Start one from the Gym tab." />
        <LinkBtn label="Back to Gym" onPress={toGymHome} />
      </Page>
    );
  return <LiveWorkout session={session} />;
}

function LiveWorkout({ session }: { session: LiveSession }) {
  const { exercises, current, title, startedAt, restEndsAt, cardio, templateId, notes } = session;
  const { saving, finish } = useFinish();
  const [reordering, setReordering] = useState(false);
  const openReorder = useCallback(() => setReordering(true), []);
  const locks = useGymData((gym) => gym.prefs.lockWhileLifting);
  // `startedAt` can move while the screen is up, as when a workout opened hours ago gets its first
  // checked set; `startLive` is then called again with the new time.
  useEffect(() => {
    void startLive({ startedAt });
  }, [startedAt]);
  const exercise = exercises[current];
  // The key of a block made of the current lift alone. It remounts the card when the focus goes to
  // another lift, so no state is carried over. In the page's `subject` a superset's tag comes
  // before it, so going from one lift of a superset to its partner keeps the same subject.
  const key = exercise && blockKeys(exercises, [[current]])[0];
  const warmups = cardio?.filter(({ placement }) => placement === 'warmup').length ?? 0;
  // Undefined when no lift is open; the -1 below then finds no exercise, and `WhatElse` gets no
  // `next`.
  const place = nextOpen(session, current);
  const next = exercises[place ?? -1];

  // The header is drawn again only for another title or action.
  const clock = useMemo(() => <HeaderClock title={title} startedAt={startedAt} />, [title, startedAt]);
  // `finish` keeps its identity between renders, so in practice this changes when saving starts or
  // ends.
  const action = useMemo(
    () => ({ label: saving ? 'Saving…' : 'Finish', bold: true, onPress: finish }),
    [saving, finish],
  );
  return (
    <Page
      title={clock}
      name={title || 'Workout'}
      right={action}
      // A warm-up comes in at the top, too.
      subject={`${exercise?.superset ?? key} ${warmups}`}
      footer={restEndsAt !== undefined && <LiveRestBar session={session} />}
    >
      <RestHeard session={session} />
      <Said text={exercise?.name} />
      {locks && <LockWhileLifting startedAt={startedAt} />}
      <CardioBlocks cardio={cardio} placement="warmup" />
      {exercises.length > 0 && (
        <ExerciseStrip exercises={exercises} current={current} onAdd={addAfterCurrent} />
      )}
      {exercise ? (
        <ExerciseCard key={key} ei={current} exercise={exercise} session={session} onReorder={openReorder} />
      ) : (
        <Empty icon="dumbbell" title="Add your first exercise" sub="Search the library or make your own." />
      )}
      <WhatElse next={next} place={place} unit={next ? typedIn(next, session) : 'lb'} />
      <CardioBlocks cardio={cardio} placement="finisher" />
      <WorkoutNote title={title} templateId={templateId} notes={notes} />
      <View>
        <LinkBtn label="Discard workout" onPress={askToDiscard} />
      </View>
      <LiveRestSheet session={session} />
      {reordering && <ReorderSheet session={session} onClose={() => setReordering(false)} />}
      {saving && <SavingVeil />}
    </Page>
  );
}

function addAfterCurrent() {
  // Read at the press, so the function needs no props and stays the same for `ExerciseStrip` on
  // each render.
  const { session } = useLive.getState();
  if (session) router.push(gymHref('/gym/add-exercise', { at: String(afterCurrent(session)) }));
}

/** Saves the workout as it is when Finish is pressed, and goes on to its summary. */
function useFinish() {
  const [saving, setSaving] = useState(false);
  // A ref, because `saving` reaches the callback only with a new render: a second press before
  // that would save the workout twice.
  const busy = useRef(false);
  const save = useCallback(async () => {
    const { session } = useLive.getState();
    if (!session || busy.current) return;
    // Sets and cardio count together, so a workout of one finished run and no checked set can be
    // saved.
    if (doneSets(session) + doneCardio(session) === 0) return nothingToSave();
    busy.current = true;
    setSaving(true);
    haptic.success();
    try {
      const saved = await saveWorkout(session);
      // Replacing instead of pushing keeps the finished workout out of the way back from the
      // summary. Without a saved workout the screen stays.
      if (saved) router.replace(gymHref('/gym/summary', { id: saved.id, fresh: '1' }));
    } catch (error) {
      haptic.warning();
      showAlert("Couldn't save yet", `Your sets are safe on ${THIS_DEVICE}. ${apiErrorMessage(error)}`);
    } finally {
      // Runs after a failure as well; otherwise Finish would stay blocked.
      busy.current = false;
      setSaving(false);
    }
  }, []);
  const finish = useCallback(() => {
    // A run that belongs to a block of the workout and has started, but is still in the run store,
    // would be missing from what is saved. The user is asked first, and saving goes on from that
    // answer.
    const { run } = useCardioRun.getState();
    const isUnlogged = run?.block !== undefined && run.startedAt !== undefined;
    if (isUnlogged) askToLose(run, 'finish', 'Finish without it', () => void save());
    else void save();
  }, [save]);
  return { saving, finish };
}

/**
 * This dialog is already the question, so its button calls `discardWorkout` and not
 * `askToDiscard`, which would ask a second time.
 */
const nothingToSave = () =>
  showConfirm(
    'Nothing checked off yet',
    'Only sets you check off and cardio you finish are saved.',
    { text: 'Discard workout', style: 'destructive', onPress: discardWorkout },
    'Keep going',
  );
