import type { ArrowCurve } from '@/ui/drawn-arrow';

/** From the outline's edge to the prompt in it: its border and its padding. */
export const OUTLINE_INSET = 13.5;
export const BUTTON_HEIGHT = 46;
export const BUTTON_GAP = 9;

export const promptWidth = (windowWidth: number) => Math.min(360, Math.round(0.79 * windowWidth));

interface Target {
  /** Width of the prompt, and of the window around it. */
  width: number;
  windowWidth: number;
  /** Top of the button to choose, from the outline's edge. */
  top: number;
  isLast: boolean;
}

/** Points at the button to choose: from the right margin, or from below when it is the last. */
export function arrowTo({ width, windowWidth, top, isLast }: Target): ArrowCurve {
  if (isLast) {
    const to = { x: OUTLINE_INSET + 0.65 * width, y: top + 51 };
    return [
      { x: to.x + 30, y: to.y + 85 },
      { x: to.x + 44, y: to.y + 48 },
      { x: to.x + 22, y: to.y + 17 },
      to,
    ];
  }
  const block = width + 2 * OUTLINE_INSET;
  const margin = (windowWidth - block) / 2;
  const to = { x: OUTLINE_INSET + width - 6, y: top + BUTTON_HEIGHT / 2 };
  return [
    { x: block + 0.5 * margin, y: to.y + 150 },
    { x: block + 0.95 * margin, y: to.y + 90 },
    { x: block + 0.8 * margin, y: to.y + 14 },
    to,
  ];
}

interface Area {
  /** From the window's top. */
  y: number;
  height: number;
}

/** Centres the block in the window as far as its area allows; scales it down where it is too high. */
export function placeBlock(height: number, area: Area, windowHeight: number) {
  if (height > area.height) return { top: 0, scale: area.height / height };
  const centred = (windowHeight - height) / 2 - area.y;
  return { top: Math.min(Math.max(0, centred), area.height - height), scale: 1 };
}
