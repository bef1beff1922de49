/*
 * Finds out whether the system lets the app block others, and asks for that permission. An effect
 * reads the status several times after mounting and again whenever the app returns to the
 * foreground; `grant` asks the user directly. Both feed the same `auth` and `known` state and
 * record an approval on the device. That record decides how far an early status can be believed on
 * the next start.
 */
import { useCallback, useEffect, useState } from 'react';

import { AppBlocker } from '@/native/app-blocker';
import { onForeground } from '@/native/on-foreground';
import { storedTextFor, useStore } from '@/store';
import { showAlert } from '@/ui';

const approved = storedTextFor('device', 'brovik.screenTimeApproved');
/** The system may need some seconds after a start until it tells that access was given before. */
const READS_AFTER_MS = [0, 500, 1500, 3000];

const wait = (ms: number) => new Promise((done) => setTimeout(done, ms));

/** Whether this phone lets the app block apps, and how to ask for it. */
export function useBlockAccess() {
  const [supported] = useState(() => AppBlocker.isSupported());
  const [auth, setAuth] = useState('unavailable');
  const [known, setKnown] = useState(false);

  useEffect(() => {
    if (!supported) return;
    let gone = false;
    const check = async () => {
      const approvedBefore = (await approved.read()) === '1';
      for (const [read, ms] of READS_AFTER_MS.entries()) {
        // The waits add up: the reads come roughly 0, 0.5, 2 and 5 seconds after the check began.
        await wait(ms);
        if (gone) return;
        const status = await AppBlocker.getAuthorizationStatus().catch(() => null);
        // A failed read changes nothing, and the loop goes on to the next one. As long as none
        // succeeds, `known` stays false and `needsScreenTime` with it.
        if (status === null || gone) continue;
        if (status === 'approved') void approved.write('1');
        const final = status === 'approved' || read === READS_AFTER_MS.length - 1;
        // After an earlier approval, any other status is held back until the last read, so that a
        // slow system doesn't make the app ask for access it already has. Without one, the status
        // shows at once while the reads go on.
        if (final || !approvedBefore) {
          setAuth(status);
          setKnown(true);
        }
        if (final) return;
      }
    };
    void check();
    const stop = onForeground(check);
    return () => {
      // Clearing the subscription doesn't stop a check that is waiting, so the flag ends it before
      // it sets state.
      gone = true;
      stop();
    };
  }, [supported]);

  const grant = useCallback(async (): Promise<string> => {
    try {
      const status = await AppBlocker.requestAuthorization();
      setAuth(status);
      setKnown(true);
      if (status === 'approved') {
        void approved.write('1');
        void useStore.getState().refreshLock();
      } else {
        showAlert(
          'Screen Time access needed',
          `Brovik couldn't get Screen Time permission (status: ${status}). Make sure the iPhone is signed into iCloud and isn't a Screen Time–managed/child account, then try again. You can also enable it in Settings → Screen Time.`,
        );
      }
      return status;
    } catch (error) {
      showAlert(
        "Couldn't enable blocking",
        `${(error as Error).message}\n\nThis usually means the device isn't signed into iCloud, or Screen Time is managed by a parent (child account). Family Controls only works for an adult/individual account.`,
      );
      // The caller gets a plain status instead of an exception; `auth` keeps its last value.
      return 'denied';
    }
  }, []);

  return { supported, auth, setAuth, needsScreenTime: supported && known && auth !== 'approved', grant };
}
