import { localDay } from '@brovik/shared';

import { onReconnect } from '@/api/until-answered';
import { onForeground } from '@/native/on-foreground';

import { appState } from './state';

const LOOK_MS = 2000;
/** No page's clock is held back for so long: the computer has slept. */
const SLEPT_MS = 180_000;

const readers = new Map<symbol, () => unknown>();
let stop = () => {};

/** What two ask for is read once. */
const readAll = () => {
  for (const read of new Set(readers.values())) void read();
};

function follow() {
  let day = localDay();
  let lookedAt = Date.now();
  const tell = () => {
    day = localDay();
    lookedAt = Date.now();
    readAll();
  };
  const looks = setInterval(() => {
    if (day !== localDay() || Date.now() - lookedAt > SLEPT_MS) tell();
    lookedAt = Date.now();
  }, LOOK_MS);
  const stops = [
    onForeground(tell),
    onReconnect(tell),
    // A start without a connection finds out later who is signed in.
    appState.subscribe(
      (now, before) => now.userId && !before.userId && before.ready && !before.online && tell(),
    ),
    // A lock-in is told of in more places than where it begins and ends.
    appState.subscribe(({ lockState: now }, { lockState: before }) => {
      if (now && before && now.manualLock !== before.manualLock) tell();
    }),
  ];
  return () => {
    clearInterval(looks);
    for (const end of stops) end();
  };
}

/**
 * Runs this each time that what is shown may be out of date, until the function it answers is called: when the app or the
 * connection comes back, the computer has slept, or a new day or a lock-in begins or ends while it stands open.
 */
export function whenOutdated(read: () => unknown): () => void {
  const reader = Symbol();
  if (readers.size === 0) stop = follow();
  readers.set(reader, read);
  return () => {
    readers.delete(reader);
    if (readers.size === 0) stop();
  };
}
