import { AppBlocker } from '@/native/app-blocker';
import { useFocusRead } from '@/ui';

/**
 * How this device counts the user's own screen time: over every app, over some only, or not yet. Null where it can't.
 */
export type OwnScreenTime = 'on' | 'fix' | 'setUp' | null;

/** Undefined until it was read. */
let known: OwnScreenTime | undefined;

export async function readOwnScreenTime(): Promise<OwnScreenTime> {
  try {
    known = AppBlocker.canCountScreenTime() ? await read() : null;
  } catch {
    known = null;
  }
  return known;
}

async function read(): Promise<OwnScreenTime> {
  if (!(await AppBlocker.isScreenTimeCounting())) return 'setUp';
  return (await AppBlocker.screenTimeComplete()) ? 'on' : 'fix';
}

/** Read again each time the screen gains focus. */
export function useOwnScreenTime(): OwnScreenTime | undefined {
  const [state] = useFocusRead(readOwnScreenTime, AppBlocker.canCountScreenTime() ? known : null);
  return state;
}
