import * as z from 'zod';
import { DayDateSchema } from '../date-schemas';
import type { FuelSlot } from '../meal-planning/food-tables';

/** The own recipes' week is named by its Monday. */
export { addDaysIso as fuelAddDays, weekStart as fuelWeekStart } from '../dates';

/** The slots that own recipes are planned for. */
export const FUEL_PLAN_SLOTS = ['lunch', 'dinner'] as const satisfies readonly FuelSlot[];
export type FuelPlanSlot = (typeof FUEL_PLAN_SLOTS)[number];

/** A meal of the week: its day, counted from the Monday as 0, and its slot. */
export const fuelCellKey = (dayIndex: number, slot: FuelPlanSlot): string => `${dayIndex}-${slot}`;

export const FuelWeekPlanSchema = z.object({
  weekStart: DayDateSchema,
  /** What is cooked. */
  items: z
    .array(z.object({ recipeId: z.string(), servings: z.int().min(1).max(30) }))
    .max(20)
    .default([]),
  /** What is eaten when: recipe ids by cell key. */
  cells: z.record(z.string(), z.string()).default({}),
});
export type FuelWeekPlan = z.infer<typeof FuelWeekPlanSchema>;
export type FuelWeekPlanResponse = { plan: FuelWeekPlan };

export const FuelGroceryStateSchema = z.object({
  weekStart: DayDateSchema,
  /** The keys of the items that are bought. */
  checked: z.array(z.string()).max(400).default([]),
});
export type FuelGroceryState = z.infer<typeof FuelGroceryStateSchema>;
export type FuelGroceryResponse = { grocery: FuelGroceryState };
