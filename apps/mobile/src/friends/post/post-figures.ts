/*
 * Turns a post's summary, and the workout behind it if there is one, into short labelled figures.
 * A figure whose number is missing becomes a falsy entry that a filter drops at the end, so the
 * others keep their order. postFigures builds on runFigures and prepFigures for those two kinds
 * and adds the bumps to every post. setSummary and topExercise work on a workout's exercises
 * instead.
 */
import {
  counted,
  type FeedItem,
  type FeedPost,
  fmtMiles,
  fmtTenths,
  type MassUnit,
  minuteLabel,
  minutesLabel,
  nounFor,
  type PostWorkout,
  sumOf,
  tookLabel,
} from '@brovik/shared';

import { fmtMass, wholeMass } from '@/store/mass';

import { commas } from '../feed/labels';
import { deletedLock, isLockPost, liveLock, summaryNum, summaryStr } from '../feed/post-summary';
import type { InlineStat } from './inline-stats';

type Exercise = PostWorkout['exercises'][number];
type Sets = Exercise['sets'];

export function runFigures(post: FeedPost): InlineStat[] {
  const miles = summaryNum(post, 'distanceMi');
  const minutes = summaryNum(post, 'durationMin');
  const pace = summaryStr(post, 'paceLabel');
  const speed = summaryNum(post, 'avgMph');
  // Pace and average speed share one place: the speed shows only when there is no pace label.
  const figures = [
    miles !== undefined && { value: fmtMiles(miles), label: 'distance' },
    minutes !== undefined && { value: minutesLabel(minutes), label: 'time' },
    pace
      ? { value: pace, label: 'pace' }
      : speed !== undefined && { value: `${fmtTenths(speed)} mph`, label: 'avg' },
  ];
  return figures.filter((figure) => !!figure);
}

export function prepFigures(post: FeedPost): InlineStat[] {
  const meals = summaryNum(post, 'meals');
  const minutes = summaryNum(post, 'durationMin');
  const figures = [
    meals !== undefined && { value: String(meals), label: nounFor(meals, 'meal') },
    minutes !== undefined && { value: minutesLabel(minutes), label: 'time' },
  ];
  return figures.filter((figure) => !!figure);
}

/** The figures on a post's page, for posts without a body of their own. */
export function postFigures({ post, bumps }: FeedItem, workout: PostWorkout | undefined, unit: MassUnit) {
  const figures: (InlineStat | false)[] = [];
  if (isLockPost(post)) {
    // A running or deleted lock gets no time here, which leaves it with the bumps alone.
    if (!deletedLock(post) && !liveLock(post)) {
      figures.push({ value: tookLabel(summaryNum(post, 'minutes') ?? 0), label: 'locked' });
    }
  } else if (post.kind === 'alarm') {
    const [up, alarm] = [summaryNum(post, 'upAtMin'), summaryNum(post, 'alarmMin')];
    figures.push(
      up !== undefined && { value: minuteLabel(up), label: 'up at' },
      alarm !== undefined && { value: minuteLabel(alarm), label: 'alarm' },
    );
  } else if (post.kind === 'run') {
    figures.push(...runFigures(post));
  } else if (post.kind === 'prep') {
    figures.push(...prepFigures(post));
  } else {
    const done = workout?.exercises.flatMap(({ sets }) => sets) ?? [];
    // The summary's own number wins, even a 0; the sets are added up only when it has none. Two
    // sets of 8 at 100 lb make 1600, still in pounds until it is shown in `unit`.
    const volume = summaryNum(post, 'volumeLb') ?? sumOf(done, ({ weightLb, reps }) => weightLb * reps);
    const sets = summaryNum(post, 'sets') ?? done.length;
    // Here it is the other way round: the workout's cardio entries win, and the summary's number
    // is used only when there are none.
    const cardio = workout?.cardio?.length
      ? Math.round(sumOf(workout.cardio, ({ minutes }) => minutes))
      : summaryNum(post, 'cardioMin');
    // A 0 is dropped like a missing number, so a workout of cardio alone shows no "0 sets".
    figures.push(
      volume > 0 && { value: `${commas(wholeMass(volume, unit))} ${unit}`, label: 'volume' },
      sets > 0 && { value: String(sets), label: nounFor(sets, 'set') },
      !!cardio && { value: minutesLabel(cardio), label: 'cardio' },
    );
  }
  // The bumps show even at 0, so the result is never empty.
  return [...figures, { value: String(bumps), label: nounFor(bumps, 'bump') }].filter((figure) => !!figure);
}

/** "3 × 8 @ 185", "4 sets @ 100–105", "4 sets · bodyweight" */
export function setSummary(sets: Sets, unit: MassUnit): string {
  // Expects at least one set; topExercise keeps to that by dropping exercises without any.
  const same = sets.every(({ reps }) => reps === sets[0]?.reps);
  const weights = sets.map(({ weightLb }) => weightLb);
  const [lightest, heaviest] = [Math.min(...weights), Math.max(...weights)];
  const count = same ? `${sets.length} × ${sets[0]?.reps}` : counted(sets.length, 'set');
  if (heaviest === 0) return `${count} · bodyweight`;
  // Duplicates go after formatting, so two weights that read the same in this unit show as one:
  // 100 and 100 give "100", 100 and 105 give "100–105".
  const range = [...new Set([lightest, heaviest].map((weight) => fmtMass(weight, unit)))];
  return `${count} @ ${range.join('–')}`;
}

/** The exercises of a workout: the one with the record first, or else the first one done. */
export function topExercise({ post }: FeedItem, workout: PostWorkout | undefined) {
  // Exercises without sets go first, so neither the record nor the fallback can land on one. `top`
  // is undefined if nothing is left.
  const exercises = workout?.exercises.filter(({ sets }) => sets.length > 0) ?? [];
  const record = summaryStr(post, 'prExercise');
  const withRecord = record && exercises.find(({ name }) => name === record);
  const top = withRecord || exercises[0];
  return { top, hasRecord: !!withRecord, others: exercises.filter((exercise) => exercise !== top) };
}
