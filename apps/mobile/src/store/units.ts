import { exerciseKey, type MassUnit } from '@brovik/shared';
import { useCallback } from 'react';
import { create } from 'zustand';

import { readStored, readStoredJson, writeStored, writeStoredJson } from './device-storage';
import { ONBOARDING } from './onboarding-flag';

const UNIT = 'brovik.massUnit';
const LIFT_UNITS = 'brovik.massUnit.lifts';
const SUGGEST = 'brovik.gym.suggest';
const POUND_REGIONS = ['US', 'LR', 'MM'];

const isUnit = (value: unknown): value is MassUnit => value === 'lb' || value === 'kg';

/** The unit of the region that a locale name tells, such as "de-DE"; pounds when it tells none. */
export function unitOfLocale(locale: string): MassUnit {
  const region = locale
    .split(/[-_]/)
    .slice(1)
    .find((part) => /^[A-Z]{2}$/.test(part));
  return region && !POUND_REGIONS.includes(region) ? 'kg' : 'lb';
}

function deviceUnit(): MassUnit {
  try {
    return unitOfLocale(Intl.DateTimeFormat().resolvedOptions().locale);
  } catch {
    return 'lb';
  }
}

async function savedUnit(): Promise<MassUnit> {
  const saved = await readStored(UNIT);
  if (isUnit(saved)) return saved;
  const onboarding = await readStoredJson<{ answers?: { weightUnit?: unknown } }>(ONBOARDING);
  const answered = onboarding?.answers?.weightUnit;
  return isUnit(answered) ? answered : deviceUnit();
}

async function savedLiftUnits(): Promise<Record<string, MassUnit>> {
  const saved = (await readStoredJson<Record<string, unknown>>(LIFT_UNITS)) ?? {};
  return Object.fromEntries(
    Object.entries(saved).filter((entry): entry is [string, MassUnit] => isUnit(entry[1])),
  );
}

type Units = {
  unit: MassUnit;
  /** Lifts that are logged in another unit, by exercise key. */
  byLift: Record<string, MassUnit>;
  loaded: boolean;
  load: () => Promise<void>;
  setUnit: (unit: MassUnit) => void;
  setLiftUnit: (exerciseKey: string, unit: MassUnit) => void;
};

export const useUnits = create<Units>()((set, get) => ({
  unit: 'lb',
  byLift: {},
  loaded: false,
  load: async () => {
    if (get().loaded) return;
    const [unit, byLift] = await Promise.all([savedUnit(), savedLiftUnits()]);
    // Who chose a unit while this was read keeps it, and the lifts' own units too.
    set((now) => ({
      unit: now.loaded ? now.unit : unit,
      byLift: { ...byLift, ...now.byLift },
      loaded: true,
    }));
  },
  setUnit: (unit) => {
    set({ unit, loaded: true });
    void writeStored(UNIT, unit);
  },
  setLiftUnit: (exerciseKey, unit) => {
    const { [exerciseKey]: _last, ...others } = get().byLift;
    const byLift = unit === get().unit ? others : { ...others, [exerciseKey]: unit };
    set({ byLift });
    void writeStoredJson(LIFT_UNITS, byLift);
  },
}));
void useUnits.getState().load();

export const massUnit = () => useUnits.getState().unit;
export const useMassUnit = () => useUnits((units) => units.unit);
export const liftUnitOf = (units: Pick<Units, 'unit' | 'byLift'>, exerciseKey: string) =>
  units.byLift[exerciseKey] ?? units.unit;
export const liftUnit = (exerciseKey: string) => liftUnitOf(useUnits.getState(), exerciseKey);
export const useLiftUnit = (exerciseKey: string) => useUnits((units) => liftUnitOf(units, exerciseKey));

/** Gives the unit of any lift by its name and, if it is one of the library's, its id. */
export function useUnitFor() {
  const units = useUnits();
  return useCallback(
    (name: string, exerciseId?: string) => liftUnitOf(units, exerciseKey(name, exerciseId)),
    [units],
  );
}

/** Whether weights are suggested in the Gym tab. */
export const useSuggest = create<{ on: boolean; setOn: (on: boolean) => void }>()((set) => ({
  on: true,
  setOn: (on) => {
    set({ on });
    void writeStored(SUGGEST, on ? '1' : '0');
  },
}));
void readStored(SUGGEST).then((saved) => {
  if (saved === '0') useSuggest.setState({ on: false });
});

export const suggestOn = () => useSuggest.getState().on;
