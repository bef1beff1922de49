/** The number that a weight or reps text means: with a point or a comma, and 0 when it is none. */
export function typedNumber(text: string): number {
  const value = Number.parseFloat(text.replace(',', '.'));
  return Number.isFinite(value) ? value : 0;
}
