import { programDays } from '@brovik/shared';
import { useMemo } from 'react';

import { useGymData } from '../data';
import { type MuscleGoals, muscleGoals } from './muscle-goals';

/** The weekly sets that the user's program asks for, else the usual ones. */
export function useVolumeGoal(): MuscleGoals {
  const program = useGymData((gym) => gym.program);
  return useMemo(() => muscleGoals(program?.targets, programDays(program)), [program]);
}
