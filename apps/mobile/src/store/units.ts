import { exerciseKey, type MassUnit, regionOf } from '@brovik/shared';
import { useCallback } from 'react';

import { onboardingApi } from '@/api/onboarding';

import { ONBOARDING } from './onboarding-flag';
import { createFor, forEachUser, sameUser, storedFor, storedTextFor } from './owner';
import { appState } from './state';

const unitRecord = storedTextFor('guest', 'brovik.massUnit');
const liftUnitsRecord = storedFor<Record<string, unknown>>('guest', 'brovik.massUnit.lifts');
const suggestRecord = storedTextFor('guest', 'brovik.gym.suggest');
const onboardingRecord = storedFor<{ answers?: { weightUnit?: unknown } }>('guest', ONBOARDING);
const POUND_REGIONS = ['US', 'LR', 'MM'];

const isUnit = (value: unknown): value is MassUnit => value === 'lb' || value === 'kg';

/** The unit of the region that a locale name tells, such as "de-DE"; pounds when it tells none. */
export function unitOfLocale(locale: string): MassUnit {
  const region = regionOf(locale);
  return region && !POUND_REGIONS.includes(region) ? 'kg' : 'lb';
}

function deviceUnit(): MassUnit {
  try {
    return unitOfLocale(Intl.DateTimeFormat().resolvedOptions().locale);
  } catch {
    return 'lb';
  }
}

async function savedUnit(): Promise<MassUnit | undefined> {
  const saved = await unitRecord.read();
  if (isUnit(saved)) return saved;
  const answered = (await onboardingRecord.read())?.answers?.weightUnit;
  return isUnit(answered) ? answered : undefined;
}

async function savedLiftUnits(): Promise<Record<string, MassUnit>> {
  const saved = (await liftUnitsRecord.read()) ?? {};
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
  /** After onboarding, whose answers tell a unit too. */
  loadAgain: () => Promise<void>;
  setUnit: (unit: MassUnit) => void;
  setLiftUnit: (exerciseKey: string, unit: MassUnit) => void;
};

/** The unit of an onboarding on another device. */
async function takeToldUnit(still: () => boolean) {
  const told = await onboardingApi.getAnswers().catch(() => undefined);
  const unit = told?.answers.weightUnit;
  if (unit && still() && !(await savedUnit())) useUnits.getState().setUnit(unit);
}

export const useUnits = createFor<Units>('account', (set, get) => ({
  unit: 'lb',
  byLift: {},
  loaded: false,
  load: async () => {
    if (get().loaded) return;
    const still = sameUser();
    const [unit, byLift] = await Promise.all([savedUnit(), savedLiftUnits()]);
    if (!still()) return;
    // Who chose a unit while this was read keeps it, and the lifts' own units too.
    set((now) => ({
      unit: now.loaded ? now.unit : (unit ?? deviceUnit()),
      byLift: { ...byLift, ...now.byLift },
      loaded: true,
    }));
    // Nobody waits for that.
    if (!unit && appState.getState().userId) void takeToldUnit(still);
  },
  loadAgain: () => {
    set({ loaded: false });
    return get().load();
  },
  setUnit: (unit) => {
    set({ unit, loaded: true });
    void unitRecord.write(unit);
  },
  setLiftUnit: (exerciseKey, unit) => {
    const { [exerciseKey]: _last, ...others } = get().byLift;
    const byLift = unit === get().unit ? others : { ...others, [exerciseKey]: unit };
    set({ byLift });
    void liftUnitsRecord.write(byLift);
  },
}));
forEachUser(() => useUnits.getState().load());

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

/** Behind a lift's sets where other lifts stand around them: their unit, when it isn't everybody's. */
export const unitMark = (sets: readonly { weightLb: number }[], unit: MassUnit) =>
  unit !== massUnit() && sets.some(({ weightLb }) => weightLb > 0) ? ` (${unit})` : '';

/** Whether weights are suggested in the Gym tab. */
export const useSuggest = createFor<{ on: boolean; setOn: (on: boolean) => void }>('account', (set) => ({
  on: true,
  setOn: (on) => {
    set({ on });
    void suggestRecord.write(on ? '1' : '0');
  },
}));
forEachUser(async (still) => {
  const saved = await suggestRecord.read();
  if (saved === '0' && still()) useSuggest.setState({ on: false });
});

export const suggestOn = () => useSuggest.getState().on;
