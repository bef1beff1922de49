import type { GymProgramState } from '@brovik/shared';

/** How the days of a plan made from a body scan are split. */
export function splitName(days: number): string {
  if (days <= 3) return 'Full body';
  if (days === 4) return 'Upper / Lower';
  return days === 5 ? 'Upper / Lower + Bring-up day' : 'Push / Pull / Legs';
}

export const planTitle = ({ planOptions, customDays }: GymProgramState): string =>
  splitName(planOptions?.days ?? customDays?.length ?? 4);
