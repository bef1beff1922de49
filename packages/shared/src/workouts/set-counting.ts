import type { GymSet } from './workout-records';

export const isWarmup = ({ kind }: Pick<GymSet, 'kind'>): boolean => kind === 'warmup';

/** Whether a set counts as training: no warm-up, and not left undone. */
export const isHardSet = (set: Pick<GymSet, 'kind' | 'done'>): boolean =>
  !isWarmup(set) && set.done !== false;
