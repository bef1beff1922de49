import type { IconName } from '@/ui';

/** The tabs in the order of the bar. */
export const TAB_LIST = [
  { name: 'squad', title: 'Friends', icon: 'users' },
  { name: 'fuel', title: 'Food', icon: 'apple' },
  { name: 'lock', title: 'Focus', icon: 'verav' },
  { name: 'gym', title: 'Gym', icon: 'dumbbell' },
  { name: 'you', title: 'Profile', icon: 'user' },
] as const satisfies { name: string; title: string; icon: IconName }[];
