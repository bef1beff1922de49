/*
 * Draws a small body figure for one lift, turned to the side where more than half of its main
 * muscles lie.
 */
import { type Exercise, type GymMuscle, sessionIntensity } from '@brovik/shared';

import { BodyFigure } from '@/ui/figures';

const BACK: readonly GymMuscle[] = [
  'lats',
  'traps',
  'lower_back',
  'triceps',
  'glutes',
  'hamstrings',
  'rear_delts',
  'calves',
];

/** The side of the body that shows a lift best. */
export function viewFor(exercise?: Exercise): 'front' | 'back' {
  // Only a strict majority turns the figure: 1 back muscle of 2 stays front, as does a lift
  // without muscles.
  const muscles = exercise?.primary ?? [];
  return muscles.filter((muscle) => BACK.includes(muscle)).length > muscles.length / 2 ? 'back' : 'front';
}

export interface MiniFigureProps {
  ex?: Exercise;
  sex: 'female' | 'male';
  height?: number;
}

/** What one lift works, small. */
export const MiniFigure = ({ ex, sex, height = 48 }: MiniFigureProps) => (
  <BodyFigure sex={sex} view={viewFor(ex)} height={height} intensity={ex && sessionIntensity([ex.id])} />
);
