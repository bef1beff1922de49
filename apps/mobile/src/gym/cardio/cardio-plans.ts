import { type CardioPlan, type CardioType, cardioPlanLine, cardioPlanMinutes } from '@brovik/shared';

import type { IconName } from '@/ui';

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

/** What a plan asks for, in a line. */
export const planSub = (plan: CardioPlan): string =>
  plan.intervals ? `About ${cardioPlanMinutes(plan)} min · ${cardioPlanLine(plan)}` : cardioPlanLine(plan);
