import { roundTo, roundToMultiple } from './numbers';

/** Every weight is stored in pounds; the unit only says how it is shown and typed. */
export type MassUnit = 'lb' | 'kg';

export const LB_PER_KG = 2.20462262;

/** How far apart the loads of a gym lie at a weight, in pounds: 140 lb are 63.5 kg, which no plates make. */
export const loadStep = (lb: number, unit: MassUnit): number =>
  unit === 'kg' ? (lb < 10 * LB_PER_KG ? 0.5 : 2.5) * LB_PER_KG : 5;

/** The size of a weekly change, without its direction. */
export function fmtRate(lbPerWeek: number, unit: MassUnit): string {
  const lb = Math.abs(lbPerWeek);
  return String(unit === 'kg' ? roundTo(roundToMultiple(lb / LB_PER_KG, 0.05), 2) : roundTo(lb, 1));
}

/** The size of a weekly goal, from which dates and calories are reckoned: 0.75 lb is no 0.8, and 0.23 kg no 0.25. */
export const fmtGoalRate = (lbPerWeek: number, unit: MassUnit): string =>
  String(Math.abs(unit === 'kg' ? roundTo(lbPerWeek / LB_PER_KG, 2) : lbPerWeek));
