import {
  EQUIPMENT_LABEL,
  EXERCISE_BY_ID,
  EXERCISES,
  type Exercise,
  type ExerciseCategory,
  GYM_MUSCLE_LABEL,
  isWarmup,
  type LastDone,
  type MassUnit,
  type PersonalRecord,
} from '@brovik/shared';

import { type LastDoneMap, setText } from '@/gym/session';
import { unitMark } from '@/store/units';

export const plainQuery = (text: string) => text.trim().toLowerCase();

/** A name matches anywhere, a muscle that the exercise is for by its beginning. */
const isNamed = ({ name, aliases, primary }: Exercise, query: string): boolean =>
  name.toLowerCase().includes(query) ||
  aliases.some((alias) => alias.includes(query)) ||
  primary.some((muscle) => GYM_MUSCLE_LABEL[muscle].toLowerCase().startsWith(query));

/** What a plain query names, or else what it names the equipment of: "dumbbells". */
export function findExercises(exercises: readonly Exercise[], query: string): Exercise[] {
  const named = exercises.filter((exercise) => isNamed(exercise, query));
  if (named.length > 0) return named;
  return exercises.filter(({ equipment }) => EQUIPMENT_LABEL[equipment].toLowerCase().startsWith(query));
}

/** Those done last come first, the rest by name. */
export const byLastDone =
  (last: LastDoneMap) =>
  (a: Exercise, b: Exercise): number => {
    const [when, other] = [last.get(a.id)?.date ?? '', last.get(b.id)?.date ?? ''];
    return when === other ? a.name.localeCompare(b.name) : when < other ? 1 : -1;
  };

export interface ExerciseSearch {
  text: string;
  category?: ExerciseCategory;
  noCardio?: boolean;
}

export function searchExercises({ text, category, noCardio }: ExerciseSearch, last: LastDoneMap): Exercise[] {
  const offered = EXERCISES.filter(
    (exercise) =>
      !(noCardio && exercise.category === 'cardio') && (!category || exercise.category === category),
  );
  return findExercises(offered, plainQuery(text)).sort(byLastDone(last));
}

/** The user's own exercises that a search names. The library lists none of them. */
export function ownExercises(text: string, records: ReadonlyMap<string, PersonalRecord>): PersonalRecord[] {
  const query = plainQuery(text);
  if (!query) return [];
  return [...records.values()].filter(
    ({ key, name }) => !EXERCISE_BY_ID.has(key) && name.toLowerCase().includes(query),
  );
}

/** What was typed, where it may become an exercise of the user's own: the library has none of that name. */
export function customName(text: string): string | undefined {
  const name = text.trim();
  const known = EXERCISES.some((exercise) => exercise.name.toLowerCase() === name.toLowerCase());
  return name && !known ? name : undefined;
}

/** " · last 135 × 8", which a line doesn't break. */
export function lastText(last: LastDone | undefined, unit: MassUnit): string {
  const set = last?.sets.find((each) => !isWarmup(each));
  return set ? ` · ${`last ${setText(set, unit)}${unitMark([set], unit)}`.replaceAll(' ', '\u00a0')}` : '';
}

/** "Chest, Triceps · barbell · last 135 × 8" */
export function exerciseLine(exercise: Exercise, last: LastDone | undefined, unit: MassUnit): string {
  const { primary, secondary, equipment } = exercise;
  const labels = [...primary, ...secondary.slice(0, 1)].map((muscle) => GYM_MUSCLE_LABEL[muscle]);
  const muscles = [...new Set(labels)].slice(0, 2).join(', ');
  return `${muscles} · ${EQUIPMENT_LABEL[equipment]}${lastText(last, unit)}`;
}
