import type { FuelCheckinResponse } from '@brovik/shared';

import { onAccountChange, storedTextFor } from '@/store';

import { keptChoice } from './kept-choice';

const shown = storedTextFor('account', 'tarnwick.fuelCheckinShown');

/** How the Food tab shows the weekly check-in. Only the full card may also open it by itself. */
export type CoachCardMode = 'full' | 'small' | 'off';

const kept = keptChoice<CoachCardMode>('account', 'brovik.fuelCoachCard', ['full', 'small', 'off']);

export function useCoachCard(): { card: CoachCardMode; loaded: boolean } {
  const { value, loaded } = kept.use();
  return { card: value, loaded };
}
export const setCoachCard = kept.set;

/** Names an open check-in; nothing when none is open. */
export const checkinKey = (answer: FuelCheckinResponse | null) =>
  answer?.state === 'open' ? `${answer.checkin.id}:open` : null;

let lastShown: Promise<string | null> | undefined;
onAccountChange(() => {
  lastShown = undefined;
});

export function markShown(key: string) {
  lastShown = Promise.resolve(key);
  void shown.write(key);
}

/** True once for each check-in, also across launches. */
export async function firstShow(key: string): Promise<boolean> {
  lastShown ??= shown.read();
  const before = await lastShown;
  if (before === key) return false;
  markShown(key);
  return true;
}
