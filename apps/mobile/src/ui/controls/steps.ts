import { clamp } from '@brovik/shared';

/** Clears the floating-point noise of stepped values. */
const clean = (value: number) => Math.round(value * 10_000) / 10_000;

export interface Steps {
  min: number;
  max: number;
  step: number;
}

/** The nearest multiple of the step, counted from 0 and held within the ends. */
export const snapped = (value: number, { min, max, step }: Steps) =>
  clamp(clean(Math.round(value / step) * step), min, max);

/** So many steps on. From between two, the first is as far as the next one. */
export function stepped(value: number, count: number, steps: Steps) {
  const at = clean(value / steps.step);
  return snapped(((count > 0 ? Math.floor(at) : Math.ceil(at)) + count) * steps.step, steps);
}

/** The value of a ruler's tick, counted from `min`. */
export const valueOfTick = (tick: number, { min, max, step }: Steps) =>
  clamp(clean(min + tick * step), min, max);

export const tickOf = (value: number, { min, step }: Steps) => Math.round((value - min) / step);

export const tickCount = (steps: Steps) => tickOf(steps.max, steps) + 1;
