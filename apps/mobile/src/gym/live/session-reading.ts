import { exerciseKey, localDay, type MassUnit, splitSessionTime, sumOf } from '@brovik/shared';

import {
  isWorkingSet,
  type LiveExercise,
  type LiveSession,
  type LiveSet,
  supersetGroups,
  typedNumber,
} from '@/gym/session';
import { shownLb, toLb } from '@/store/mass';

export const keyOf = ({ name, exerciseId }: Pick<LiveExercise, 'name' | 'exerciseId'>) =>
  exerciseKey(name, exerciseId);

/** Whether a set of the lift is still to be checked off, a warm-up included. */
export const hasOpenSet = (exercise?: LiveExercise) => exercise?.sets.some((set) => !set.done) ?? false;

export const allDone = ({ sets }: LiveExercise) => sets.length > 0 && sets.every((set) => set.done);

/** The unit in which the lift's weights are typed. */
export const typedIn = ({ unit }: LiveExercise, session: Pick<LiveSession, 'unit'>): MassUnit =>
  unit ?? session.unit ?? 'lb';

/** Shown in the other unit, a weight stays what was typed. */
const asTyped = ({ weight, unitWas }: LiveSet, unit: MassUnit) =>
  unitWas?.out === weight ? unitWas : { weight, unit };

/** A set's weight in pounds. */
export function loadLb(set: LiveSet, inUnit: MassUnit): number {
  const { weight, unit } = asTyped(set, inUnit);
  return toLb(typedNumber(weight), unit);
}

/** The weight that was asked for, in pounds, as exactly as the set's own was shown. */
export const goalLb = (set: LiveSet, inUnit: MassUnit): number | undefined =>
  set.targetLb === undefined ? undefined : shownLb(set.targetLb, asTyped(set, inUnit).unit);

/** The next exercise with an open set: of the same superset, else of all. Those after this one come first. */
export function nextOpen({ exercises }: Pick<LiveSession, 'exercises'>, place: number): number | undefined {
  const open = exercises.flatMap((exercise, at) => (at !== place && hasOpenSet(exercise) ? [at] : []));
  const block = blockOf(exercises, place);
  const partners = open.filter((at) => block.includes(at));
  const among = partners.length > 0 ? partners : open;
  return among.find((at) => at > place) ?? among[0];
}

/** What comes after a rest. */
export function restLabel(session: LiveSession, place = session.current): string {
  const exercise = session.exercises[place];
  const set = exercise?.sets.find(({ done }) => !done);
  if (exercise && set) {
    const number = exercise.sets.filter(isWorkingSet).indexOf(set) + 1;
    return `${number ? `Set ${number}` : 'Warm-up'} of ${exercise.name}`;
  }
  const next = nextOpen(session, place);
  return (next !== undefined && session.exercises[next]?.name) || "Finish when you're ready";
}

const doneTimes = ({ exercises, cardio = [] }: LiveSession) => [
  ...exercises.flatMap(({ sets }, owner) =>
    sets.filter((set) => set.done).map(({ doneAt = 0 }) => ({ at: doneAt, owner })),
  ),
  ...cardio.filter((block) => block.done).map(({ doneAt = 0 }) => ({ at: doneAt })),
];

export const doneSets = ({ exercises }: LiveSession) =>
  sumOf(exercises, ({ sets }) => sets.filter((set) => set.done).length);

/** Whether nothing has come into the workout yet. */
export const isBare = ({ exercises, cardio = [], notes = '' }: LiveSession): boolean =>
  exercises.length + cardio.length === 0 && !notes.trim();

export const doneCardio = ({ cardio = [] }: LiveSession) => cardio.filter((block) => block.done).length;

/** A break this long has ended the workout: its user forgot to finish it. */
const LONGEST_BREAK_MS = 2 * 3600_000;

/** Until when the workout went on. While it does, that is now. */
export function endOf(session: LiveSession, now = Date.now()): number {
  const { startedAt, finishedAt = 0 } = session;
  const done = doneTimes(session).map(({ at }) => at);
  // Finished, but not saved yet, and nothing was done since.
  if (finishedAt && done.every((at) => at <= finishedAt)) return Math.min(finishedAt, now);
  const times = [...done, finishedAt, now].sort((a, b) => a - b);
  const end = times.reduce(
    (last, at) => (at - last > LONGEST_BREAK_MS ? last : Math.max(last, at)),
    startedAt,
  );
  return Math.min(end, now);
}

/** The workout as it goes on now: one that was opened hours ago, with nothing done in it, begins only here. */
export function resumed(session: LiveSession): LiveSession {
  const now = Date.now();
  const isBegun = doneTimes(session).length > 0 || endOf(session, now) === now;
  return isBegun ? session : { ...session, date: localDay(), startedAt: now };
}

/** The seconds spent on each exercise, by its place. */
export function exerciseTimes(session: LiveSession) {
  const now = Date.now();
  const end = endOf(session, now);
  const marks = doneTimes(session);
  // What is only checked off the next day took no night.
  const ended = end < now ? marks.map((mark) => ({ ...mark, at: Math.min(mark.at, end) })) : marks;
  return splitSessionTime(session.startedAt, ended);
}

/** When something was last checked off; the start before that. */
export const lastFinishedAt = (session: LiveSession) =>
  Math.max(session.startedAt, ...doneTimes(session).map(({ at }) => at));

/** The places of the exercises that move as one: a superset's members, or a single exercise. */
export function exerciseBlocks(exercises: readonly LiveExercise[]): number[][] {
  const groups = supersetGroups(exercises);
  return exercises.flatMap(({ superset }, place) => {
    const members = superset && groups.get(superset)?.members;
    if (!members) return [[place]];
    return members[0] === place ? [members] : [];
  });
}

/** The block that an exercise belongs to. */
export const blockOf = (exercises: readonly LiveExercise[], place: number): number[] =>
  exerciseBlocks(exercises).find((block) => block.includes(place)) ?? [place];

/** The order of the exercises once a block has moved; `reorder` takes it. */
export function movedOrder(blocks: readonly number[][], from: number, to: number): number[] {
  const order = blocks.filter((_, place) => place !== from);
  order.splice(to, 0, ...blocks.slice(from, from + 1));
  return order.flat();
}

/** A key for each block that stays the same wherever the block moves. */
export function blockKeys(exercises: readonly LiveExercise[], blocks: readonly number[][]): string[] {
  const seen = new Map<string, number>();
  const keys = exercises.map((exercise) => {
    const key = keyOf(exercise);
    const before = seen.get(key) ?? 0;
    seen.set(key, before + 1);
    return `${key}#${before}`;
  });
  return blocks.map((members) => members.map((place) => keys[place]).join('+'));
}

/** Where an exercise goes that is added after the current one. */
export const afterCurrent = ({ exercises, current }: LiveSession) =>
  exercises.length === 0 ? 0 : Math.max(...blockOf(exercises, current)) + 1;
