import { DEFAULT_MODE_ID } from '@brovik/shared';

import { nextMode } from '@/focus/modes/mode';
import { pickApps, selectionCount } from '@/focus/modes/mode-apps';
import { AppBlocker } from '@/native/app-blocker';
import { scanTokenOnce } from '@/native/nfc-reader';
import { useStore } from '@/store';
import { showAlert } from '@/ui';

import { useLockLength } from './lock-length';

/** Where the system's own picker chooses the apps, a mode without any asks for some first. */
async function somethingToBlock(): Promise<boolean> {
  const { lockSettings, lockState, updateLock } = useStore.getState();
  const mode = nextMode(lockSettings, lockState)?.id ?? DEFAULT_MODE_ID;
  if ((await selectionCount(mode)) > 0) return true;
  const picked = await pickApps(mode);
  await updateLock({ iosSelectionActive: picked > 0 });
  if (picked > 0) return true;
  showAlert(
    'Pick at least one app or site',
    'Choose the apps or websites to block, then start your Brovik session.',
  );
  return false;
}

/** Starts a lock-in. Each command tells the user what went wrong and answers whether it went well. */
export async function startSession(access: {
  supported: boolean;
  auth: string;
  grant: () => Promise<string>;
}): Promise<boolean> {
  const status = access.supported && access.auth !== 'approved' ? await access.grant() : access.auth;
  const canBlock = access.supported && status === 'approved';
  if (canBlock && AppBlocker.selectionStyle === 'system-picker') {
    if (!(await somethingToBlock().catch(() => false))) return false;
  }
  const { ok, error } = await useStore
    .getState()
    .toggleLock(true, undefined, useLockLength.getState().anytime);
  if (!ok) {
    showAlert("Couldn't lock in", error ?? 'Please try again.');
  } else if (access.supported && !canBlock) {
    showAlert(
      "Session started — but apps aren't blocked yet",
      'Brovik needs Screen Time permission to shield apps. Tap Fix on Focus to grant it, then choose the apps to block.',
    );
  }
  return ok;
}

let isEnding = false;

/** A second tap must not end what waits behind the lock-in, such as a routine whose hours have begun. */
async function endOnce(end: () => Promise<boolean>): Promise<boolean> {
  if (isEnding) return false;
  isEnding = true;
  try {
    return await end();
  } finally {
    isEnding = false;
  }
}

/** Ends a lock-in without the Block, where the backend allows it. */
export const endWithout = (title: string, fallback: string) =>
  endOnce(async () => {
    const { ok, error } = await useStore.getState().toggleLock(false);
    if (!ok) showAlert(title, error ?? fallback);
    return ok;
  });

/** Ends a lock-in with the Block: one read, then the backend compares the token. */
export const endWithBlock = (setScanning: (isScanning: boolean) => void) =>
  endOnce(async () => {
    setScanning(true);
    const token = await scanTokenOnce('Hold the top of your phone near your Brovik tag to end the session');
    setScanning(false);
    if (!token) return false;
    const { ok, error } = await useStore.getState().toggleLock(false, token);
    if (!ok) showAlert("That's not your tag", error ?? 'Tap the Brovik tag linked to your account.');
    return ok;
  });
