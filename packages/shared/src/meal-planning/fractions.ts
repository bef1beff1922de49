import { roundToMultiple } from '../numbers';

/** The fractions that recipes write as one character. */
export const FRACTIONS: ReadonlyMap<string, number> = new Map([
  ['¼', 1 / 4],
  ['½', 1 / 2],
  ['¾', 3 / 4],
  ['⅓', 1 / 3],
  ['⅔', 2 / 3],
  ['⅛', 1 / 8],
  ['⅜', 3 / 8],
  ['⅝', 5 / 8],
  ['⅞', 7 / 8],
]);

/** Each of them is so many whole 24ths. */
const PARTS = 24;
const GLYPHS = new Map([...FRACTIONS].map(([glyph, value]) => [Math.round(value * PARTS), glyph]));

const isThird = (amount: number) => Math.abs(3 * amount - Math.round(3 * amount)) < 0.02;

/** As a cook measures: in quarters, or other steps, but a third of a can is a third. Never nothing. */
export const measurable = (amount: number, step = 1 / 4): number =>
  Math.max(step, roundToMultiple(amount, isThird(amount) ? 1 / 3 : step));

/** What can be measured as a cook writes it: "2", "1½", "⅓". */
export function fractionText(amount: number): string {
  const parts = Math.round(amount * PARTS);
  return `${Math.floor(parts / PARTS) || ''}${GLYPHS.get(parts % PARTS) ?? ''}` || '0';
}
