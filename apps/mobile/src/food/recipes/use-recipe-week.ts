/*
 * Joins the own recipes with this week's plan from the fuel store, and derives from them what to
 * buy and how to cook it. The three hooks build on each other, from plan to groceries to prep
 * schedule, and each passes on what the one before returned; the grocery hook also makes loaded
 * wait for the ticks.
 */
import {
  buildGroceryList,
  type FuelRecipe,
  type FuelWeekPlan,
  prepTasks,
  schedulePrep,
} from '@brovik/shared';
import { useMemo } from 'react';

import { useLoad } from '@/store/use-load';

import { thisWeek } from '../fuel/days';
import { useFuel } from '../fuel/fuel-store';
import { plannedRecipes } from './recipe-week';
import { setServings } from './set-servings';

async function readPlan() {
  const { refreshPreps, loadWeek, loadGrocery } = useFuel.getState();
  await Promise.all([refreshPreps(), loadWeek(), loadGrocery()]);
  // The loads can end with neither an error nor a week; thrown here, that counts as a failed load.
  if (!useFuel.getState().week) throw new Error('Nobody is signed in.');
}

const addToPlan = ({ id }: FuelRecipe, servings: number) => setServings(id, servings);
const removeFromPlan = (recipeId: string) => setServings(recipeId, 0);

/** The own recipes, and those of this week. */
export function usePlan() {
  const preps = useFuel((fuel) => fuel.preps);
  const week = useFuel((fuel) => fuel.week);
  const loaded = preps !== null && week !== null;
  const [failed, retry] = useLoad(readPlan);
  // Until the week is read an empty one stands in, so what is derived needs no null check; loaded
  // tells the two apart.
  const plan = useMemo<FuelWeekPlan>(() => week ?? { weekStart: thisWeek(), items: [], cells: {} }, [week]);
  const planned = useMemo(() => plannedRecipes(plan, preps), [plan, preps]);
  return { preps, week, plan, planned, loaded, failed, retry, setServings, addToPlan, removeFromPlan };
}

/** The same, and what to buy for it. */
export function useGroceryList() {
  const plan = usePlan();
  const grocery = useFuel((fuel) => fuel.grocery);
  const items = useMemo(() => buildGroceryList(plan.planned), [plan.planned]);
  // A set made of undefined is empty, so nothing is ticked while the list is unread.
  const checked = useMemo(() => new Set(grocery?.checked), [grocery]);
  const inCart = items.filter(({ key }) => checked.has(key)).length;
  const loaded = plan.loaded && grocery !== null;
  return { ...plan, items, checked, inCart, loaded };
}

/** The same, and how to cook it all at once. */
export function usePrepSchedule() {
  const list = useGroceryList();
  const schedule = useMemo(
    () => schedulePrep(prepTasks(list.planned.map(({ recipe }) => recipe))),
    [list.planned],
  );
  return { ...list, schedule };
}
