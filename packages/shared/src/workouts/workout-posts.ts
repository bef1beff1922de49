import { roundTo, roundToMultiple } from '../numbers';
import type { FeedPost } from '../squad/posts';
import type { CardioBlock } from './cardio-records';
import { matchExercise } from './exercises/match-exercise';
import { liftedSets } from './lifted-volume';
import { setsPerMuscle } from './muscle-volume';
import { GYM_MUSCLES, type GymMuscle } from './muscles';
import { isHardSet } from './set-counting';
import type { GymExerciseLog } from './workout-records';

// The summary of a squad post is flat, so a workout's lists travel in it as short texts.

type Summary = FeedPost['summary'];

const parts = (value: unknown, separator: string): string[] =>
  typeof value === 'string' && value ? value.split(separator) : [];

const joined = (entries: readonly string[], separator: string): string | undefined =>
  entries.join(separator) || undefined;

/** "chest:3,triceps:1.5", the most trained muscle first. */
export function encodePostMuscles(exercises: readonly GymExerciseLog[]): string | undefined {
  const muscles = Object.entries(setsPerMuscle([{ exercises }]))
    .sort(([, a], [, b]) => b - a)
    .map(([muscle, sets]) => `${muscle}:${roundToMultiple(sets, 0.5)}`);
  return joined(muscles, ',');
}

export function decodePostMuscles(value: unknown): { muscle: GymMuscle; sets: number }[] {
  return parts(value, ',').flatMap((part) => {
    const [name, count] = part.split(':');
    const muscle = GYM_MUSCLES.find((id) => id === name);
    const sets = Number(count);
    return muscle && sets > 0 ? { muscle, sets } : [];
  });
}

export interface PostBestSet {
  name: string;
  weightLb: number;
  reps: number;
}

/** "Squat~225~5|Row~95~8": the heaviest set of each lift. */
export function encodePostBest(exercises: readonly GymExerciseLog[]): string | undefined {
  const lifts = exercises.flatMap((log) => {
    const { name, exerciseId } = log;
    if (matchExercise(name, exerciseId)?.category === 'cardio') return [];
    const [best] = liftedSets(log)
      .filter(isHardSet)
      .sort((a, b) => b.weightLb - a.weightLb || b.reps - a.reps);
    return best ? `${name.replace(/[~|]/g, ' ')}~${best.weightLb}~${best.reps}` : [];
  });
  return joined(lifts, '|');
}

export function decodePostBest(value: unknown): PostBestSet[] {
  return parts(value, '|')
    .map((entry) => {
      const [name = '', weight, reps] = entry.split('~');
      return { name, weightLb: Number(weight), reps: Number(reps) };
    })
    .filter(({ name, weightLb, reps }) => name && Number.isFinite(weightLb) && Number.isFinite(reps));
}

/** The card has room for the cardio of a workout with one block only. */
export function postCardioFields(cardio: readonly CardioBlock[] = []): Summary {
  const [block, ...others] = cardio;
  if (!block || others.length > 0) return {};
  return {
    cardioWhen: block.placement,
    cardioType: block.type,
    ...(block.avgHr && { cardioHr: block.avgHr }),
    ...(block.distanceMi && { cardioMi: block.distanceMi }),
  };
}

export const liftPhotoIds = ({ photos }: Summary): string[] => parts(photos, ',').filter(Boolean);

/** The width of each photo over its height, where it is known, in the order of the photos. */
export const photoShapes = ({ shapes }: Summary): (number | undefined)[] =>
  parts(shapes, ',').map((shape) => (Number(shape) > 0 ? Number(shape) : undefined));

export const shapesText = (shapes: readonly (number | undefined)[]): string =>
  shapes.map((shape) => (shape ? roundTo(shape, 3) : '')).join(',');
