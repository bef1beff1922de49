const SAME_IN_PLURAL = /(?:i|squash|cheese|eggplant)$/;
/** After a place: "Greek yogurt" keeps its capital. */
const NAMED_AFTER = /^(?:Brussels|Dijon|English|Greek|Italian|Parmesan|Thai)\b/;

/** A food's name after its amount: "onion", "2 onions", "1 egg". */
export function foodNoun(name: string, amount: number, unit = ''): string {
  const plain = NAMED_AFTER.test(name) ? name : name.charAt(0).toLowerCase() + name.slice(1);
  const isOne = unit === '' && amount <= 1;
  if (isOne) return plain.replace(/(?<!s)s$/, '');
  if (plain.endsWith('to')) return `${plain}es`;
  return unit !== '' || plain.endsWith('s') || SAME_IN_PLURAL.test(plain) ? plain : `${plain}s`;
}
