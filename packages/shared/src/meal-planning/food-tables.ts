import * as z from 'zod';

/** The slots of a day's meals, in the order in which every list shows them. */
export const FUEL_SLOTS = ['breakfast', 'lunch', 'dinner', 'snack'] as const;
export const FuelSlotSchema = z.enum(FUEL_SLOTS);
export type FuelSlot = z.infer<typeof FuelSlotSchema>;
export const FUEL_SLOT_LABEL: Record<FuelSlot, string> = {
  breakfast: 'Breakfast',
  lunch: 'Lunch',
  dinner: 'Dinner',
  snack: 'Snack',
};

/** The aisles of a shop, in the order of every grocery list. */
export const FUEL_AISLES = ['meat', 'produce', 'dairy', 'pantry', 'frozen', 'other'] as const;
export const FuelAisleSchema = z.enum(FUEL_AISLES);
export type FuelAisle = z.infer<typeof FuelAisleSchema>;
export const FUEL_AISLE_LABEL: Record<FuelAisle, string> = {
  meat: 'Meat & fish',
  produce: 'Produce',
  dairy: 'Dairy & eggs',
  pantry: 'Pantry',
  frozen: 'Frozen',
  other: 'Other',
};

interface Shelved {
  aisle: FuelAisle;
  name: string;
}

/** Sorts a grocery list. */
export const byAisle = (a: Shelved, b: Shelved): number =>
  FUEL_AISLES.indexOf(a.aisle) - FUEL_AISLES.indexOf(b.aisle) || a.name.localeCompare(b.name);

/** What a prep step occupies in the kitchen. */
export const FUEL_EQUIPMENT = ['oven', 'stove', 'airfryer', 'ricecooker', 'none'] as const;
export const FuelEquipmentSchema = z.enum(FUEL_EQUIPMENT);
export type FuelEquipment = z.infer<typeof FuelEquipmentSchema>;
export const FUEL_EQUIPMENT_LABEL: Record<FuelEquipment, string> = {
  oven: 'Oven',
  stove: 'Stove',
  airfryer: 'Air fryer',
  ricecooker: 'Rice cooker',
  none: 'Counter',
};
