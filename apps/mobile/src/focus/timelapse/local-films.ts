import { track } from '@/api/analytics';
import { timelapse } from '@/native/timelapse';

/** Films that are being finished, or were, since the app started. */
export const takenUp = new Set<string>();

/** Leaves a film that can't be finished now to a later start. */
export function leaveForLater(key: string): undefined {
  takenUp.delete(key);
}

/** Films on show in a post sheet, which plays them from this phone. */
const held = new Set<string>();
const uploadedWhileHeld = new Set<string>();

const remove = (key: string) => timelapse.discard(key).catch(() => {});

/** The keys whose films are still on this phone. */
export const localKeys = (): Promise<string[]> => timelapse.pending().catch(() => []);

export const holdForSheet = (key: string) => void held.add(key);

/** The sheet is done with the film: if the backend has it, this phone needs it no longer. */
export function releaseSheet(key: string) {
  held.delete(key);
  if (uploadedWhileHeld.delete(key)) void remove(key);
}

export function discardLocal(key: string): Promise<void> {
  held.delete(key);
  uploadedWhileHeld.delete(key);
  return remove(key);
}

let listening = false;

/** Deletes films as they reach the backend; one that doesn't may be finished again at the next start. */
export function followUploads() {
  if (listening) return;
  listening = true;
  timelapse.addUploadListener(({ key, ok, status }) => {
    const discarded = status === 410;
    if (!ok && !discarded) {
      track('timelapse_failed', { stage: 'upload', status });
      return leaveForLater(key);
    }
    track(ok ? 'timelapse_uploaded' : 'timelapse_discarded_upload', { status });
    if (held.has(key)) uploadedWhileHeld.add(key);
    else void remove(key);
  });
}
