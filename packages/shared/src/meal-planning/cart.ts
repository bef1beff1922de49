import { ENOUGH, mealPackKey, type ShopLine } from './shop-list';

/**
 * Stands in a plan's `checked` list beside the keys of ticked lines: so much of a food was bought before its line
 * changed. Unlike a key it has no colon.
 */
const BOUGHT = /^(\d+) g ([^:]+)$/;

/** Grams by `mealPackKey`. */
const boughtFoods = (checked: readonly string[]): Map<string, number> =>
  new Map(
    checked.flatMap((entry) => {
      const [, grams, food] = BOUGHT.exec(entry) ?? [];
      return food ? [[food, Number(grams)] as const] : [];
    }),
  );

const purchases = (lines: readonly ShopLine[]) =>
  lines.flatMap((line) =>
    line.buyG ? [{ key: line.key, food: mealPackKey(line), grams: Math.ceil(line.buyG) }] : [],
  );

/** How much of an open line is in the cart, in its packs or else its unit. */
export function partInCart(line: ShopLine, checked: readonly string[]): number {
  const [purchase] = purchases([line]);
  if (!purchase || checked.includes(line.key)) return 0;
  const part = (boughtFoods(checked).get(purchase.food) ?? 0) / purchase.grams;
  // Who unticked a line has nothing of it.
  return part < ENOUGH ? part * (line.packs ?? line.amount) : 0;
}

/** The ticks of a list that has changed: a line is ticked when as much of its food was bought as it needs now. */
export function checkedAfter(
  checked: readonly string[],
  before: readonly ShopLine[],
  after: readonly ShopLine[],
): string[] {
  const [old, now] = [purchases(before), purchases(after)];
  const bought = boughtFoods(checked);
  for (const { key, food, grams } of old) {
    const had = bought.get(food) ?? 0;
    if (checked.includes(key)) bought.set(food, Math.max(had, grams));
    else if (had >= grams * ENOUGH) bought.delete(food);
  }
  const weighed = new Set([...old, ...now].map(({ key }) => key));
  const isSame = (food: string, grams: number) =>
    now.some((line) => line.food === food && line.grams === grams);
  return [
    ...checked.filter((entry) => !BOUGHT.test(entry) && !weighed.has(entry)),
    ...now.filter(({ food, grams }) => (bought.get(food) ?? 0) >= grams * ENOUGH).map(({ key }) => key),
    ...[...bought]
      .filter(([food, grams]) => !isSame(food, grams))
      .map(([food, grams]) => `${grams} g ${food}`),
  ];
}
