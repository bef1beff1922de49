/*
 * Gives each type of cardio its icon.
 */
import type { CardioType } from '@brovik/shared';

import type { IconName } from '@/ui';

/**
 * Some types share an icon, such as run and walk, so it needs the type's name beside it.
 */
export const CARDIO_ICON: Record<CardioType, IconName> = {
  run: 'footprints',
  bike: 'bike',
  row: 'activity',
  walk: 'footprints',
  stairs: 'trend',
  elliptical: 'activity',
  swim: 'droplet',
  hiit: 'zap',
  yoga: 'sun',
  mobility: 'sliders',
  other: 'activity',
};
