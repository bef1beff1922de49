import { LB_PER_KG, type MassUnit, roundToMultiple } from '@brovik/shared';

/** How loads look that a person can put on a bar. */
const PLATES = {
  lb: { typed: 0.1, within: 0.001, step: 5, light: 20 },
  kg: { typed: 0.25, within: 0.01, step: 2.5, light: 10 },
} as const;
const LIGHT_STEP = 0.5;

/** The nearest multiple of `step`, without the tail that binary fractions leave. */
const toStep = (value: number, step: number) => Number(roundToMultiple(value, step).toFixed(3));

const weightIn = (lb: number, unit: MassUnit) => (unit === 'kg' ? lb / LB_PER_KG : lb);

/** What was typed in this unit, if the value lies that close to a multiple people type. */
function typedIn(value: number, unit: MassUnit): number | undefined {
  const { typed, within } = PLATES[unit];
  const near = toStep(value, typed);
  return Math.abs(value - near) <= within ? near : undefined;
}

export function inUnit(lb: number, unit: MassUnit): number {
  if (unit === 'lb') return toStep(lb, 0.1);
  const kg = weightIn(lb, unit);
  return typedIn(kg, unit) ?? toStep(kg, 0.5);
}

export const fmtMass = (lb: number, unit: MassUnit) => String(inUnit(lb, unit));
/** 42.5 kg, stored as 93.696 lb, come back as 42.4998. */
export const wholeMass = (lb: number, unit: MassUnit) => Math.round(toStep(weightIn(lb, unit), 0.01));
/** Between two weights as `wholeMass` shows them: 54 and 61 are 7 apart, whatever was rounded. */
export const wholeChange = (fromLb: number, toLb: number, unit: MassUnit) =>
  wholeMass(toLb, unit) - wholeMass(fromLb, unit);

/** A suggested or converted load: as it was typed, else the nearest that plates make. */
export function loadText(lb: number, unit: MassUnit): string {
  const value = weightIn(lb, unit);
  const { step, light } = PLATES[unit];
  return String(typedIn(value, unit) ?? toStep(value, value < light ? LIGHT_STEP : step));
}

/** What a load comes to when it is lifted as `loadText` says. */
export const shownLb = (lb: number, unit: MassUnit) => toLb(Number(loadText(lb, unit)), unit);

/** By how much plates make a load heavier: 10 lb are 5 kg on a bar. */
export const plateStep = (lb: number, unit: MassUnit) =>
  unit === 'kg' ? Math.max(1, Math.round(weightIn(lb, unit) / PLATES.kg.step)) * PLATES.kg.step : lb;

export const toLb = (value: number, unit: MassUnit) =>
  unit === 'kg' ? toStep(value * LB_PER_KG, 0.001) : value;

/** Typed text in another unit; what is no number stays as it is. */
export function convertText(text: string, from: MassUnit, to: MassUnit): string {
  const value = Number.parseFloat(text.replace(',', '.'));
  return from === to || !Number.isFinite(value) ? text : loadText(toLb(value, from), to);
}

export const bodyIn = (lb: number, unit: MassUnit) => toStep(weightIn(lb, unit), 0.1);
export const fmtBody = (lb: number, unit: MassUnit) => bodyIn(lb, unit).toFixed(1);
export const bodyToLb = (value: number, unit: MassUnit) =>
  unit === 'kg' ? toStep(toLb(value, unit), 0.01) : toStep(value, 0.1);
