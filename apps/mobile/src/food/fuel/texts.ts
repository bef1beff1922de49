import { fmtGoalRate, type MassUnit } from '@brovik/shared';

import { fmtBody } from '@/store/mass';

/** "+0.5 lb / wk" */
export function goalLabel(lbPerWeek: number, unit: MassUnit): string {
  if (lbPerWeek === 0) return 'Maintain';
  return `${lbPerWeek > 0 ? '+' : '−'}${fmtGoalRate(lbPerWeek, unit)} ${unit} / wk`;
}

/** "171.8 lb avg" and "today 171.2"; nothing without any weigh-in. */
export function weightTexts(
  avgLb: number | undefined,
  todayLb: number | undefined,
  unit: MassUnit,
): readonly string[] {
  const today = todayLb === undefined ? [] : [`today ${fmtBody(todayLb, unit)}`];
  if (avgLb === undefined) return today.map((text) => `${text} ${unit}`);
  return [`${fmtBody(avgLb, unit)} ${unit} avg`, ...today];
}

/** A typed number as code reads it: "12,5" as 12.5, but "1,200" as the app itself writes it. */
export const plainNumber = (text: string): string =>
  text.replace(/^(\s*[1-9]\d{0,2}),(\d{3})(?!\d)/, '$1$2').replace(',', '.');

const numberIn = (text: string) => Number.parseFloat(plainNumber(text));

/** Whether a typed amount begins with a number, such as "350 kcal". */
export const isAmount = (text: string): boolean => numberIn(text) >= 0;

/** The number that a typed amount begins with; 0 without one. */
export const typedAmount = (text: string): number => (isAmount(text) ? numberIn(text) : 0);

/** "Taco Town’s", "Greens’" */
export function possessive(name: string, apostrophe = '’'): string {
  if (/['’]s$/i.test(name)) return name;
  return /s$/i.test(name) ? `${name}${apostrophe}` : `${name}${apostrophe}s`;
}
