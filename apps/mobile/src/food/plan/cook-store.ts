import type { MealCook } from '@brovik/shared';
import { useEffect } from 'react';

import { copyFor, createFor, onAccountChange } from '@/store';

import { mealApi } from './plan-api';

const SAVE_AFTER_MS = 700;
const NOTHING: MealCook = { units: {}, amounts: [] };

/** The cook mode must know the units in a kitchen without a connection too. */
const copy = copyFor<MealCook>('brovik.mealprep.cook');

interface CookStore {
  /** The user's units and amounts; nothing until read. */
  cook: MealCook | undefined;
  load: () => Promise<void>;
  put: (cook: MealCook) => void;
  /** null drops the choice. */
  setUnit: (key: string, unit: string | null) => void;
}

const timers = new Map<string, ReturnType<typeof setTimeout>>();
/** The first screen that shows units reads them; a failed read is left to the next. */
let isAsked = false;

export const useCook = createFor<CookStore>('account', (set, get) => ({
  cook: undefined,
  async load() {
    await copy.showUnless(
      () => get().cook !== undefined,
      (kept) => set({ cook: kept }),
    );
    const { cook } = await mealApi.cook();
    // A choice that still waits to be sent is newer.
    if (timers.size === 0) get().put(cook);
  },
  put(cook) {
    set({ cook });
    void copy.write(cook);
  },
  setUnit(key, unit) {
    const { cook = NOTHING, put } = get();
    const { [key]: _, ...others } = cook.units;
    put({ ...cook, units: unit === null ? others : { ...others, [key]: unit } });
    clearTimeout(timers.get(key));
    timers.set(
      key,
      setTimeout(() => {
        timers.delete(key);
        mealApi.setUnit(key, unit).catch(() => {});
      }, SAVE_AFTER_MS),
    );
  },
}));

onAccountChange(() => {
  for (const timer of timers.values()) clearTimeout(timer);
  timers.clear();
  isAsked = false;
});

/** The preferred unit of each food, by food key. */
export function useCookUnits(): MealCook['units'] {
  const units = useCook(({ cook }) => cook?.units ?? NOTHING.units);
  useEffect(() => {
    if (isAsked) return;
    isAsked = true;
    useCook
      .getState()
      .load()
      .catch(() => {
        isAsked = false;
      });
  }, []);
  return units;
}
