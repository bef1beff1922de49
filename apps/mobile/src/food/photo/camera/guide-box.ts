export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

const SIDE = 40;
/** Left free for the top bar, and for the controls at the bottom. */
const [ABOVE, BELOW] = [60, 236];

/** Where the plate belongs: upright, and between the controls where there is room. */
export function guideBox(
  screen: { width: number; height: number },
  insets: { top: number; bottom: number },
): Box {
  const width = screen.width - 2 * SIDE;
  const highest = insets.top + ABOVE;
  const lowest = screen.height - insets.bottom - BELOW;
  const height = Math.max(160, Math.min(1.23 * width, lowest - highest));
  const centred = (screen.height - height) / 2;
  return { x: SIDE, y: Math.max(highest, Math.min(centred, lowest - height)), width, height };
}
