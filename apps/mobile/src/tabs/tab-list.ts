import type { IconName } from '@/ui';

export interface Tab {
  name: 'squad' | 'fuel' | 'lock' | 'gym' | 'you';
  title: string;
  icon: IconName;
}

/** The tabs in the order of the bar. */
export const TAB_LIST: readonly Tab[] = [
  { name: 'squad', title: 'Friends', icon: 'users' },
  { name: 'fuel', title: 'Food', icon: 'apple' },
  { name: 'lock', title: 'Focus', icon: 'verav' },
  { name: 'gym', title: 'Gym', icon: 'dumbbell' },
  { name: 'you', title: 'Profile', icon: 'user' },
];
