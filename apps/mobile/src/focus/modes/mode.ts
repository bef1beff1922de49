import {
  counted,
  type LockMode,
  LockModeSchema,
  type LockSettings,
  type LockState,
  modeMacDomains,
  PRESET_DISTRACTIONS,
} from '@brovik/shared';

import type { IconName } from '@/ui';

export const MAX_NAME = 32;

export const newModeId = () => `mode-${Date.now().toString(36)}`;

export const blankMode = (id: string, name: string): LockMode => LockModeSchema.parse({ id, name });

/** The mode that the next lock-in takes. */
export function nextMode(settings: LockSettings | null, state: LockState | null): LockMode | undefined {
  const modes = settings?.modes ?? [];
  const chosenId = settings?.activeModeId ?? state?.activeModeId;
  return modes.find(({ id }) => id === chosenId) ?? modes[0];
}

/** How many domains the mode blocks on a computer. */
export const siteCount = (mode: LockMode): number => modeMacDomains(mode).length;

const serviceLabels = (mode: LockMode): string[] =>
  mode.blockedServiceIds.flatMap(
    (id) => PRESET_DISTRACTIONS.find((service) => service.id === id)?.label ?? [],
  );

/** What the mode does, in one line. Without an app count, its apps are known only to the phone that picked them. */
export function modeLine(mode: LockMode, appCount?: number): string {
  const apps = appCount === undefined ? 'phone apps' : appCount > 0 && counted(appCount, 'app');
  if (mode.blockMode === 'allowlist') return `Allows ${apps || 'nothing'}`;
  const sites = siteCount(mode) > 0 && counted(siteCount(mode), 'site');
  const blocked = [apps, sites].filter(Boolean);
  return blocked.length > 0 ? `Blocks ${blocked.join(' · ')}` : 'Nothing blocked yet';
}

const ICONS: [IconName, string[]][] = [
  ['moon', ['sleep', 'night', 'bed']],
  ['dumbbell', ['gym', 'lift', 'workout', 'train']],
  ['doc', ['study', 'read', 'school', 'class']],
  ['sun', ['morning', 'wake']],
];

export function modeIcon(name: string): IconName {
  const text = name.toLowerCase();
  return ICONS.find(([, words]) => words.some((word) => text.includes(word)))?.[0] ?? 'verav';
}

/** Three at most; of more, the first two and how many follow. */
export const shortList = (items: readonly string[]): string =>
  (items.length <= 3 ? items : [...items.slice(0, 2), `+${items.length - 2}`]).join(', ');

/** What the mode blocks on a computer; undefined for nothing. */
export function sitesLine(mode: LockMode): string | undefined {
  const services = serviceLabels(mode);
  const sites = services.length > 0 ? [...services, ...mode.blockedSites] : modeMacDomains(mode);
  return sites.length > 0 ? shortList(sites) : undefined;
}
