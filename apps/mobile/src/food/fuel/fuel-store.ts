import {
  type DayDate,
  FUEL_STARTER_RECIPES,
  type FuelCheckin,
  type FuelCheckinAnswer,
  type FuelCheckinResponse,
  type FuelGroceryState,
  type FuelLogMealRequest,
  type FuelMealLog,
  type FuelRecent,
  type FuelRecipe,
  type FuelWeekPlan,
  localDay,
} from '@brovik/shared';

import { makeRequestQueue } from '@/api/queue';
import { isUnknownPath } from '@/api/req';
import { createFor, requireUser, useStore } from '@/store';
import { inThisSession, sameSession } from '@/store/account-change';
import { makeExchange } from '@/store/exchange';
import { knownPrivacy, usePrivacy } from '@/store/settings';

import { makeTicks } from '../ticks';
import { thisWeek } from './days';
import { fuelApi, type MealChange } from './fuel-api';
import { mealToCome, stillUnderway, unlisted } from './underway';

/** The backend can't change logged meals yet. */
export class FuelEditUnavailable extends Error {}

/** A meal to log; without a date it is today's. */
export type MealToLog = Omit<FuelLogMealRequest, 'date'> & { date?: DayDate };

type Fuel = {
  /** Null until they are first loaded, as everything below. */
  preps: FuelRecipe[] | null;
  recents: FuelRecent[] | null;
  /** This week's own recipes, and what of their groceries is ticked off. */
  week: FuelWeekPlan | null;
  grocery: FuelGroceryState | null;
  checkin: FuelCheckinResponse | null;
  /** Meals of today that the day's record doesn't hold yet. */
  underway: FuelMealLog[];
  /** How many logged meals have come, changed or gone: of another day than today nothing else tells. */
  changes: number;

  refreshPreps: () => Promise<void>;
  /** Gone at once, and back when it couldn't be deleted. */
  deleteRecipe: (id: string) => Promise<void>;
  refreshRecents: () => Promise<void>;
  loadWeek: () => Promise<void>;
  saveWeek: (plan: FuelWeekPlan) => Promise<void>;
  loadGrocery: () => Promise<void>;
  toggleGrocery: (itemKey: string) => void;
  log: (meal: MealToLog) => Promise<FuelMealLog>;
  /** Gives a serving back to its recipe, which `remove` doesn't. */
  unlog: (meal: FuelMealLog) => Promise<void>;
  remove: (meal: FuelMealLog) => Promise<void>;
  updateMeal: (mealId: string, change: MealChange) => Promise<void>;
  refreshCheckin: () => Promise<void>;
  /** Answers the check-in as it is then. */
  answerCheckin: (checkinId: string, answer: FuelCheckinAnswer['answer']) => Promise<FuelCheckin>;
  /** An own recipe by its id, or the one made from this starter recipe, which is made now if need be. */
  ensureRecipe: (recipeOrStarterId: string) => Promise<FuelRecipe | null>;
};

const ignored = () => {};

/** The own recipes' grocery lists, by their weeks. */
const ticks = makeTicks('brovik.fuel.ticks', {
  read: async (weekStart) => (await fuelApi.grocery(weekStart)).grocery.checked,
  save: (weekStart, checked) => fuelApi.saveGrocery({ weekStart, checked }),
  onSaved(weekStart, checked) {
    if (useFuel.getState().grocery?.weekStart === weekStart)
      useFuel.setState({ grocery: { weekStart, checked } });
  },
});

export const sendRecipeTicks = ticks.load;

/**
 * Unless the user is known to share meals, nothing is said of it: the backend must not post a private one. On a poor
 * connection what was told before counts.
 */
async function sharesMeals() {
  await knownPrivacy();
  const { privacy, synced } = usePrivacy.getState();
  return synced && privacy.meals !== 'me';
}

