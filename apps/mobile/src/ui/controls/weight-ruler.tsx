import type { MassUnit } from '@brovik/shared';
import { useState } from 'react';

import { bodyIn, bodyToLb } from '@/store/mass';
import { useMassUnit } from '@/store/units';

import { Ruler } from './ruler';

/** `major` counts steps from one large mark to the next. */
const RULERS = {
  lb: { step: 0.2, notches: 5, span: 40, floor: 60, major: 5 },
  kg: { step: 0.1, notches: 10, span: 18, floor: 27, major: 10 },
} as const;

/** The ends of the ruler that opens around a weight. */
export function rulerAround(value: number, unit: MassUnit) {
  const { floor, span } = RULERS[unit];
  const centre = Math.floor(value);
  return { min: Math.max(floor, centre - span), max: centre + span };
}

/** A weight as the ruler picks it; `startLb` until then. It stays the same one when its user changes the unit. */
export function useWeightRuler(startLb: number) {
  const unit = useMassUnit();
  const [chosenLb, setChosenLb] = useState<number>();
  const [openedLb, setOpenedLb] = useState<number>();
  const ruler = openedLb === undefined ? undefined : rulerAround(bodyIn(openedLb, unit), unit);
  return {
    unit,
    shown: bodyIn(chosenLb ?? openedLb ?? startLb, unit),
    /** Its ends, while it is open. */
    ruler,
    open: () => setOpenedLb(chosenLb ?? startLb),
    choose(value: number) {
      setChosenLb(bodyToLb(value, unit));
      // At its end it goes on from there: a first weight may lie anywhere.
      if (ruler && (value <= ruler.min || value >= ruler.max)) setOpenedLb(bodyToLb(value, unit));
    },
    close() {
      setOpenedLb(undefined);
      setChosenLb(undefined);
    },
  };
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
  const { step, notches, major } = RULERS[unit];
  return (
    <Ruler
      key={unit}
      aria-label={`Weight in ${unit}`}
      value={Math.round(value * notches) / notches}
      step={step}
      major={major}
      {...ruler}
    />
  );
}
