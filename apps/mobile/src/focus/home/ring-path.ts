/** The outline of a rounded square, from the middle of its top edge clockwise. */
export function ringPath(inset: number, side: number, radius: number) {
  const start = inset + radius;
  const end = inset + side - radius;
  const far = inset + side;
  const corner = (x: number, y: number) => `A${radius} ${radius} 0 0 1 ${x} ${y}`;
  const path = [
    `M${inset + side / 2} ${inset}`,
    `H${end}`,
    corner(far, start),
    `V${end}`,
    corner(end, far),
    `H${start}`,
    corner(inset, end),
    `V${start}`,
    corner(start, inset),
    'Z',
  ].join('');
  return { path, length: 4 * (side - 2 * radius) + 2 * Math.PI * radius };
}
