import {
  clamp,
  type FuelEquipment,
  firstCharacters,
  MAX_PREP_STEPS,
  MAX_STEP_CHARS,
  type Meal,
  type MealApplianceId,
  type MealPlan,
  type PrepTask,
  schedulePrep,
} from '@brovik/shared';
import { dishNamed } from '../kitchen/dishes';
import { aheadOf, type FittedDish } from '../kitchen/fit';
import { amountOf, stepWork } from '../kitchen/work';
import { boiledTogether } from './one-pot';

const MAX_PREP_MINUTES = 900;

const EQUIPMENT: Record<MealApplianceId, FuelEquipment> = {
  stove: 'stove',
  oven: 'oven',
  air_fryer: 'airfryer',
  microwave: 'none',
  rice_cooker: 'ricecooker',
};

interface Step {
  text: string;
  activeMin: number;
  passiveMin: number;
  appliance?: MealApplianceId;
  isBeside: boolean;
}

/** The steps of a dish as tasks of the cook: each waits for those before it, and only the last for what runs beside them. */
const tasksOf = (id: string, name: string, steps: readonly Step[]): PrepTask[] =>
  steps.map(({ text, activeMin, passiveMin, appliance, isBeside }, index) => ({
    id: `${id}:${index}`,
    recipeId: id,
    recipeName: name,
    index,
    text,
    activeMin,
    passiveMin,
    equipment: appliance ? EQUIPMENT[appliance] : 'none',
    needs: isBeside
      ? []
      : steps
          .slice(0, index)
          .flatMap((before, at) => (before.isBeside && index < steps.length - 1 ? [] : `${id}:${at}`)),
  }));

/** The work of so many times the dish; what is cooked ahead leaves the last of it for the table. */
export const fittedTasks = ({ dish, steps }: FittedDish, amount: number, isAhead: boolean): PrepTask[] =>
  tasksOf(
    dish.name,
    dish.name,
    steps
      .filter(({ text }) => !isAhead || aheadOf(text) !== '')
      .map((step) => ({ ...step, ...stepWork(step, amount) })),
  );

/** A planned meal's own steps, which its cook may have changed, as far as they are not for the table. */
export function mealTasks(
  { id, name, steps, ingredients, serves }: Meal,
  appliances: readonly MealApplianceId[],
): PrepTask[] {
  const dish = dishNamed(name);
  const isAhead = ({ text }: { text: string }) => aheadOf(text) !== '';
  const cooked = steps.filter(isAhead);
  const written = dish?.steps.filter(isAhead) ?? [];
  const known = written.length === cooked.length ? written : [];
  const amount = dish ? amountOf(dish, ingredients, serves) : 1;
  return tasksOf(
    id,
    name,
    cooked.map(({ text: said, minutes = 5 }, index) => {
      const text = aheadOf(said);
      const planned = known[index];
      if (!planned) return { text, activeMin: minutes, passiveMin: 0, isBeside: false };
      const appliance = planned.appliances.find((one) => appliances.includes(one));
      const { passiveMin } = stepWork({ ...planned, appliance }, amount);
      const activeMin = Math.max(0, minutes - passiveMin);
      return { text, activeMin, passiveMin, isBeside: planned.isBeside, appliance };
    }),
  );
}

/** So long one waits beside the stove. */
const PAUSE_MIN = 10;

/** What is done in one pan without a longer pause is one task of the prep day: nobody has a pan for each dish that is half done. */
export function inOneGo(tasks: readonly PrepTask[]): PrepTask[] {
  const joined: PrepTask[] = [];
  const ids = new Map<string, string>();
  for (const task of tasks) {
    const before = joined.at(-1);
    const goesOn =
      before?.equipment === 'stove' &&
      task.equipment === 'stove' &&
      before.passiveMin <= PAUSE_MIN &&
      task.needs.includes(before.id);
    if (!goesOn) {
      joined.push(task);
      continue;
    }
    ids.set(task.id, before.id);
    joined[joined.length - 1] = {
      ...before,
      text: `${before.text} ${task.text}`,
      activeMin: before.activeMin + task.activeMin,
      passiveMin: before.passiveMin + task.passiveMin,
      needs: [...new Set([...before.needs, ...task.needs])].filter((id) => id !== before.id),
    };
  }
  const known = (id: string) => ids.get(id) ?? id;
  return joined.map((task) => ({
    ...task,
    needs: [...new Set(task.needs.map(known))].filter((id) => id !== task.id),
  }));
}

/** The work of the prep day: the steps of all batches in the order that wastes no waiting. */
export function prepOf(
  meals: readonly Meal[],
  day: number,
  appliances: readonly MealApplianceId[],
): MealPlan['prep'] {
  const batches = meals.filter(({ days }) => days?.length);
  if (batches.length === 0) return undefined;
  const servesOf = (mealId: string) => batches.find(({ id }) => id === mealId)?.serves ?? 0;
  const tasks = batches.flatMap((meal) => inOneGo(mealTasks(meal, appliances)));
  const { steps, wallMin } = schedulePrep(boiledTogether(tasks, servesOf));
  return {
    day,
    minutes: clamp(Math.round(wallMin), 1, MAX_PREP_MINUTES),
    steps: steps.slice(0, MAX_PREP_STEPS).map(({ recipeName, text, activeMin, passiveMin }) => ({
      text: firstCharacters(`${recipeName}: ${text}`, MAX_STEP_CHARS),
      minutes: activeMin + passiveMin,
    })),
  };
}
