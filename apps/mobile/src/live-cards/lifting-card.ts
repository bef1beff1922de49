/*
 * Turns the running lifting session into a live card and keeps that card current. liftingCard
 * works from its arguments alone and picks one of three faces: a rest, "All done" or the next open
 * set. refresh reads the stores and either shows that card or ends it. useLiftingCard calls
 * refresh when the session changes, when the heart rate changes, on a clock and once after the
 * store has hydrated. Presses go to runWorkoutCommand and show on the card once they have changed
 * the session.
 */
import { counted, dotted, type LastDone, matchExercise, nounFor } from '@brovik/shared';
import { useEffect } from 'react';

import { gymRecords } from '@/gym/data';
import { liveBpm, useHeartRate } from '@/gym/heart/heart-rate';
import { FALLBACK_REST_SEC, setLabel } from '@/gym/heart/watch-state';
import { missing } from '@/gym/live/check-set';
import { useLive } from '@/gym/live/live-store';
import { endOf, hasOpenSet, keyOf, restLabel, typedIn } from '@/gym/live/session-reading';
import { runWorkoutCommand } from '@/gym/live/workout-command';
import { isWorkingSet, type LiveExercise, type LiveSession, typedNumber } from '@/gym/session';
import { endCard, LiveActivity, type LiveCard, showCard } from '@/native/live-cards';
import { fmtMass } from '@/store/mass';

import { atMostEvery, HEART_RATE_MS } from './at-most-every';

/**
 * Passing time changes the minutes and ends a rest without any store update, so the card also
 * needs this clock.
 */
const REFRESH_MS = 15_000;

/**
 * ei is the exercise's place in the session and si the set's place among all its sets, warm-ups
 * included.
 */
type NextSet = { ei: number; si: number; exercise: LiveExercise };

/** The first open set: of the exercise in focus, else of the others. */
function nextSet({ exercises, current }: LiveSession): NextSet | undefined {
  // With nothing open findIndex gives -1, exercises[-1] is undefined, and so is the result.
  const ei = hasOpenSet(exercises[current]) ? current : exercises.findIndex(hasOpenSet);
  const exercise = exercises[ei];
  return exercise && { ei, si: exercise.sets.findIndex((set) => !set.done), exercise };
}

/** "60 lb × 8"; nothing while the set can't be checked off. */
function targetText({ exercise, si }: NextSet, session: LiveSession): string | undefined {
  const set = exercise.sets[si];
  if (!set || missing(set, matchExercise(exercise.name, exercise.exerciseId))) return undefined;
  // A blank weight leaves an empty string here, so the text falls back to the reps alone, such as
  // "8 reps".
  const weight = set.weight.trim() && `${typedNumber(set.weight)} ${typedIn(exercise, session)} × `;
  return weight ? `${weight}${set.reps}` : `${set.reps} ${nounFor(Number(set.reps), 'rep')}`;
}

/** What was lifted last time at the set's place. */
function lastText(
  { exercise, si }: NextSet,
  session: LiveSession,
  last: ReadonlyMap<string, LastDone>,
): string | undefined {
  // Warm-ups are left out on both sides, so the second working set is compared with last time's
  // second working set.
  const before = last.get(keyOf(exercise))?.sets.filter((set) => set.kind !== 'warmup') ?? [];
  // indexOf compares by identity. A set that is not a working set gives -1, finds nothing at that
  // place and falls through to last time's final set.
  const place = exercise.sets.filter(isWorkingSet).indexOf(exercise.sets[si] as LiveExercise['sets'][number]);
  // A fourth set after a last time of three also shows the final one; with no record at all the
  // result is undefined.
  const set = before[place] ?? before.at(-1);
  return set && `${fmtMass(set.weightLb, typedIn(exercise, session))} × ${set.reps}`;
}

/** The lifting workout: its rest, else its next set. */
export function liftingCard(
  session: LiveSession,
  last: ReadonlyMap<string, LastDone>,
  now: number,
  heartRate?: number,
): LiveCard {
  // The 0 makes a session without a rest fail the restEndsAt > now test below.
  const { title, startedAt, exercises, restEndsAt = 0, restTotal = FALLBACK_REST_SEC } = session;
  const minutes = Math.max(1, Math.round((now - startedAt) / 60_000));
  const common = { title: `${title} · ${minutes} min`, heartRate, url: '/gym/live' };
  const next = nextSet(session);
  const label = next && setLabel(next.exercise, next.si);
  const target = next && targetText(next, session);
  const lastTime = next && lastText(next, session, last);

  // Comes before the check for a next set, so the rest after the very last set still counts down.
  // With 60 s left of 90, progressFrom lies 30 s in the past.
  if (restEndsAt > now)
    return {
      ...common,
      kind: 'rest',
      endsAt: restEndsAt,
      progressFrom: restEndsAt - 1000 * restTotal,
      bigUnit: 'rest',
      sideTop: label,
      sideStrong: target,
      ...(next
        ? {
            linePrefix: 'Next: ',
            lineStrong: next.exercise.name,
            lineMuted: lastTime && `last time ${lastTime}`,
          }
        : { lineMuted: restLabel(session) }),
      compactLabel: 'Rest',
      expandedKey: 'Rest',
      buttons: ['addRest', 'skipRest'],
    };
  if (!next)
    return {
      ...common,
      kind: 'set',
      big: 'All done',
      lineMuted: "Finish when you're ready",
      compactLabel: 'Done',
      buttons: ['change'],
    };

  const { ei, si, exercise } = next;
  // Counts the other exercises with open sets, including those placed before this one.
  const later = exercises.filter((each, place) => place !== ei && hasOpenSet(each)).length;
  const line = dotted(
    lastTime && `Last time ${lastTime}`,
    later > 0 && `${counted(later, 'lift')} after this`,
  );
  // Without a target the name takes the big place and "done" is not offered, because the set can't
  // be checked off yet.
  return {
    ...common,
    kind: 'set',
    big: target ?? exercise.name,
    sideTop: exercise.name,
    sideStrong: label,
    lineMuted: line || undefined,
    compactLabel: exercise.name.split(' ')[0],
    expandedKey: `${exercise.name} · ${label}`,
    buttons: target ? ['done', 'change'] : ['change'],
    ei,
    si,
  };
}

function refresh() {
  const { session } = useLive.getState();
  // Read once, so the end check, the rest and the heart rate all use the same moment.
  const now = Date.now();
  // One that nobody finished waits in the Gym tab.
  if (!session || endOf(session, now) < now) return void endCard('lifting');
  showCard('lifting', liftingCard(session, gymRecords().last, now, liveBpm(now)));
}

/** Keeps the workout's card true, and does what is pressed on it. */
export function useLiftingCard() {
  useEffect(() => {
    // Made once per mount and shared by all heart rate updates, since its limit spans calls.
    // Session changes go straight to refresh.
    const refreshHeartRate = atMostEvery(HEART_RATE_MS, refresh);
    const stops = [
      useLive.subscribe(({ session }, before) => session !== before.session && refresh()),
      useHeartRate.subscribe(
        ({ latest }, before) => latest?.bpm !== before.latest?.bpm && refreshHeartRate(),
      ),
    ];
    const clock = setInterval(() => useLive.getState().session && refresh(), REFRESH_MS);
    const commands = LiveActivity.onCommand(runWorkoutCommand);
    // Runs even when no session was stored, and then ends the card.
    void useLive.getState().hydrate().then(refresh);
    return () => {
      clearInterval(clock);
      commands.remove();
      for (const stop of stops) stop();
    };
  }, []);
}
