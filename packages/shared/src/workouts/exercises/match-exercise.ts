import { nameTokens, plainExerciseName } from './exercise-names';
import type { Exercise } from './exercise-table';
import { EXERCISE_BY_ID, EXERCISES } from './library';

/** One of the names of an exercise. */
interface Entry {
  exercise: Exercise;
  /** How many different words it has. */
  size: number;
}

interface NameIndex {
  entries: Entry[];
  /** For each word, the positions of the entries that have it. */
  byToken: Map<string, number[]>;
}

/** For a name that holds every word of an entry. */
const WHOLE_ENTRY_BONUS = 0.25;
const MIN_SCORE = 0.5;
/** Of a name that has the words of an entry and no others. */
const SAME_WORDS_SCORE = 1 + WHOLE_ENTRY_BONUS;

/** The id of an exercise of the user's own: none of the library's, whatever its name comes near to. */
export const OWN_EXERCISE = 'custom';
/** Its key is taken for an id, too. */
const isOwn = (exerciseId = '') => exerciseId.split(':')[0] === OWN_EXERCISE;

function buildIndex(): NameIndex {
  const index: NameIndex = { entries: [], byToken: new Map() };
  for (const exercise of EXERCISES) {
    for (const text of [exercise.name, exercise.id, ...exercise.aliases]) {
      const words = new Set(nameTokens(text));
      const position = index.entries.push({ exercise, size: words.size }) - 1;
      for (const word of words) {
        const positions = index.byToken.get(word);
        if (positions) positions.push(position);
        else index.byToken.set(word, [position]);
      }
    }
  }
  return index;
}

let index: NameIndex | undefined;

/** The exercise that shares most with the typed words; among equals the first of the library. */
function findByName(name: string, minScore = MIN_SCORE): Exercise | undefined {
  index ??= buildIndex();
  const { entries, byToken } = index;
  const typed = new Set(nameTokens(name));
  const shared = new Map<number, number>();
  for (const token of typed) {
    for (const position of byToken.get(token) ?? []) shared.set(position, (shared.get(position) ?? 0) + 1);
  }
  let best: { exercise: Exercise; score: number; position: number } | undefined;
  for (const [position, count] of shared) {
    const { exercise, size } = entries[position] as Entry;
    const score = count / (size + typed.size - count) + (count === size ? WHOLE_ENTRY_BONUS : 0);
    if (score < minScore) continue;
    if (!best || score > best.score || (score === best.score && position < best.position)) {
      best = { exercise, score, position };
    }
  }
  return best?.exercise;
}

/** What each name was found to mean, if anything: a history asks for the same few over and over. */
const found = new Map<string, Exercise | undefined>();

/** The id of an exercise that the user adds by name: the library's own, if that is one of its names. */
export const idOfNamed = (name: string): string => findByName(name, SAME_WORDS_SCORE)?.id ?? OWN_EXERCISE;

/** The library's exercise of that id, else the one that a typed or imported name means. */
export function matchExercise(name: string, exerciseId?: string): Exercise | undefined {
  if (isOwn(exerciseId)) return undefined;
  const byId = exerciseId === undefined ? undefined : EXERCISE_BY_ID.get(exerciseId);
  if (byId) return byId;
  if (!found.has(name)) found.set(name, findByName(name));
  return found.get(name);
}

let liftNames: { exercise: Exercise; words: string[] }[] | undefined;

/** The lift that an own exercise is one of, if its name says so: a paused squat is a squat. */
function findKind(name: string): Exercise | undefined {
  liftNames ??= EXERCISES.filter(({ category }) => category !== 'cardio')
    .map((exercise) => ({ exercise, words: nameTokens(exercise.name) }))
    .sort((a, b) => b.words.length - a.words.length);
  const typed = new Set(nameTokens(name));
  return liftNames.find(({ words }) => words.every((word) => typed.has(word)))?.exercise;
}

/** The exercise with the muscles that it trains, as far as they are known: an own one has those of its kind. */
export function trainedAs(name: string, exerciseId?: string): Exercise | undefined {
  if (!isOwn(exerciseId)) return matchExercise(name, exerciseId);
  const kind = findKind(name);
  return kind && { ...kind, name };
}

/** Letters of other scripts than the Latin one. */
const OTHER_LETTERS = /[\u0370-\u1dff\u1f00-\u1fff\u2c00-\ud7ff\uf900-\ufdff\ufe70-\uffef]/;

/** A plain name knows Latin letters only: without them all of a user's lifts would be one. */
function customName(name: string): string {
  const plain = plainExerciseName(name);
  if (plain && !OTHER_LETTERS.test(name)) return plain;
  return name.normalize().toLowerCase().trim().replace(/\s+/g, ' ');
}

/** Under which everything about a lift is kept: its library id, else "custom:" and its plain name. */
export const exerciseKey = (name: string, exerciseId?: string): string =>
  matchExercise(name, exerciseId)?.id ?? `${OWN_EXERCISE}:${customName(name)}`;
