import { type FuelRecipe, sumOf } from '@brovik/shared';

import { cameraModule } from '@/native/camera';
import { MEAL_PREP_SOON } from '@/store/settings';
import type { IconName } from '@/ui';

type Lookup = { icon: IconName; title: string; sub?: string; path: string };

/** The screens that look up what somebody eats. Each takes a slot and a day. */
export const lookups = (): readonly Lookup[] => [
  { icon: 'camera', title: 'Snap a meal', path: '/fuel/camera' },
  ...(cameraModule() ? [{ icon: 'scan', title: 'Barcode', path: '/fuel/scan' } as const] : []),
  { icon: 'search', title: 'Search', path: '/fuel/search' },
];

/** The way to what was cooked ahead, while some of it is left. */
export function readyToEat(preps: readonly FuelRecipe[]): Lookup | undefined {
  const servings = sumOf(preps, ({ servingsLeft }) => Math.max(0, servingsLeft));
  if (MEAL_PREP_SOON || servings === 0) return undefined;
  const sub = `${servings} ${servings === 1 ? 'serving' : 'servings'} ready`;
  return { icon: 'chef', title: 'Ready to eat', sub, path: '/fuel/preps' };
}
