/*
 * Gathers what a mode blocks from the store, the app counts and the phone's blocker, and hands it
 * to BlockedCard as plain props. The card's two actions lead either to the app picker or to the
 * mode's own page.
 */
import type { LockMode } from '@brovik/shared';
import { router } from 'expo-router';

import { siteCount } from '@/focus/modes/mode';
import {
  canAddWhileLocked,
  hasUncountedApps,
  useEditModeApps,
  usePickRevision,
} from '@/focus/modes/mode-apps';
import { useModeAppCounts } from '@/focus/modes/use-mode-app-counts';
import { AppBlocker } from '@/native/app-blocker';
import { useStore } from '@/store';

import { BlockedCard } from './blocked-card';
import { blocksNothing } from './blocked-words';

export interface ShownModeCardProps {
  mode: LockMode;
  locked: boolean;
  /** False on a phone that doesn't let the app block others. */
  mayBlock: boolean;
}

/** What the shown mode blocks, and the way to change it. */
export function ShownModeCard({ mode, locked, mayBlock }: ShownModeCardProps) {
  const lockState = useStore((state) => state.lockState);
  const sync = useStore((state) => state.lockSettings?.syncDesktop);
  const revision = usePickRevision((state) => state.n);
  const { counts } = useModeAppCounts([mode]);
  const editApps = useEditModeApps();
  // Undefined means that the apps can't be counted, which is not the same as 0. A mode without an
  // entry in counts reads as 0.
  const apps = hasUncountedApps(mode) ? undefined : (counts[mode.id] ?? 0);
  const sites = siteCount(mode, lockState);
  // An unlinked computer is named before switched-off syncing. Both tests compare with false, so a
  // state that hasn't loaded gives no reason to wait.
  const sitesWaitFor =
    lockState?.desktopLinked === false
      ? 'your computer is linked'
      : sync === false
        ? 'your computer locks with your phone'
        : undefined;
  // Uncounted apps pass this test, since undefined is not 0: such a mode may still block
  // something.
  const phoneBlocks = mayBlock && AppBlocker.isSupported() && apps !== 0;
  const computerBlocks = useStore((state) => !state.lockError && !!state.lockState?.desktopBlocking);

  // Serves both as the edit action of a mode that blocks nothing yet and as the add action where a
  // lock permits adding.
  const pickApps = () => void editApps(mode);
  const edit = () => router.push({ pathname: '/lock/mode/[id]', params: { id: mode.id } });
  return (
    <BlockedCard
      modeId={mode.id}
      appCount={apps}
      siteCount={sites}
      allowList={mode.blockMode === 'allowlist'}
      sitesWaitFor={sitesWaitFor}
      locked={locked}
      revision={revision}
      waiting={!phoneBlocks && !computerBlocks}
      onEdit={blocksNothing({ appCount: apps, siteCount: sites }) ? pickApps : edit}
      onAdd={canAddWhileLocked(mode, lockState) ? pickApps : undefined}
    />
  );
}
