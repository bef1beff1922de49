import type { DayDate, FuelFood, FuelSlot } from '@brovik/shared';

import { createFor } from '@/store';

/** So much of a food, and what its servings are. */
export type ChosenAmount = { grams: number; serving: FuelFood['servings'][number] };

/** A food on its way to the screen that sets its amount. */
export type FoodToMeasure = {
  food: FuelFood;
  slot: FuelSlot;
  /** The day to log to, when it is not today. */
  date?: DayDate;
  /** What was chosen before. */
  chosen?: ChosenAmount;
  /** The logged meal that is being changed. */
  edit?: { id: string; grams: number };
  /** Its 100 g stand for one serving: nobody knows what it weighs. */
  weightless?: boolean;
  /** Opens the meal's full editor instead, with the servings and the slot that are chosen by then. */
  details?: (servings: number, slot: FuelSlot) => void;
};

/** A photo on its way to the screen that reads it. */
export type MealShot = {
  uri: string;
  width?: number;
  height?: number;
  slot: FuelSlot;
  /** The day to log to, when it is not today. */
  date?: DayDate;
  /** Milliseconds since 1970. */
  at: number;
  /** What the user said about the meal. */
  note?: string;
};

// What is put in stays until the next one: a route carries texts only.
const useHandOver = createFor<{ food: FoodToMeasure | null; shot: MealShot | null }>('account', () => ({
  food: null,
  shot: null,
}));

export const openFood = (
  food: FuelFood,
  slot: FuelSlot,
  options: Omit<FoodToMeasure, 'food' | 'slot'> = {},
) => useHandOver.setState({ food: { food, slot, ...options } });
export const peekFood = () => useHandOver.getState().food;

export const openMealShot = (shot: MealShot) => useHandOver.setState({ shot });
export const peekMealShot = () => useHandOver.getState().shot;
