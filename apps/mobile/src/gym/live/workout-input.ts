/*
 * Turns the live session into the input for a saved workout. `liveWorkoutInput` settles the end
 * first, limits the heart rate samples to it, and picks the lifts worth keeping; `exerciseLog`
 * then writes each of them with its weights in pounds. Averages and times belong to a lift's place
 * in the live session, which is why the places are carried along after the others are dropped.
 * `fitWorkout` comes last, over the whole result.
 */
import { fitWorkout, type GymExerciseLog, type GymSet, type GymWorkoutInput } from '@brovik/shared';

import { liftAverages, sessionHeartRate } from '@/gym/heart/averages';
import { useHeartRate } from '@/gym/heart/heart-rate';
import {
  type LiveCardio,
  type LiveExercise,
  type LiveSession,
  letterSupersets,
  typedNumber,
} from '@/gym/session';

import { endOf, exerciseTimes, goalLb, loadLb, typedIn } from './session-reading';

/** The lift as a saved workout has it: with the sets that were checked off. */
export function exerciseLog(exercise: LiveExercise, session: Pick<LiveSession, 'unit'>): GymExerciseLog {
  const { name, exerciseId, notes, superset, swappedFrom, machine, restSec, sets } = exercise;
  // One unit is settled for the lift, and both the loads and the goals of its sets are converted
  // from it.
  const unit = typedIn(exercise, session);
  const replaced = swappedFrom?.exerciseId;
  const note = notes?.trim();
  return {
    name: name.trim() || 'Exercise',
    ...(exerciseId && { exerciseId }),
    ...(note && { notes: note }),
    ...(superset && { superset }),
    ...(replaced && { swappedFrom: replaced }),
    ...(machine && { machine }),
    sets: sets
      .filter((set) => set.done)
      .map((set): GymSet => {
        // Compared with undefined below, so a goal of 0 is kept, whereas target reps of 0 are left
        // out.
        const targetLb = goalLb(set, unit);
        return {
          weightLb: loadLb(set, unit),
          reps: Math.round(typedNumber(set.reps)),
          done: true,
          kind: set.kind ?? 'working',
          restSec,
          ...(set.targetReps && { targetReps: set.targetReps }),
          ...(targetLb !== undefined && { targetLb }),
          ...(set.amrap && { amrap: true }),
        };
      }),
  };
}

/**
 * A count of 0 rounds is kept, but a distance or pulse of 0 is left out.
 */
const cardioLog = ({ plan, placement, minutes = 0, distanceMi, avgHr, rounds }: LiveCardio) => ({
  planId: plan.id,
  name: plan.name,
  type: plan.type,
  placement,
  minutes,
  ...(distanceMi && { distanceMi }),
  ...(avgHr && { avgHr }),
  ...(rounds !== undefined && { rounds }),
});

/** What is saved of a workout that is finished now. */
export function liveWorkoutInput(session: LiveSession): GymWorkoutInput {
  const { date, title, startedAt, templateId, notes, cardio = [] } = session;
  const end = endOf(session);
  // Samples from after the end would distort the averages when a workout is saved late.
  const samples = useHeartRate.getState().samples.filter(([at]) => at <= end);
  const averages = liftAverages(session, samples);
  const times = exerciseTimes(session);
  // Collects places, not lifts. A lift with only a note stays, with an empty list of sets.
  const kept = session.exercises.flatMap((exercise, place) =>
    exercise.sets.some((set) => set.done) || exercise.notes?.trim() ? [place] : [],
  );
  // Supersets are lettered after the selection, so a lift whose partner was dropped isn't saved as
  // half of a pair.
  const lettered = letterSupersets(session.exercises.filter((_, place) => kept.includes(place)));
  const doneCardio = cardio.filter((block) => block.done);
  const note = notes?.trim();

  // The backend refuses a workout whole for one number out of bounds.
  return fitWorkout({
    date,
    title,
    startedAt: new Date(startedAt).toISOString(),
    endedAt: new Date(end).toISOString(),
    durationMin: Math.max(1, Math.round((end - startedAt) / 60_000)),
    ...(templateId && { templateId }),
    ...(note && { notes: note }),
    ...sessionHeartRate(samples),
    exercises: lettered.map((exercise, at) => {
      // `at` counts the kept lifts, but times and averages go by the old place: with `kept` as [0,
      // 2], the second lift looks up 2.
      const place = kept[at] as number;
      const durationSec = Math.round(times.get(place) ?? 0);
      const avgHr = averages.get(place);
      return {
        ...exerciseLog(exercise, session),
        ...(durationSec > 0 && { durationSec }),
        ...(avgHr && { avgHr }),
      };
    }),
    ...(doneCardio.length > 0 && { cardio: doneCardio.map(cardioLog) }),
  });
}
