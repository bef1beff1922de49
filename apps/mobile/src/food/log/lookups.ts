import { cameraModule } from '@/native/camera';
import type { IconName } from '@/ui';

type Lookup = { icon: IconName; title: string; path: string };

/** The screens that look up what somebody eats. Each takes a slot and a day. */
export const lookups = (): readonly Lookup[] => [
  { icon: 'camera', title: 'Snap a meal', path: '/fuel/camera' },
  ...(cameraModule() ? [{ icon: 'scan', title: 'Barcode', path: '/fuel/scan' } as const] : []),
  { icon: 'search', title: 'Search', path: '/fuel/search' },
];
