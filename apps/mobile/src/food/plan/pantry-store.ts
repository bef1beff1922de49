import type { DayDate, MealPantryResponse, MealPantryWeek, PantryItem, PantrySet } from '@brovik/shared';

import { createFor, sameSession, whenSignedIn } from '@/store';

import { mealApi } from './plan-api';

interface PantryStore {
  /** By pantry key; nothing until read. */
  items: Record<string, PantryItem> | undefined;
  /** The pantry as each week found it. */
  weeks: Readonly<Record<DayDate, MealPantryWeek | undefined>>;
  apply: (answer: MealPantryResponse) => void;
  load: (week?: DayDate) => Promise<void>;
  set: (items: PantrySet['items'], week?: DayDate) => Promise<void>;
  skip: (week: DayDate) => Promise<void>;
}

/** What is at home. */
export const usePantry = createFor<PantryStore>('account', (set, get) => {
  async function take(call: Promise<MealPantryResponse>) {
    const still = sameSession();
    const answer = await call;
    if (still()) get().apply(answer);
  }
  return {
    items: undefined,
    weeks: {},
    apply: ({ items, week }) =>
      set(({ weeks }) => ({ items, weeks: week ? { ...weeks, [week.weekStart]: week } : weeks })),
    load: async (week) => {
      if (await whenSignedIn()) await take(mealApi.pantry(week));
    },
    set: (items, week) => take(mealApi.setPantry(items, week)),
    skip: (week) => take(mealApi.skipWeek(week)),
  };
});
