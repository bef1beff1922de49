/*
 * Turns a workout into what friends may see of it: workoutPost makes the post's kind, caption and
 * summary, sharedWorkout the workout behind it. Cardio without entries of its own becomes a run
 * with pace and speed; everything else gets the gym summary with sets, volume and records. Nothing
 * is stored here. The caller passes the workouts that came before, since records are judged
 * against them.
 */
import {
  cardioTitle,
  clock,
  detectPRs,
  encodePostBest,
  encodePostMuscles,
  type FeedPost,
  type GymProgramState,
  type GymWorkout,
  isCardio,
  isWarmup,
  liftedSets,
  MINUTE_MS,
  PROGRAMS,
  plainWorkoutTitle,
  postCardioFields,
  programDays,
  roundTo,
  workoutSets,
  workoutVolume,
} from '@brovik/shared';
import { withoutGaps } from '../squad/stored-posts';

const plain = (text: string) => text.trim().toLowerCase();

/** Whether the user thought of the title, where a program day or nothing would have given one. */
function isTyped({ title, activity }: GymWorkout, program?: GymProgramState): boolean {
  // Names are compared without case and outer spaces, so "push " still counts as a day named Push
  // and not as typed.
  const days = [...PROGRAMS.flatMap((each) => each.days), ...programDays(program)];
  return !activity && !plainWorkoutTitle(title) && !days.some(({ name }) => plain(name) === plain(title));
}

function minutesOf({ durationMin, startedAt, endedAt }: GymWorkout): number | undefined {
  // A stated duration wins over the clock times, even when it is 0.
  if (durationMin !== undefined) return durationMin;
  return startedAt && endedAt ? (Date.parse(endedAt) - Date.parse(startedAt)) / MINUTE_MS : undefined;
}

const wholeMinutes = (minutes?: number) => minutes && Math.round(minutes);

/** The heaviest set, where there is no record to tell. */
function topLine({ exercises }: GymWorkout): string | undefined {
  // A set counts unless it is marked as not done, so one without a mark does. At equal weight more
  // reps win: of 100 × 5 and 100 × 8 the second is told.
  const [top] = exercises
    .flatMap((log) => liftedSets(log).map((set) => ({ name: log.name, ...set })))
    .filter(({ kind, done, weightLb }) => kind !== 'warmup' && done !== false && weightLb > 0)
    .sort((a, b) => b.weightLb - a.weightLb || b.reps - a.reps);
  return top && `${top.name} ${roundTo(top.weightLb, 1)} lb × ${top.reps}`;
}

type Post = Pick<FeedPost, 'kind' | 'refId' | 'caption' | 'summary' | 'source'>;

/** "8:05 /mi" */
const paceLabel = (minutes: number, miles: number) => `${clock((60 * minutes) / miles)} /mi`;

/** A run, ride or swim that a watch has recorded. */
function runPost(workout: GymWorkout): Post {
  const { id, date, title, caption, source, activity, distanceMi } = workout;
  const minutes = minutesOf(workout);
  const isOnFoot = activity === 'running' || activity === 'walking';
  // Distance and minutes must both be there and not zero, as each is divided by once. The minutes
  // go in unrounded: 3 miles in 24.25 minutes are 485 seconds a mile, "8:05 /mi", or about 7.4
  // mph.
  const speed = distanceMi && minutes ? { distanceMi, minutes } : undefined;
  return {
    kind: 'run',
    refId: id,
    caption,
    source,
    summary: withoutGaps({
      date,
      title,
      durationMin: wholeMinutes(minutes),
      distanceMi,
      paceLabel: speed && isOnFoot ? paceLabel(speed.minutes, speed.distanceMi) : undefined,
      avgMph: speed && (60 * speed.distanceMi) / speed.minutes,
    }),
  };
}

/** A workout as friends see it in their feed; its notes and places stay with the user. */
export function workoutPost(
  workout: GymWorkout,
  earlier: readonly GymWorkout[],
  program?: GymProgramState,
): Post {
  if (isCardio(workout) && !workout.cardio?.length) return runPost(workout);
  const { id, date, title, caption, exercises, cardio, source } = workout;
  const records = detectPRs(workout, earlier);
  // The first record gives the post its kind and its pr fields; without one, the heaviest set is
  // told instead.
  const [best] = records;
  // Stays undefined without a cardio list. Fractions are summed as they are and rounded once at
  // the end, so small errors don't add up.
  const cardioMin = cardio?.reduce((sum, { minutes }) => sum + minutes, 0);
  return {
    kind: best ? 'pr' : 'workout',
    refId: id,
    caption,
    source,
    summary: withoutGaps({
      date,
      title: plainWorkoutTitle(title) ? undefined : title,
      customTitle: isTyped(workout, program) || undefined,
      sets: workoutSets(workout),
      durationMin: wholeMinutes(minutesOf(workout)),
      volumeLb: workoutVolume(workout),
      top: best ? undefined : topLine(workout),
      prExercise: best?.name,
      prWeightLb: best?.weightLb,
      prReps: best?.reps,
      prs: records.length || undefined,
      muscles: encodePostMuscles(exercises),
      best: encodePostBest(exercises),
      cardio: cardioTitle(cardio),
      cardioMin: cardioMin && Math.round(cardioMin),
      ...postCardioFields(cardio),
    }),
  };
}

/** What friends get to see of the workout behind a post: the sets that its figures count. */
export function sharedWorkout(own: GymWorkout): GymWorkout {
  // Whatever isn't named here goes along to friends, so a new private field of a workout has to be
  // taken out here too.
  const { notes: _notes, spots: _spots, route: _route, ...workout } = own;
  const exercises = workout.exercises.map(({ notes: _note, sets, ...exercise }) => ({
    ...exercise,
    sets: sets.filter((set) => !isWarmup(set)),
  }));
  // An exercise that had nothing but warm-ups stays in, with an empty list of sets.
  return { ...workout, exercises };
}
