/*
 * Sets up the shared Ruler for body weights, with steps and reach taken from BODY_RULER for the
 * unit.
 */
import type { MassUnit } from '@brovik/shared';

import { BODY_RULER } from '@/store/mass';
import { Ruler } from '@/ui';

/** The ends of the ruler that opens around a weight. */
export function rulerAround(value: number, unit: MassUnit) {
  const { floor, span } = BODY_RULER[unit];
  // A weight of 103.6 centres on 103. Only the lower end is held at the floor, so near it the
  // range is lopsided.
  const centre = Math.floor(value);
  return { min: Math.max(floor, centre - span), max: centre + span };
}

interface WeightRulerProps {
  value: number;
  min: number;
  max: number;
  unit: MassUnit;
  onChange: (value: number) => void;
}

/** Picks a body weight. */
export function WeightRuler({ value, unit, ...ruler }: WeightRulerProps) {
  const { step, notches, major } = BODY_RULER[unit];
  return (
    <Ruler
      aria-label={`Weight in ${unit}`}
      value={Math.round(value * notches) / notches}
      step={step}
      major={major}
      format={(mark) => String(Math.round(mark))}
      {...ruler}
    />
  );
}
