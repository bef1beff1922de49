import {
  buildGroceryList,
  type FuelRecipe,
  type FuelWeekPlan,
  prepTasks,
  schedulePrep,
} from '@brovik/shared';
import { useMemo } from 'react';

import { useFresh } from '@/store/use-fresh';

import { thisWeek } from '../fuel/days';
import { useFuel } from '../fuel/fuel-store';
import { plannedRecipes } from './recipe-week';
import { setServings } from './set-servings';

const ignored = () => {};

function readPlan() {
  const { refreshPreps, loadWeek } = useFuel.getState();
  refreshPreps().catch(ignored);
  loadWeek().catch(ignored);
}
const readGrocery = () => void useFuel.getState().loadGrocery().catch(ignored);

const addToPlan = ({ id }: FuelRecipe, servings: number) => setServings(id, servings);
const removeFromPlan = (recipeId: string) => setServings(recipeId, 0);

/** The own recipes, and those of this week. */
export function usePlan() {
  const preps = useFuel((fuel) => fuel.preps);
  const week = useFuel((fuel) => fuel.week);
  const loaded = preps !== null && week !== null;
  useFresh(readPlan);
  const plan = useMemo<FuelWeekPlan>(() => week ?? { weekStart: thisWeek(), items: [], cells: {} }, [week]);
  const planned = useMemo(() => plannedRecipes(plan, preps), [plan, preps]);
  return { preps, week, plan, planned, loaded, setServings, addToPlan, removeFromPlan };
}

/** The same, and what to buy for it. */
export function useGroceryList() {
  const plan = usePlan();
  const grocery = useFuel((fuel) => fuel.grocery);
  useFresh(readGrocery);
  const items = useMemo(() => buildGroceryList(plan.planned), [plan.planned]);
  const checked = useMemo(() => new Set(grocery?.checked), [grocery]);
  const inCart = items.filter(({ key }) => checked.has(key)).length;
  return { ...plan, items, checked, inCart, loaded: plan.loaded && grocery !== null };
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
