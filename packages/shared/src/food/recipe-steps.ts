import * as z from 'zod';
import { FuelEquipmentSchema } from '../meal-planning/food-tables';
import { sumOf } from '../numbers';

/** A prep step of an own recipe. */
export const FuelRecipeStepSchema = z.object({
  text: z.string().min(1),
  /** Hands-on minutes, and those in which the food then cooks or rests on its own. */
  activeMin: z.number().min(0),
  passiveMin: z.number().min(0).default(0),
  equipment: FuelEquipmentSchema.default('none'),
  detail: z.string().optional(),
  /** Positions of the steps that must be finished first. Absent: the step before; empty: none. */
  needs: z.array(z.int().min(0)).optional(),
});
export type FuelRecipeStep = z.infer<typeof FuelRecipeStepSchema>;

export const recipeActiveMin = (steps: readonly Pick<FuelRecipeStep, 'activeMin'>[] = []): number =>
  sumOf(steps, (step) => step.activeMin);
