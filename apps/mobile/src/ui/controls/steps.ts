const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max);

/** Clears the floating-point noise of stepped values. */
const clean = (value: number) => Math.round(value * 10_000) / 10_000;

export interface Steps {
  min: number;
  max: number;
  step: number;
}

/** The value at a fraction of a slider's track: the nearest multiple of the step. */
export function valueAt(fraction: number, { min, max, step }: Steps): number {
  const raw = min + clamp(fraction, 0, 1) * (max - min);
  return clamp(clean(Math.round(raw / step) * step), min, max);
}

/** The value of a ruler's tick, counted from `min`. */
export const valueOfTick = (tick: number, { min, max, step }: Steps) =>
  clamp(clean(min + tick * step), min, max);

export const tickCount = ({ min, max, step }: Steps) => Math.round((max - min) / step) + 1;
