import type * as z from 'zod';
import { twoDigits } from '../dates';
import type { FuelEquipment } from '../meal-planning/food-tables';
import { sumOf } from '../numbers';
import type { FuelRecipeStepSchema } from './recipe-steps';

/** One step of a recipe, ready to be put into the prep. */
export interface PrepTask {
  /** "<recipe id>:<position of the step>" */
  id: string;
  recipeId: string;
  recipeName: string;
  index: number;
  text: string;
  detail?: string;
  /** Hands-on minutes, and those that run on their own afterwards. */
  activeMin: number;
  passiveMin: number;
  equipment: FuelEquipment;
  /** The tasks that must end before this one starts. */
  needs: string[];
}

/** A task in time: all in minutes since the prep began. */
export interface ScheduledPrepStep extends PrepTask {
  start: number;
  /** The cook's hands are free again. */
  activeEnd: number;
  end: number;
  /** Which unit of its equipment it uses. */
  unit: number;
}

export interface PrepSchedule {
  steps: ScheduledPrepStep[];
  /** How long the whole prep takes, how much of it is hands-on, and how long one step at a time would take. */
  wallMin: number;
  activeMin: number;
  sequentialMin: number;
}

/** How many units of each appliance there are. */
export type Kitchen = Partial<Record<FuelEquipment, number>>;
export const DEFAULT_KITCHEN: Kitchen = { oven: 1, stove: 2, airfryer: 1, ricecooker: 1 };

interface PrepRecipe {
  id: string;
  name: string;
  steps?: readonly z.input<typeof FuelRecipeStepSchema>[];
}

/** The steps of the recipes as tasks. A step that names no needs waits for the one before it. */
export function prepTasks(recipes: readonly PrepRecipe[]): PrepTask[] {
  return recipes.flatMap(({ id, name, steps = [] }) =>
    steps.map((step, index) => ({
      id: `${id}:${index}`,
      recipeId: id,
      recipeName: name,
      index,
      text: step.text,
      ...(step.detail !== undefined && { detail: step.detail }),
      activeMin: Math.max(0, step.activeMin),
      passiveMin: Math.max(0, step.passiveMin ?? 0),
      equipment: step.equipment ?? 'none',
      needs: (step.needs ?? [index - 1])
        .filter((need) => need !== index && need >= 0 && need < steps.length)
        .map((need) => `${id}:${need}`),
    })),
  );
}

const duration = (task: PrepTask) => task.activeMin + task.passiveMin;

/** For each task the minutes from its start until the last task that waits for it is done. */
function criticalPaths(tasks: ReadonlyMap<string, PrepTask>): Map<string, number> {
  const dependents = new Map<string, PrepTask[]>();
  for (const task of tasks.values()) {
    for (const need of task.needs) {
      const waiting = dependents.get(need);
      if (waiting) waiting.push(task);
      else dependents.set(need, [task]);
    }
  }
  const lengths = new Map<string, number>();
  const lengthOf = (task: PrepTask): number => {
    const known = lengths.get(task.id);
    if (known !== undefined) return known;
    lengths.set(task.id, 0); // what a task counts for in a circle of needs
    let after = 0;
    for (const waiting of dependents.get(task.id) ?? []) after = Math.max(after, lengthOf(waiting));
    const length = duration(task) + after;
    lengths.set(task.id, length);
    return length;
  };
  for (const task of tasks.values()) lengthOf(task);
  return lengths;
}

/**
 * Lays the tasks out for one cook: hands-on work never overlaps, appliances run beside it. Always takes
 * the task that can start first, among equals the one that the most work waits for.
 */
function layOut(tasks: readonly PrepTask[], kitchen: Kitchen): ScheduledPrepStep[] {
  const remaining = new Map(tasks.map((task) => [task.id, task]));
  const known = new Set(remaining.keys());
  const paths = criticalPaths(remaining);
  const placed = new Map<string, ScheduledPrepStep>();
  const unitsFreeAt = new Map(
    Object.entries(kitchen).map(([name, count]) => [name, new Array<number>(Math.max(1, count)).fill(0)]),
  );
  let cookFreeAt = 0;

  // A planner lays out hundreds of prep days for one week: these two make no lists.
  function earliestStart({ activeMin, equipment, needs }: PrepTask): number {
    let start = Math.max(activeMin > 0 ? cookFreeAt : 0, Math.min(...(unitsFreeAt.get(equipment) ?? [0])));
    for (const need of needs) start = Math.max(start, placed.get(need)?.end ?? 0);
    return start;
  }

  function next(): { task: PrepTask; start: number } | undefined {
    let first: { task: PrepTask; start: number } | undefined;
    for (const task of remaining.values()) {
      if (!task.needs.every((need) => placed.has(need) || !known.has(need))) continue;
      const start = earliestStart(task);
      const isFirst =
        !first ||
        (first.start - start ||
          (paths.get(task.id) ?? 0) - (paths.get(first.task.id) ?? 0) ||
          (task.id < first.task.id ? 1 : -1)) > 0;
      if (isFirst) first = { task, start };
    }
    if (first) return first;
    // Tasks that need each other are never ready: the first one goes ahead.
    const [stuck] = remaining.values();
    return stuck && { task: stuck, start: earliestStart(stuck) };
  }

  for (let choice = next(); choice; choice = next()) {
    const { task, start } = choice;
    const activeEnd = start + task.activeMin;
    const end = activeEnd + task.passiveMin;
    const units = unitsFreeAt.get(task.equipment);
    const unit = units ? units.indexOf(Math.min(...units)) : 0;
    if (units) units[unit] = end;
    if (task.activeMin > 0) cookFreeAt = activeEnd;
    placed.set(task.id, { ...task, start, activeEnd, end, unit });
    remaining.delete(task.id);
  }

  return [...placed.values()];
}

const lastEnd = (steps: readonly ScheduledPrepStep[]) =>
  steps.reduce((last, { end }) => Math.max(last, end), 0);

/** How long a prep takes, for whoever compares many of them. */
export const prepWallMin = (tasks: readonly PrepTask[], kitchen: Kitchen = DEFAULT_KITCHEN): number =>
  lastEnd(layOut(tasks, kitchen));

export function schedulePrep(tasks: readonly PrepTask[], kitchen: Kitchen = DEFAULT_KITCHEN): PrepSchedule {
  const steps = layOut(tasks, kitchen).sort((a, b) => a.start - b.start || a.id.localeCompare(b.id));
  return {
    steps,
    wallMin: lastEnd(steps),
    activeMin: sumOf(tasks, (task) => task.activeMin),
    sequentialMin: sumOf(tasks, duration),
  };
}

/** "44 min", "1 h 05", "2 h" */
export function formatPrepMinutes(minutes: number): string {
  const whole = Math.round(minutes);
  if (whole < 60) return `${whole} min`;
  const rest = whole % 60;
  return `${Math.floor(whole / 60)} h${rest ? ` ${twoDigits(rest)}` : ''}`;
}
