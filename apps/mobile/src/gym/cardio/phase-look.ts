import type { CardioPhase } from '@brovik/shared';

import { light } from '@/ui';

import type { PhaseKind } from './zones';

/** Hard in the accent colour, easy in green, what leads in and out in grey. */
export const PHASE_COLOR: Record<PhaseKind, string> = {
  steady: light.accent,
  work: light.accent,
  rest: light.ok,
  warmup: light.text3,
  cooldown: light.text3,
};

export const phaseLabel = ({ kind, label }: CardioPhase): string => (kind === 'steady' ? 'Steady' : label);
