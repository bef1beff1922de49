import type { FuelCheckinResponse } from '@brovik/shared';

import { createFor } from '@/store';
import { readStored, writeStored } from '@/store/device-storage';

const CARD = 'brovik.fuelCoachCard';
const SHOWN = 'tarnwick.fuelCheckinShown';

const MODES = ['full', 'small', 'off'] as const;
/** How the Food tab shows the weekly check-in. Only the full card may also open it by itself. */
export type CoachCardMode = (typeof MODES)[number];

const useCard = createFor<{ card: CoachCardMode; loaded: boolean }>('device', () => ({
  card: 'full',
  loaded: false,
}));
void readStored(CARD).then((saved) => {
  const card = MODES.find((mode) => mode === saved) ?? 'full';
  // Who chose a mode while this was read keeps it.
  useCard.setState((now) => (now.loaded ? now : { card, loaded: true }));
});

export const useCoachCard = () => useCard();

export function setCoachCard(card: CoachCardMode) {
  useCard.setState({ card, loaded: true });
  void writeStored(CARD, card);
}

/** Names an open check-in; nothing when none is open. */
export const checkinKey = (answer: FuelCheckinResponse | null) =>
  answer?.state === 'open' ? `${answer.checkin.id}:open` : null;

let lastShown: Promise<string | null> | undefined;

export function markShown(key: string) {
  lastShown = Promise.resolve(key);
  void writeStored(SHOWN, key);
}

/** True once for each check-in, also across launches. */
export async function firstShow(key: string): Promise<boolean> {
  lastShown ??= readStored(SHOWN);
  const before = await lastShown;
  if (before === key) return false;
  markShown(key);
  return true;
}
