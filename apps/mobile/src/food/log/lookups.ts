import type { IconName } from '@/ui';

type Lookup = { icon: IconName; title: string; path: string };

/** The screens that look up what somebody eats. Each takes a slot and a day. */
export const LOOKUPS: readonly Lookup[] = [{ icon: 'search', title: 'Search', path: '/fuel/search' }];

/** Where the Food tab's main button leads: the quickest way to log a meal. */
export const QUICKEST = { icon: 'plus', label: 'Add food', path: '/fuel/log' } as const;
