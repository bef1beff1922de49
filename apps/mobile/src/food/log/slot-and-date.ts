import { type DayDate, FUEL_SLOTS, type FuelSlot, slotForHour } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';

import { dateParam } from '../fuel/days';

export const currentSlot = () => slotForHour(new Date().getHours());

/** Where a route's screen logs to: its slot, else that of the hour; its day, unless that is today. */
export function useSlotAndDate(): { slot: FuelSlot; date: DayDate | undefined } {
  const { slot, date } = useLocalSearchParams<{ slot?: string; date?: string }>();
  return { slot: FUEL_SLOTS.find((each) => each === slot) ?? currentSlot(), date: dateParam(date) };
}

/** The part of a log's request that says where it goes. */
export const logTo = ({ slot, date }: { slot: FuelSlot; date?: DayDate }) => ({
  slot,
  ...(date && { date }),
});

/** The same for a route. */
export const placeQuery = ({ slot, date }: { slot?: FuelSlot; date?: DayDate }) =>
  [slot && `slot=${slot}`, date && `date=${date}`].filter(Boolean).join('&');
