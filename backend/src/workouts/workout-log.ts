import { type GymWorkout, type GymWorkoutInput, type GymWorkoutPatch, isCardio } from '@brovik/shared';
import type { Context } from '../context';
import { Refusal } from '../http/refusal';
import { POST, withoutGaps } from '../squad/stored-posts';
import { takeDown, withdrawPost } from '../squad/take-down';
import { newId } from '../store/ids';
import { iso } from '../time';
import { PRIVACY, sharesWithFriends } from '../you/settings';
import { noteLiftedWith } from './lifted-with';
import { PROGRAM } from './program';
import { workoutPost } from './workout-post';
import { gymWorkoutsOf, WORKOUTS } from './workouts';

/** A cleared text is none. */
const withoutBlanks = <Texts extends Pick<GymWorkout, 'notes' | 'caption'>>(workout: Texts): Texts => ({
  ...workout,
  notes: workout.notes || undefined,
  caption: workout.caption || undefined,
});

/** An account's workouts, and the post that each of them is to friends unless it is private. */
export function workoutLog(context: Context) {
  const { records, friends, posts, now } = context;
  const postOf = (userId: string, id: string) => records.of(userId).get(POST, id);

  /** The post of a workout has the workout's id. */
  function share(userId: string, workout: GymWorkout, all: GymWorkout[]) {
    const earlier = all.slice(
      0,
      all.findIndex(({ id }) => id === workout.id),
    );
    const before = postOf(userId, workout.id)?.summary;
    const { summary, ...post } = workoutPost(workout, earlier, records.of(userId).get(PROGRAM));
    // The photos were added to the post itself; and the program that may have given the title can be another one by now.
    const { photo, photos, shapes, title, customTitle } = before ?? {};
    const kept = { photo, photos, shapes, ...(before && title === summary.title && { customTitle }) };
    const { id, createdAt } = workout;
    const told = withoutGaps({ ...summary, ...kept });
    posts.change({ ...post, summary: told, id, authorId: userId, createdAt });
  }

  /** A record stands over what was lifted before: when that changes, the posts after it tell theirs anew. */
  function shareLater(userId: string, { date, createdAt }: GymWorkout, all: GymWorkout[]) {
    for (const each of all) {
      const isLater = each.date === date ? each.createdAt > createdAt : each.date > date;
      if (isLater && postOf(userId, each.id)) share(userId, each, all);
    }
  }

  function keep(userId: string, workout: GymWorkout): GymWorkout {
    return records.of(userId).put(WORKOUTS, withoutBlanks(workout), workout.id);
  }

  const startsPrivate = (userId: string, workout: GymWorkoutInput): boolean =>
    records.of(userId).get(PRIVACY)?.autoPost === false ||
    !sharesWithFriends(records, userId, isCardio(workout) ? 'cardio' : 'workouts');

  return {
    /**
     * A phone that got no answer sends its workout again: the same start means the same workout. What was sent first
     * may arrive last, without the sets done since.
     */
    save: (userId: string, input: GymWorkoutInput): GymWorkout =>
      records.together(() => {
        const sent = input.startedAt
          ? gymWorkoutsOf(records, userId).findLast(({ startedAt }) => startedAt === input.startedAt)
          : undefined;
        if (sent?.endedAt && input.endedAt && Date.parse(input.endedAt) < Date.parse(sent.endedAt))
          return sent;
        const { id, createdAt } = sent ?? { id: newId(now()), createdAt: iso(now()) };
        const isPrivate = input.private ?? sent?.private ?? startsPrivate(userId, input);
        const workout = keep(userId, { ...input, private: isPrivate, id, createdAt });
        if (workout.spots) noteLiftedWith(records, friends, userId, workout);
        const all = gymWorkoutsOf(records, userId);
        if (isPrivate) withdrawPost(context, userId, id);
        else share(userId, workout, all);
        shareLater(userId, workout, all);
        return workout;
      }),

    change: (userId: string, id: string, patch: GymWorkoutPatch): GymWorkout =>
      records.together(() => {
        const before = records.of(userId).get(WORKOUTS, id);
        if (!before) throw new Refusal(404, 'This workout is gone.');
        const workout = keep(userId, { ...before, ...patch });
        const all = gymWorkoutsOf(records, userId);
        if (patch.private) withdrawPost(context, userId, id);
        // A post that the user took down stays down until the workout is shared again.
        else if (patch.private === false || postOf(userId, id)) share(userId, workout, all);
        if (patch.exercises) shareLater(userId, workout, all);
        return workout;
      }),

    remove: (userId: string, id: string) =>
      records.together(() => {
        const workout = records.of(userId).get(WORKOUTS, id);
        if (!workout) return;
        records.of(userId).remove(WORKOUTS, id);
        takeDown(context, userId, id);
        shareLater(userId, workout, gymWorkoutsOf(records, userId));
      }),
  };
}
