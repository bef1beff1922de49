import { type FuelSlot, slotForHour } from '@brovik/shared';

const MEALS: readonly FuelSlot[] = ['breakfast', 'lunch', 'dinner'];

/** The slot that is logged next: the first meal of the day so far that is missing. */
export function nextSlot(hour: number, logged: ReadonlySet<FuelSlot>): FuelSlot {
  const now = slotForHour(hour);
  const soFar = MEALS.slice(0, MEALS.indexOf(now) + 1);
  return soFar.find((slot) => !logged.has(slot)) ?? now;
}
