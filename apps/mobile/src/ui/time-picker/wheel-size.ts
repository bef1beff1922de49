export const ROW_HEIGHT = 40;
export const WHEEL_HEIGHT = 200;
export const WHEEL_WIDTH = 64;

export const nearestRow = (offset: number, count: number) =>
  Math.max(0, Math.min(count - 1, Math.round(offset / ROW_HEIGHT)));
