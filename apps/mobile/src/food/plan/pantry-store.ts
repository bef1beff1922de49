import type { DayDate, MealPantryResponse, MealPantryWeek, PantryItem, PantrySet } from '@brovik/shared';

import { copyFor, createFor, requireUser } from '@/store';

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

/** A shop may be without a connection. */
const copy = copyFor<Pick<PantryStore, 'items' | 'weeks'>>('brovik.mealprep.pantry');

/** What is at home. */
export const usePantry = createFor<PantryStore>('account', (set, get) => {
  const take = async (call: Promise<MealPantryResponse>) => get().apply(await call);
  return {
    items: undefined,
    weeks: {},
    apply: ({ items, week }) => {
      set(({ weeks }) => ({ items, weeks: week ? { ...weeks, [week.weekStart]: week } : weeks }));
      const { weeks } = get();
      // This week's and the next's, also where another day began them.
      const latest = Object.keys(weeks).sort().slice(-4);
      void copy.write({ items, weeks: Object.fromEntries(latest.map((start) => [start, weeks[start]])) });
    },
    load: async (week) => {
      await requireUser();
      await copy.showUnless(() => get().items !== undefined, set);
      await take(mealApi.pantry(week));
    },
    set: (items, week) => take(mealApi.setPantry(items, week)),
    skip: (week) => take(mealApi.skipWeek(week)),
  };
});
