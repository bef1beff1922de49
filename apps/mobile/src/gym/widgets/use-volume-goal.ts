import { useMemo } from 'react';

import { useGymData } from '../data';
import { type MuscleGoals, muscleGoals } from './muscle-goals';

/** The weekly sets that the user's program asks for, else the usual ones. */
export function useVolumeGoal(): MuscleGoals {
  const targets = useGymData((gym) => gym.program?.targets);
  return useMemo(() => muscleGoals(targets), [targets]);
}
