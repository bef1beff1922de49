import { roundTo, roundToMultiple } from './numbers';

/** Every weight is stored in pounds; the unit only says how it is shown and typed. */
export type MassUnit = 'lb' | 'kg';

export const LB_PER_KG = 2.20462262;

/** The size of a weekly change, without its direction. */
export function fmtRate(lbPerWeek: number, unit: MassUnit): string {
  const lb = Math.abs(lbPerWeek);
  return String(unit === 'kg' ? roundTo(roundToMultiple(lb / LB_PER_KG, 0.05), 2) : roundTo(lb, 1));
}

/** The size of a weekly goal, in pounds as it was chosen: 0.75 is no 0.8. */
export const fmtGoalRate = (lbPerWeek: number, unit: MassUnit): string =>
  unit === 'kg' ? fmtRate(lbPerWeek, unit) : String(Math.abs(lbPerWeek));