/** What the Food tab knows of the account, and everything that logs food. */
export const useFuel = createFor<Fuel>('account', (set, get) => {
  const checkins = makeExchange((checkin: FuelCheckinResponse) => set({ checkin }));
  /** Recipes as they will be once the backend has heard of it; nothing is left of a deleted one. */
  const changing = new Map<string, FuelRecipe | undefined>();
  const recipes = makeExchange(({ preps }: Pick<Fuel, 'preps'>) =>
    set({
      preps:
        preps?.flatMap((recipe) => (changing.has(recipe.id) ? (changing.get(recipe.id) ?? []) : recipe)) ??
        null,
    }),
  );
  const weekInTurn = makeRequestQueue();
  /** As the backend has it, for a change that couldn't be saved. */
  let savedWeek: FuelWeekPlan | null = null;
  const day = () => useStore.getState();
  const noteChange = () => set(({ changes }) => ({ changes: changes + 1 }));
  /** Meals of a recipe of which nothing was left: there is no serving to give back. */
  const beyondCooked = new Set<string>();

  const without = (meal: FuelMealLog) => get().underway.filter(({ id }) => id !== meal.id);
  const show = (meal: FuelMealLog, inPlaceOf = meal) =>
    // One that was sent again may stand in the day before its answer comes.
    set({ underway: unlisted([...without(inPlaceOf), meal], day().nutritionDay?.meals) });
  const unshow = (meal: FuelMealLog) => set({ underway: without(meal) });

  /** Shows at once what becomes of a recipe, and it as it was when that failed. */
  async function changeRecipe<Answer>(
    id: string,
    change: (recipe: FuelRecipe) => FuelRecipe | undefined,
    send: () => Promise<Answer>,
  ): Promise<Answer> {
    const place = get().preps?.findIndex((recipe) => recipe.id === id) ?? -1;
    const before = get().preps?.[place];
    if (!before) return send();
    const still = sameSession();
    const put = (recipe: FuelRecipe | undefined) => {
      const others = get().preps?.filter((other) => other.id !== id);
      if (others) set({ preps: others.toSpliced(place, 0, ...(recipe ? [recipe] : [])) });
    };
    const after = change(before);
    changing.set(id, after);
    put(after);
    try {
      return (await recipes.change(async () => ({ answer: await send(), preps: get().preps }))).answer;
    } catch (error) {
      if (still()) put(before);
      throw error;
    } finally {
      changing.delete(id);
    }
  }
  const withMore = (servings: number) => (recipe: FuelRecipe) => ({
    ...recipe,
    servingsLeft: Math.max(0, recipe.servingsLeft + servings),
  });

  async function refreshAfterServing(prepId: string | undefined) {
    if (!prepId) return;
    await get().refreshPreps().catch(ignored);
    void day().refreshMealPreps();
  }

  return {
    preps: null,
    recents: null,
    week: null,
    grocery: null,
    checkin: null,
    underway: [],
    changes: 0,

    refreshPreps: async () => {
      await requireUser();
      await recipes.read(fuelApi.preps);
    },
    deleteRecipe: (id) =>
      changeRecipe(
        id,
        () => undefined,
        () => day().deleteMealPrep(id),
      ),
    refreshRecents: async () => {
      await requireUser();
      set({ recents: (await fuelApi.recents()).recents });
    },
    loadWeek: async () => {
      await requireUser();
      await weekInTurn(async () => {
        const before = get().week;
        const { plan } = await fuelApi.week(thisWeek());
        savedWeek = plan;
        // What was changed meanwhile is the newer one.
        if (get().week === before) set({ week: plan });
      });
    },
    saveWeek: async (week) => {
      set({ week });
      try {
        await weekInTurn(inThisSession(() => fuelApi.saveWeek(week)));
        savedWeek = week;
      } catch (error) {
        if (get().week === week) set({ week: savedWeek });
        throw error;
      }
    },
    loadGrocery: async () => {
      await requireUser();
      void ticks.load();
      const askedAt = ticks.now();
      const { grocery } = await fuelApi.grocery(thisWeek());
      set({ grocery: { ...grocery, checked: ticks.apply(grocery.weekStart, grocery.checked, askedAt) } });
    },

    toggleGrocery: (key) => {
      const { weekStart, checked } = get().grocery ?? { weekStart: thisWeek(), checked: [] };
      set({ grocery: { weekStart, checked: ticks.toggle(weekStart, checked, key) } });
    },

    log: async ({ date = localDay(), ...request }) => {
      const recipe = get().preps?.find(({ id }) => id === request.prepId);
      const shown = date === localDay() && mealToCome({ ...recipe, ...request, date });
      if (shown) show(shown);
      try {
        const send = () => fuelApi.logMeal({ ...request, date }, async () => !request.photo && sharesMeals());
        const { meal } = await (request.prepId ? changeRecipe(request.prepId, withMore(-1), send) : send());
        if (shown) show(meal, shown);
        noteChange();
        if (recipe?.servingsLeft === 0) beyondCooked.add(meal.id);
        void day().refreshNutrition();
        void refreshAfterServing(request.prepId);
        get().refreshRecents().catch(ignored);
        return meal;
      } catch (error) {
        if (shown) unshow(shown);
        throw error;
      }
    },

    unlog: async (meal) => {
      const { id, prepId } = meal;
      if (!prepId || beyondCooked.has(id)) return get().remove(meal);
      await changeRecipe(prepId, withMore(1), async () => {
        await get().remove(meal);
        await fuelApi.giveBack(prepId).catch(ignored);
      });
      await refreshAfterServing(prepId);
    },

    remove: async (meal) => {
      const still = sameSession();
      const isUnderway = get().underway.includes(meal);
      unshow(meal);
      try {
        await day().deleteMeal(meal.id);
      } catch (error) {
        if (isUnderway && still()) show(meal);
        throw error;
      }
      noteChange();
    },

    updateMeal: async (mealId, change) => {
      try {
        await fuelApi.updateMeal(mealId, change);
      } catch (error) {
        throw isUnknownPath(error) ? new FuelEditUnavailable() : error;
      }
      noteChange();
      await day().refreshNutrition();
    },

    refreshCheckin: async () => {
      await requireUser();
      await checkins.read(fuelApi.checkin);
    },
    answerCheckin: async (checkinId, answer) => {
      const { checkin } = await checkins.change(async () => {
        const { checkin } = await fuelApi.answerCheckin(checkinId, answer);
        // Also "keep" moves the calorie target, where another device had approved a new one.
        await day().refreshNutrition();
        return { state: checkin.state === 'open' ? ('open' as const) : ('none' as const), checkin };
      });
      return checkin;
    },

    ensureRecipe: async (wanted) => {
      if (!get().preps) await get().refreshPreps().catch(ignored);
      const preps = get().preps ?? [];
      const starter = FUEL_STARTER_RECIPES.find(({ starterId }) => starterId === wanted);
      const own =
        preps.find(({ id }) => id === wanted) ??
        (starter && preps.find(({ starterId }) => starterId === starter.starterId));
      if (own || !starter) return own ?? null;
      const { prep } = await fuelApi.createRecipe(starter);
      set({ preps: [prep, ...(get().preps ?? [])] });
      return prep;
    },
  };
});

useStore.subscribe(({ nutritionDay }, before) => {
  if (!nutritionDay || nutritionDay === before.nutritionDay) return;
  const { underway } = useFuel.getState();
  const left = stillUnderway(underway, nutritionDay, before.nutritionDay);
  if (left.length < underway.length) useFuel.setState({ underway: left });
});
