/** Takes some out of a list on show, before the backend has heard of it. Answers how to put them back. */
export function takeOut<T>(
  change: (next: (held: readonly T[]) => T[]) => void,
  isOut: (one: T) => boolean,
  order: (a: T, b: T) => number = () => 0,
): () => void {
  let taken: T[] = [];
  change((held) => {
    taken = held.filter(isOut);
    return held.filter((one) => !isOut(one));
  });
  // It may have been read anew meanwhile, with them.
  return () => change((held) => [...held.filter((one) => !isOut(one)), ...taken].sort(order));
}
