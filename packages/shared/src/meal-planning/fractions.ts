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

const GLYPHS = new Map([...FRACTIONS].map(([glyph, value]) => [value, glyph]));

/** A number of whole eighths as a cook writes it: "2", "1½", "⅛". */
export function fractionText(amount: number): string {
  const whole = Math.floor(amount);
  return `${whole || ''}${GLYPHS.get(amount - whole) ?? ''}` || '0';
}
