/*
 * Keeps the workout under way in storage, so that it can go on after the app was closed. Saving
 * writes one entry; loading reads that entry first, repairs its fields and falls back on the older
 * format when there is nothing usable. A draft is handed back if it is fresh or has something done
 * in it, and is otherwise deleted during the read. Clearing has to reach both entries, because
 * loading looks at both.
 */
import { clamp, localDay } from '@brovik/shared';

import { storedFor } from '@/store';

import type { LiveExercise, LiveSession } from '../session';

const KEY = 'brovik.gymDraft.v2';
const KEPT_MS = 12 * 3600_000;

/** A newcomer without a connection has no account yet. */
const draft = storedFor<Partial<LiveSession>>('guest', KEY);
/** What older versions wrote. */
const oldDraft = storedFor<Partial<OldDraft>>('guest', 'brovik.gymDraft');

/**
 * Sets carry no `done` here, so `sessionOf` works it out from what was typed.
 */
type OldDraft = {
  date: string;
  title: string;
  notes: string;
  exercises: { name: string; sets: { weight: string; reps: string }[] }[];
  savedAt: number;
};

export const saveLiveDraft = (session: LiveSession): Promise<void> => draft.write(session);

/**
 * Removing the newer entry alone would let the next load bring back an old draft.
 */
export async function clearLiveDraft(): Promise<void> {
  await draft.remove();
  await oldDraft.remove();
}

/** One that was only opened goes on over midnight, but not the next day. */
const isFresh = (date: string, savedAt: unknown) =>
  date === localDay() || Date.now() - (typeof savedAt === 'number' ? savedAt : 0) <= KEPT_MS;

/** What was done waits for its user, however long that takes. */
const hasDone = ({ exercises, cardio }: Pick<LiveSession, 'exercises' | 'cardio'>) =>
  exercises.some(({ sets }) => sets.some((set) => set.done)) || cardio?.some((block) => block.done) === true;

/**
 * Turns empty strings and values of other types into undefined, so that `??` and the conditional
 * spreads below can treat them as absent.
 */
const text = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

/** The workout that was under way when the app ended, if it is still worth going on with. */
export async function loadLiveDraft(): Promise<LiveSession | null> {
  const stored = await draft.read();
  if (stored !== null) {
    const { date, exercises, startedAt } = stored;
    // Stored data may have any shape. These three fields have no substitute, so a draft lacking
    // one is dropped, while `restored` makes up for the others.
    if (typeof date === 'string' && Array.isArray(exercises) && typeof startedAt === 'number') {
      const session = restored({ ...stored, date, exercises, startedAt });
      if (isFresh(date, stored.savedAt) || hasDone(session)) return session;
    }
    // Reached by malformed drafts as well as by stale ones with nothing done.
    await draft.remove();
  }
  return fromOldDraft();
}

function restored(
  stored: Partial<LiveSession> & Pick<LiveSession, 'date' | 'exercises' | 'startedAt'>,
): LiveSession {
  // These four are taken out of the spread, so that a value of the wrong type can't slip through
  // with `kept`; each is put back below after its own check.
  const { restKey, notes, cardio, current, ...kept } = stored;
  // With no exercises the length minus one would be -1; the lower bound keeps the range at 0 to 0.
  // With one exercise, a stored `current` of 7 becomes 0.
  const last = Math.max(0, stored.exercises.length - 1);
  return {
    ...kept,
    title: text(stored.title) ?? 'Workout',
    exercises: stored.exercises.map((exercise: LiveExercise) => ({
      ...exercise,
      sets: Array.isArray(exercise.sets) ? exercise.sets : [],
    })),
    current: clamp(current ?? 0, 0, last),
    savedAt: stored.savedAt ?? Date.now(),
    unit: stored.unit === 'kg' ? 'kg' : 'lb',
    ...(text(restKey) && { restKey }),
    ...(text(notes) && { notes }),
    ...(Array.isArray(cardio) && { cardio }),
  };
}

async function fromOldDraft(): Promise<LiveSession | null> {
  const stored = await oldDraft.read();
  if (stored === null) return null;
  const { date, exercises, savedAt } = stored;
  const session =
    typeof date === 'string' && Array.isArray(exercises) && sessionOf({ ...stored, date, exercises });
  if (session && (isFresh(session.date, savedAt) || hasDone(session))) return session;
  // A usable old draft stays stored until it is cleared; from the first save on, the newer entry
  // is read before it.
  await oldDraft.remove();
  return null;
}

/**
 * Without a `savedAt` the workout starts now, but its save time counts as 0, so just today's date
 * or a done set keeps it.
 */
function sessionOf(stored: Partial<OldDraft> & Pick<OldDraft, 'date' | 'exercises'>): LiveSession {
  const { date, exercises, savedAt } = stored;
  const notes = text(stored.notes);
  return {
    date,
    title: text(stored.title) ?? 'Workout',
    startedAt: savedAt || Date.now(),
    exercises: exercises
      .filter(({ name }) => name?.trim())
      .map(({ name, sets }) => ({
        name,
        restSec: 90,
        sets: (sets ?? []).map(({ weight = '', reps = '' }) => ({
          weight,
          reps,
          done: Boolean(weight.trim() || reps.trim()),
        })),
      })),
    current: 0,
    savedAt: savedAt ?? 0,
    ...(notes && { notes }),
  };
}
