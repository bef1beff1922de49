/*
 * Starts five senders side by side, each for its own kind of untold change; the promise rejects as
 * soon as one fails.
 */
import { sendRecipeTicks } from '@/food/fuel/fuel-store';
import { sendUnits } from '@/food/plan/cook-store';
import { sendWeekTicks } from '@/food/plan/plan-store';
import { useGymData } from '@/gym/data';
import { sendTakenBack } from '@/gym/photos';

export const sendUntold = () =>
  Promise.all([
    useGymData.getState().sendUntold(),
    sendTakenBack(),
    sendUnits(),
    sendWeekTicks(),
    sendRecipeTicks(),
  ]);
