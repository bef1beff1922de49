import {
  FUEL_EQUIPMENT_LABEL,
  type FuelEquipment,
  formatPrepMinutes,
  roundTo,
  type ScheduledPrepStep,
} from '@brovik/shared';

import { notificationsAvailable } from '@/native/notifications';

import type { PlannedRecipe } from '../recipe-week';
import { type CookRun, type RunningTimer, stillRunning } from './cook-run';

/** Where a step happens, as a word in a line. */
export const equipmentWord = (equipment: FuelEquipment): string =>
  equipment === 'none' ? 'hands on' : FUEL_EQUIPMENT_LABEL[equipment].toLowerCase();

/** The appliance's name; nothing for what happens on the counter. */
export const equipmentName = (equipment: FuelEquipment): string | undefined =>
  equipment === 'none' ? undefined : FUEL_EQUIPMENT_LABEL[equipment];

export const minutesText = (minutes: number) => `${roundTo(minutes, 1)} min`;

/** What cooks beside the step, else whose step it is. */
export function besideText(step: ScheduledPrepStep, running: readonly RunningTimer[], now: number): string {
  const [longest] = stillRunning(running, now);
  if (!longest) return step.recipeName;
  const { label, equipment, endsAt } = longest;
  const place = equipment === 'none' ? '' : ` in the ${equipmentWord(equipment)}`;
  return `While ${label.toLowerCase()} runs · ${Math.ceil((endsAt - now) / 60_000)} min left${place}`;
}

export function howText({ detail, activeMin, passiveMin }: ScheduledPrepStep): string {
  if (detail) return detail;
  const active = `${minutesText(activeMin)} hands on`;
  return passiveMin > 0
    ? `${active}, then ${minutesText(passiveMin)} on its own. Tap Done once it's going${notificationsAvailable() ? "; the timer taps you when it's finished" : ''}.`
    : `${active}.`;
}

/** When the next step begins. */
export function nextText(step: ScheduledPrepStep, next: ScheduledPrepStep): string {
  const gap = next.start - step.start;
  if (gap <= 0) return 'Right after this';
  const meanwhile =
    step.passiveMin > 0 && next.start < step.end
      ? `, while this one ${step.equipment === 'oven' ? 'roasts' : 'runs'}`
      : '';
  return `In about ${minutesText(gap)}${meanwhile}`;
}

/** What was cooked, and how long it took. `run` is there until it is saved. */
export function cookedText(planned: readonly PlannedRecipe[], wallMin: number, run: CookRun | null): string {
  const dishes = planned.map(({ recipe, servings }) => `${recipe.name} × ${servings}`).join(', ');
  const { startedAt = 0, stepStartedAt = 0, running = [] } = run ?? {};
  // The last step ended when the one after it would have begun; what cooks on its own ends later.
  const endedAt = Math.max(stepStartedAt, ...running.map(({ endsAt }) => endsAt));
  const minutes = running.every(({ rang }) => rang) ? (endedAt - startedAt) / 60_000 : 0;
  const took = minutes >= 0.5 ? `, took ${Math.round(minutes)} min` : '';
  return `${dishes}. Planned at ${formatPrepMinutes(wallMin)}${took}.`;
}
