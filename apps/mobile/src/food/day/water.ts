import { counted, type NutritionDay } from '@brovik/shared';

export const bottleOf = (day: Pick<NutritionDay, 'targets'>) => day.targets.bottleOz || 40;

const drunk = ({ water }: Pick<NutritionDay, 'water'>) => Math.max(0, water.ounces);

/** The day's water in bottles. */
export function waterOf(day: Pick<NutritionDay, 'targets' | 'water'>) {
  const bottle = bottleOf(day);
  const { goalOz = day.targets.waterGoalOz } = day.water;
  const ounces = drunk(day);
  const bottles = Math.max(1, Math.ceil(goalOz / bottle));
  const filled = ounces / bottle;
  return {
    bottles,
    filled,
    line: `${Math.floor(filled)} of ${counted(bottles, 'bottle')} · ${Math.round(ounces)} oz`,
  };
}

/** What a tap on a bottle adds: it fills the bottles up to there, or empties the last full one. */
export function ouncesOfTap(day: Pick<NutritionDay, 'targets' | 'water'>, bottle: number): number {
  const size = bottleOf(day);
  const ounces = drunk(day);
  // More than the goal fills the last bottle, too: it takes away what was too much.
  const full = Math.min(waterOf(day).bottles, Math.floor(ounces / size));
  if (bottle + 1 > full) return (bottle + 1) * size - ounces;
  return bottle + 1 === full ? Math.max(0, ounces - size) - ounces : 0;
}
