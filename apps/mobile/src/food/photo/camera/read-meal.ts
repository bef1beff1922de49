import type { DayDate, FuelSlot } from '@brovik/shared';
import { router } from 'expo-router';

import { allowsAiPhoto } from '@/ai-consent/gate';

import { type MealShot, openMealShot } from '../../fuel/hand-over';

export type MealPicture = Pick<MealShot, 'uri' | 'width' | 'height'>;

/** Hands a photo on to be read. Without its user's consent it is dropped. */
export async function readMeal(
  { uri, width, height }: MealPicture,
  { slot, date, note }: { slot: FuelSlot; date?: DayDate; note: string },
) {
  if (!(await allowsAiPhoto())) return;
  openMealShot({ uri, width, height, slot, ...(date && { date }), at: Date.now(), ...(note && { note }) });
  router.push('/fuel/photo');
}
