import { DEFAULT_BLOCKED_SITES, type LockMode } from '@brovik/shared';
import { router } from 'expo-router';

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

/** What the shown mode blocks, and the way to change it. */
export function ShownModeCard({ mode, locked }: { mode: LockMode; locked: boolean }) {
  const lockState = useStore((state) => state.lockState);
  const revision = usePickRevision((state) => state.n);
  const { counts } = useModeAppCounts([mode]);
  const editApps = useEditModeApps();
  // Picked on a phone that alone knows how many: at least one.
  const apps = hasUncountedApps(mode) ? 1 : (counts[mode.id] ?? 0);
  // Here a service counts once, however many domains it has.
  const chosen = mode.blockedServiceIds.length + mode.blockedSites.length;
  // A computer closes the usual ones where none are chosen.
  const hasUsual = !!lockState?.desktopLinked && mode.blockMode === 'blocklist';
  const sites = chosen || (hasUsual ? DEFAULT_BLOCKED_SITES.length : 0);

  const pickApps = () => void editApps(mode);
  const edit = () => router.push({ pathname: '/lock/mode/[id]', params: { id: mode.id } });
  return (
    <BlockedCard
      modeId={mode.id}
      appCount={apps}
      siteCount={sites}
      allowList={mode.blockMode === 'allowlist'}
      locked={locked}
      revision={revision}
      waiting={!AppBlocker.isSupported() && !lockState?.desktopBlocking}
      onEdit={apps + sites === 0 ? pickApps : edit}
      onAdd={canAddWhileLocked(mode, lockState) ? pickApps : undefined}
    />
  );
}
