import type { MealCook } from '@brovik/shared';
import { useEffect } from 'react';

import { isRefusal } from '@/api/req';
import { copyFor, createFor, onAccountChange } from '@/store';

import { mealApi } from './plan-api';

const SAVE_AFTER_MS = 700;
/** While the backend is out of reach. */
const RETRY_AFTER_MS = 10_000;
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

/** The choices that the backend has yet to take, by food key. */
const timers = new Map<string, ReturnType<typeof setTimeout>>();

function sendAfter(ms: number, key: string, unit: string | null) {
  clearTimeout(timers.get(key));
  const timer = setTimeout(async () => {
    const isOver = await mealApi.setUnit(key, unit).then(() => true, isRefusal);
    if (timers.get(key) !== timer) return;
    if (isOver) timers.delete(key);
    else sendAfter(RETRY_AFTER_MS, key, unit);
  }, ms);
  timers.set(key, timer);
}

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
    sendAfter(SAVE_AFTER_MS, key, unit);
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
