import type { ArrowCurve } from '@/ui/drawn-arrow';

/** The drawn sheet at its own size. */
export const SHEET = { width: 402, height: 813 } as const;

/** From the sheet to the outer edge of the outline around it. */
export const OUTLINE_ROOM = 9.25;

export interface Space {
  width: number;
  height: number;
}

/** Where the drawn sheet stands in its space, and how large. */
export function placeSheet(space?: Space) {
  if (!space) return { scale: 0.6, left: 0, top: OUTLINE_ROOM };
  const { width, height } = space;
  const fitting = Math.min((0.6 * width) / SHEET.width, (height - 2 * OUTLINE_ROOM) / SHEET.height);
  const scale = Math.max(0.3, fitting);
  return {
    scale,
    left: (width - SHEET.width * scale) / 2,
    top: Math.max(OUTLINE_ROOM, (height - SHEET.height * scale) / 2),
  };
}

/** The arrows to "Turn On All" from the left margin, and to "Allow" from the right one. */
export function arrowsTo(space: Space): [turnOnAll: ArrowCurve, allow: ArrowCurve] {
  const { scale, left, top } = placeSheet(space);
  const one = { x: left + 22 * scale - 6, y: top + 384.5 * scale };
  const marginLeft = left - 8;
  const two = { x: left + 363 * scale + 6, y: top + 686.5 * scale };
  const edge = left + SHEET.width * scale + 8;
  const marginRight = space.width - edge;
  return [
    [
      { x: 0.41 * marginLeft, y: one.y - 75 },
      { x: 0.3 * marginLeft, y: one.y - 31 },
      { x: one.x - 36, y: one.y },
      one,
    ],
    [
      { x: edge + 0.64 * marginRight, y: two.y - 88 },
      { x: edge + 0.86 * marginRight, y: two.y - 42 },
      { x: two.x + 48, y: two.y },
      two,
    ],
  ];
}

const CHORDS = 24;

/** At least as long as the curve. */
export function curveLength(curve: ArrowCurve): number {
  const pointAt = (share: number) => {
    const rest = 1 - share;
    const weights = [rest ** 3, 3 * rest ** 2 * share, 3 * rest * share ** 2, share ** 3];
    const sum = (key: 'x' | 'y') =>
      curve.reduce((total, dot, index) => total + (weights[index] ?? 0) * dot[key], 0);
    return { x: sum('x'), y: sum('y') };
  };
  let length = 0;
  let last = pointAt(0);
  for (let chord = 1; chord <= CHORDS; chord++) {
    const next = pointAt(chord / CHORDS);
    length += Math.hypot(next.x - last.x, next.y - last.y);
    last = next;
  }
  return Math.ceil(length) + 1;
}
