import { exerciseKey, type GymExerciseLog } from '@brovik/shared';

import type { LiveExercise } from './live-session';

export type SupersetGroup = {
  /** "A" for the first group of the workout. */
  letter: string;
  /** Positions of the exercises. */
  members: number[];
};

/** The exercises that share a superset, by its id; a lone one is in none. */
export function supersetGroups(exercises: readonly { superset?: string }[]): Map<string, SupersetGroup> {
  const members = new Map<string, number[]>();
  exercises.forEach(({ superset }, place) => {
    if (superset) members.set(superset, [...(members.get(superset) ?? []), place]);
  });
  const groups = [...members].filter(([, places]) => places.length > 1);
  return new Map(
    groups.map(([id, places], place) => [
      id,
      { letter: String.fromCharCode('A'.charCodeAt(0) + place), members: places },
    ]),
  );
}

/** The exercises as a saved workout names their supersets. */
export function letterSupersets<Lift extends { superset?: string }>(exercises: readonly Lift[]): Lift[] {
  const groups = supersetGroups(exercises);
  return exercises.map(({ superset, ...exercise }) => {
    const letter = superset && groups.get(superset)?.letter;
    return (letter ? { ...exercise, superset: letter } : exercise) as Lift;
  });
}

const keyOf = ({ name, exerciseId }: Pick<GymExerciseLog, 'name' | 'exerciseId'>) =>
  exerciseKey(name, exerciseId);

/** Makes last time's supersets again out of those members that are here. */
export function relinkSupersets(
  exercises: readonly LiveExercise[],
  lastTime: readonly GymExerciseLog[],
): LiveExercise[] {
  const before = new Map<string, string[]>();
  for (const log of lastTime) {
    if (log.superset) before.set(log.superset, [...(before.get(log.superset) ?? []), keyOf(log)]);
  }

  let list = [...exercises];
  for (const [id, keys] of before) {
    const taken: LiveExercise[] = [];
    for (const key of keys) {
      const next = list.find((each) => !each.superset && !taken.includes(each) && keyOf(each) === key);
      if (next) taken.push(next);
    }
    if (taken.length < 2) continue;
    const first = list.findIndex((each) => taken.includes(each));
    const superset = id + Date.now().toString(36);
    list = list.filter((each) => !taken.includes(each));
    list.splice(first, 0, ...taken.map((each) => ({ ...each, superset })));
  }
  return list;
}
