import {
  counted,
  DEFAULT_BLOCKED_SITES,
  type LockMode,
  LockModeSchema,
  type LockSettings,
  type LockState,
  modeMacDomains,
  PRESET_DISTRACTIONS,
  serviceForDomain,
  withoutExempt,
} from '@brovik/shared';

import type { IconName } from '@/ui';

export const MAX_NAME = 32;

export const newModeId = () => `mode-${Date.now().toString(36)}`;

export const blankMode = (id: string, name: string): LockMode => LockModeSchema.parse({ id, name });

/** The mode that a lock-in or a routine of this mode locks: the first one where that was deleted. */
export const lockingMode = (modes: readonly LockMode[], modeId: string | undefined): LockMode | undefined =>
  modes.find(({ id }) => id === modeId) ?? modes[0];

/** The mode that the next lock-in takes. */
export function nextMode(settings: LockSettings | null, state: LockState | null): LockMode | undefined {
  return lockingMode(settings?.modes ?? [], settings?.activeModeId ?? state?.activeModeId);
}

type Computer = Pick<LockState, 'desktopLinked'> | null;

/** A linked computer closes the usual sites where none are chosen. */
export const blocksUsualSites = (mode: LockMode, computer: Computer): boolean =>
  modeMacDomains(mode).length === 0 && computer?.desktopLinked === true;

/** The domains that the mode blocks on a computer. */
const blockedDomains = (mode: LockMode, computer: Computer): readonly string[] =>
  withoutExempt(
    blocksUsualSites(mode, computer) ? DEFAULT_BLOCKED_SITES : modeMacDomains(mode),
    mode.desktopExemptSites,
  );

export const siteCount = (mode: LockMode, computer: Computer): number =>
  blockedDomains(mode, computer).length;

/** "3 apps". Without a count they are known only to the phone that picked them. */
export const appsLabel = (count?: number): string =>
  count === undefined ? 'picked apps' : counted(count, 'app');

/** What the mode does, in one line. */
export function modeLine(mode: LockMode, computer: Computer, appCount?: number): string {
  const apps = appCount !== 0 && appsLabel(appCount);
  if (mode.blockMode === 'allowlist' && apps) return `Allows ${apps}`;
  const count = siteCount(mode, computer);
  const sites = count > 0 && counted(count, 'site');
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
export function sitesLine(mode: LockMode, computer: Computer): string | undefined {
  const services = PRESET_DISTRACTIONS.filter(({ id }) => mode.blockedServiceIds.includes(id));
  const named = blockedDomains(mode, computer).map(
    (domain) => services.find(({ id }) => id === serviceForDomain(domain))?.label ?? domain,
  );
  return named.length > 0 ? shortList([...new Set(named)]) : undefined;
}
