import type { MealCook } from '@brovik/shared';
import { useEffect } from 'react';

import { copyFor, createFor, onAccountChange } from '@/store';
import { makeUntold } from '@/store/untold';

import { mealApi } from './plan-api';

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

/** A food by its key, and the unit that is chosen for it. */
type Choice = { key: string; unit: string | null };

const untold = makeUntold<Choice>(
  'brovik.mealprep.units',
  ({ key, unit }) => mealApi.setUnit(key, unit),
  () => useCook.getState().load(),
);

/** Takes up what an earlier run of the app couldn't tell the backend. */
export const sendUnits = untold.load;

function withChoice(cook: MealCook, { key, unit }: Choice): MealCook {
  const { [key]: _, ...others } = cook.units;
  return { ...cook, units: unit === null ? others : { ...others, [key]: unit } };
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
    await untold.load();
    get().put((await mealApi.cook()).cook);
  },
  put(answer) {
    const cook = untold.left().reduce(withChoice, answer);
    set({ cook });
    void copy.write(cook);
  },
  setUnit(key, unit) {
    void untold.add({ key, unit });
    get().put(get().cook ?? NOTHING);
  },
}));

onAccountChange(() => {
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
