export interface Point {
  x: number;
  y: number;
}

/** A cubic curve: where it starts, its two controls, and where it ends. */
export type Curve = readonly [from: Point, control1: Point, control2: Point, to: Point];

const at = ({ x, y }: Point) => `${x} ${y}`;
const rounded = (value: number) => Number(value.toFixed(2));

/** An arrow along a curve, as vector paths of its stem and its head. */
export const curvedArrow = (from: Point, control1: Point, control2: Point, to: Point) => ({
  stem: `M${at(from)} C${at(control1)}, ${at(control2)}, ${at(to)}`,
  head: arrowHead(to, control2),
});

/** Two short lines that meet at the tip, opening toward `from`. */
export function arrowHead(tip: Point, from: Point, length = 13, angle = 30): string {
  const distance = Math.hypot(from.x - tip.x, from.y - tip.y) || 1;
  const back = { x: (from.x - tip.x) / distance, y: (from.y - tip.y) / distance };
  const side = (degrees: number): Point => {
    const turn = (degrees * Math.PI) / 180;
    return {
      x: rounded(tip.x + length * (back.x * Math.cos(turn) - back.y * Math.sin(turn))),
      y: rounded(tip.y + length * (back.x * Math.sin(turn) + back.y * Math.cos(turn))),
    };
  };
  const point = { x: rounded(tip.x), y: rounded(tip.y) };
  return `M${at(side(angle))} L${at(point)} L${at(side(-angle))}`;
}

const CHORDS = 24;

/** A length that is never shorter than the curve, for a dash that covers it. */
export function curveLength([from, control1, control2, to]: Curve): number {
  const pointAt = (share: number): Point => {
    const rest = 1 - share;
    const mix = (key: keyof Point) =>
      rest ** 3 * from[key] +
      3 * rest ** 2 * share * control1[key] +
      3 * rest * share ** 2 * control2[key] +
      share ** 3 * to[key];
    return { x: mix('x'), y: mix('y') };
  };
  let length = 0;
  for (let chord = 0; chord < CHORDS; chord++) {
    const [a, b] = [pointAt(chord / CHORDS), pointAt((chord + 1) / CHORDS)];
    length += Math.hypot(b.x - a.x, b.y - a.y);
  }
  return Math.ceil(length) + 1;
}
