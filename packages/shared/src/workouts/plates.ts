import { DEFAULT_BAR_LB } from './program-records';

const PLATES_LB = [45, 35, 25, 10, 5, 2.5];
/** More than any bar holds: a mistyped weight is not worth a list of a thousand plates. */
const MAX_PLATES = 40;

/** The plates for each side of the bar, in any one unit and largest first; nothing when they can't make the weight. */
export function plateText(
  weight: number,
  bar = DEFAULT_BAR_LB,
  plates: readonly number[] = PLATES_LB,
): string | undefined {
  if (!(weight > 0)) return undefined;
  let left = (weight - bar) / 2;
  const taken: number[] = [];
  for (const plate of plates) {
    while (left >= plate - 0.000001 && taken.length <= MAX_PLATES) {
      taken.push(plate);
      left -= plate;
    }
  }
  if (left > 0.01 || taken.length > MAX_PLATES) return undefined;
  return taken.length > 0 ? `${taken.join(' + ')} / side` : 'Empty bar';
}
