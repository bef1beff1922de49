// These run on the phone's animation thread too, which "worklet" makes possible.

/** A size along the list, and across it. */
export type Size = { main: number; cross: number };
export type Sizes = Readonly<Record<string, Size>>;

/** How the items stand: the space between two, and before the first. */
export type Spacing = { gap: number; pad: number };

/** Held this near an end of a strip, an item scrolls it. */
const EDGE = 56;
/** At the edge itself, a second. */
const EDGE_SPEED = 520;
const LONGEST_FRAME_MS = 34;

/** Where an item begins when the items stand in this order. */
export function offsetOf(key: string, order: readonly string[], sizes: Sizes, { gap, pad }: Spacing): number {
  'worklet';
  let offset = pad;
  for (const each of order) {
    if (each === key) break;
    offset += (sizes[each]?.main ?? 0) + gap;
  }
  return offset;
}

export function extent(order: readonly string[], sizes: Sizes, { gap, pad }: Spacing): Size {
  'worklet';
  let main = pad + gap * Math.max(0, order.length - 1);
  let cross = 0;
  for (const key of order) {
    main += sizes[key]?.main ?? 0;
    cross = Math.max(cross, sizes[key]?.cross ?? 0);
  }
  return { main, cross };
}

/**
 * The order while an item is held at `start`. It passes a neighbour when its edge in the direction of the drag crosses
 * the neighbour's middle. The very same list comes back when nothing changes.
 */
export function settledOrder(
  order: readonly string[],
  held: string,
  start: number,
  sizes: Sizes,
  spacing: Spacing,
): readonly string[] {
  'worklet';
  const size = sizes[held];
  const now = order.indexOf(held);
  if (!size || now < 0) return order;
  const others: string[] = [];
  let place = 0;
  for (const [at, key] of order.entries()) {
    if (key === held) continue;
    others.push(key);
    const middle = offsetOf(key, order, sizes, spacing) + (sizes[key]?.main ?? 0) / 2;
    if (middle < (at < now ? start : start + size.main)) place += 1;
  }
  if (place === now) return order;
  others.splice(place, 0, held);
  return others;
}

/** How far a strip scrolls in one frame while the finger is at `x` of its visible width. */
export function edgeStep(x: number, width: number, frameMs: number): number {
  'worklet';
  const strength =
    x < EDGE
      ? -Math.min(1, (EDGE - x) / EDGE)
      : x > width - EDGE
        ? Math.min(1, (x - (width - EDGE)) / EDGE)
        : 0;
  return (strength * EDGE_SPEED * Math.min(frameMs, LONGEST_FRAME_MS)) / 1000;
}
