import { roundTo } from '../numbers';
import { ENOUGH } from './shop-list';

/** A line of a grocery list. Its amount is in the food's own measure, and absent where it isn't known. */
interface ToBuy {
  key: string;
  /** Where a food's line may have another key once the list has changed. */
  food?: string;
  amount?: number;
}

/** Stands in a `checked` list beside the keys of ticked lines: so much of a food was bought before its line changed. */
const BOUGHT = /^([\d.]+) × (.+)$/;

/** Amounts by food. */
const boughtFoods = (checked: readonly string[]): Map<string, number> =>
  new Map(
    checked.flatMap((entry) => {
      const [, amount, food] = BOUGHT.exec(entry) ?? [];
      return food ? [[food, Number(amount)] as const] : [];
    }),
  );

const measured = (lines: readonly ToBuy[]) =>
  lines
    .map(({ key, food = key, amount = 0 }) => ({ key, food, amount: roundTo(amount, 2) }))
    .filter(({ amount }) => amount > 0);

/** How much of each food was bought, of those with lines and of others. */
export function boughtOf(checked: readonly string[], lines: readonly ToBuy[]): Map<string, number> {
  const bought = boughtFoods(checked);
  for (const { key, food, amount } of measured(lines)) {
    const had = bought.get(food) ?? 0;
    if (checked.includes(key)) bought.set(food, Math.max(had, amount));
    // Who unticked a line has nothing of it.
    else if (had >= amount * ENOUGH) bought.delete(food);
  }
  return bought;
}

/** The share of an open line that is in the cart. */
export function shareInCart(line: ToBuy, checked: readonly string[]): number {
  const [known] = measured([line]);
  if (!known || checked.includes(line.key)) return 0;
  return (boughtOf(checked, [line]).get(known.food) ?? 0) / known.amount;
}

/** The ticks of a list that has changed: a line is ticked when as much of its food was bought as it needs now. */
export function checkedAfter(
  checked: readonly string[],
  before: readonly ToBuy[],
  after: readonly ToBuy[],
): string[] {
  const [old, now] = [measured(before), measured(after)];
  const bought = boughtOf(checked, before);
  const keys = new Set([...old, ...now].map(({ key }) => key));
  const isSame = (food: string, amount: number) =>
    now.some((line) => line.food === food && line.amount === amount);
  return [
    ...checked.filter((entry) => !BOUGHT.test(entry) && !keys.has(entry)),
    ...now.filter(({ food, amount }) => (bought.get(food) ?? 0) >= amount * ENOUGH).map(({ key }) => key),
    ...[...bought]
      .filter(([food, amount]) => !isSame(food, amount))
      .map(([food, amount]) => `${amount} × ${food}`),
  ];
}

/** The ticks once the food of these lines lies in the cart no longer. */
export function takenOut(checked: readonly string[], lines: readonly ToBuy[]): string[] {
  const gone = new Set(lines.flatMap(({ key, food = key }) => [key, food]));
  return checked.filter((entry) => !gone.has(BOUGHT.exec(entry)?.[2] ?? entry));
}
