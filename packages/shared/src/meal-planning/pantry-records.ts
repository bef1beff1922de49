import * as z from 'zod';
import { DayDateSchema } from '../date-schemas';
import { textUpTo } from '../schemas';
import { type FuelAisle, FuelAisleSchema } from './food-tables';

/** The aisles whose foods outlast a week; everything else is bought fresh. */
export const PANTRY_AISLES: readonly FuelAisle[] = ['pantry', 'frozen'];

/** How full a pack is, as a user picks it. */
export const PANTRY_LEVELS = [
  { value: 'none', label: 'None', share: 0 },
  { value: 'little', label: 'Little', share: 0.15 },
  { value: 'half', label: 'Half', share: 0.5 },
  { value: 'full', label: 'Full', share: 1 },
] as const;
export type PantryLevel = (typeof PANTRY_LEVELS)[number]['value'];

export const MAX_STOCK_G = 100_000;
export const MAX_UNIT_G = 10_000;
const stockGrams = z.number().min(0).max(MAX_STOCK_G);
const packGrams = z.number().positive().max(20_000);

/** A store's pack of a food. */
export const MealPackSchema = z.object({
  label: textUpTo(40).min(1),
  grams: packGrams,
  priceUsd: z.number().min(0).max(500),
});
export type MealPack = z.infer<typeof MealPackSchema>;

export const PantryItemSchema = z.object({
  name: textUpTo(80).min(1),
  aisle: FuelAisleSchema,
  /** What is left. */
  grams: stockGrams,
  /** The size of the pack it came in. */
  packGrams: packGrams.optional(),
  /** The unit it is listed in, and the grams of one. */
  unit: textUpTo(20),
  gPerUnit: z.number().positive().max(MAX_UNIT_G),
  /** What the last counted week used. */
  weekGrams: stockGrams.optional(),
  updatedAt: z.string(),
});
export type PantryItem = z.infer<typeof PantryItemSchema>;

/** Grams by pantry key. */
const gramsByFood = z.record(z.string(), z.number());

/** Everything in stock. Its maps of foods go by pantry key, those of weeks by the week's first day. */
export const MealPantrySchema = z.object({
  since: DayDateSchema,
  items: z.record(z.string(), PantryItemSchema).default({}),
  /** What each counted week took. */
  counted: z.record(z.string(), gramsByFood).default({}),
  /** Weeks whose use was undone. */
  skipped: z.array(DayDateSchema).default([]),
});
export type MealPantry = z.infer<typeof MealPantrySchema>;

/** Sets items, or takes them out with null. */
export const PantrySetSchema = z.object({
  items: z
    .record(textUpTo(80), PantryItemSchema.omit({ updatedAt: true, weekGrams: true }).nullable())
    .refine((items) => Object.keys(items).length <= 120),
});
export type PantrySet = z.infer<typeof PantrySetSchema>;

/** The pantry as it stands for one plan week. */
export const MealPantryWeekSchema = z.object({
  weekStart: DayDateSchema,
  stock: gramsByFood,
  /** The store's packs, as far as they are known. */
  packs: z.record(z.string(), MealPackSchema),
  /** This week's use has been taken out of the pantry, and can still be put back. */
  counted: z.boolean(),
  undoable: z.boolean(),
  /** It was counted, whether or not that was undone; older backends tell only `undoable`. */
  begun: z.boolean().optional(),
});
export type MealPantryWeek = z.infer<typeof MealPantryWeekSchema>;
