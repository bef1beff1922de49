/*
 * Shows three rows for a mode, each opening its editor. The app row goes through
 * `useEditModeApps`, which chooses between the system's picker and a screen; the other two open
 * the same sites route, told apart by `kind`.
 */
import { counted, type LockMode } from '@brovik/shared';
import { router } from 'expo-router';

import { useStore } from '@/store';
import { Group, Row } from '@/ui';

import { shortList, siteCount, sitesLine } from './mode';
import { hasUncountedApps, useEditModeApps } from './mode-apps';
import { useModeAppCounts } from './use-mode-app-counts';

/** What the mode blocks, each with the way to its editor. */
export function ModeBlocks({ mode }: { mode: LockMode }) {
  const editApps = useEditModeApps();
  const lock = useStore((state) => state.lockState);
  const { counts, ready } = useModeAppCounts([mode]);
  // While counts load, or when this device can't count the picks, the row says "Apps" rather than
  // a misleading 0.
  const isUncounted = hasUncountedApps(mode);
  // Without `kind` the param is left out of the route altogether.
  const openSites = (kind?: 'apps') =>
    router.push({ pathname: '/lock/sites/[id]', params: { id: mode.id, ...(kind && { kind }) } });

  return (
    <Group header="Blocks">
      <Row
        icon="phone"
        label={ready && !isUncounted ? counted(counts[mode.id] ?? 0, 'app') : 'Apps'}
        sub={
          mode.blockMode === 'allowlist'
            ? 'Allow only these, block the rest'
            : isUncounted && 'Picked on your phone'
        }
        onPress={() => void editApps(mode)}
      />
      <Row
        icon="globe"
        label={`${counted(siteCount(mode, lock), 'site')} · Computer`}
        sub={sitesLine(mode, lock) ?? 'None yet'}
        onPress={() => openSites()}
      />
      <Row
        icon="laptop"
        label="Computer"
        sub={mode.macApps.length > 0 ? `Same sites, plus ${shortList(mode.macApps)}` : 'Same sites'}
        onPress={() => openSites('apps')}
      />
    </Group>
  );
}
