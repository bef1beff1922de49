import type { LockMode } from './modes';

/** The services that can be blocked with one choice: their phone apps and their web domains. */
export const PRESET_DISTRACTIONS = [
  { id: 'instagram', label: 'Instagram', android: ['com.instagram.android'], domains: ['instagram.com'] },
  {
    id: 'tiktok',
    label: 'TikTok',
    android: ['com.zhiliaoapp.musically', 'com.ss.android.ugc.trill'],
    domains: ['tiktok.com'],
  },
  { id: 'x', label: 'X / Twitter', android: ['com.twitter.android'], domains: ['x.com', 'twitter.com'] },
  {
    id: 'facebook',
    label: 'Facebook',
    android: ['com.facebook.katana'],
    domains: ['facebook.com', 'messenger.com'],
  },
  { id: 'youtube', label: 'YouTube', android: ['com.google.android.youtube'], domains: ['youtube.com'] },
  { id: 'snapchat', label: 'Snapchat', android: ['com.snapchat.android'], domains: ['snapchat.com'] },
  { id: 'reddit', label: 'Reddit', android: ['com.reddit.frontpage'], domains: ['reddit.com'] },
  { id: 'netflix', label: 'Netflix', android: ['com.netflix.mediaclient'], domains: ['netflix.com'] },
  { id: 'linkedin', label: 'LinkedIn', android: ['com.linkedin.android'], domains: ['linkedin.com'] },
] as const satisfies readonly PresetDistraction[];

export interface PresetDistraction {
  id: string;
  label: string;
  android: readonly string[];
  domains: readonly string[];
}

export const SERVICE_DOMAINS: Readonly<Record<string, readonly string[]>> = Object.fromEntries(
  PRESET_DISTRACTIONS.map((service) => [service.id, service.domains]),
);

export const KNOWN_SERVICE_DOMAINS: ReadonlySet<string> = new Set(
  PRESET_DISTRACTIONS.flatMap((service) => service.domains),
);

/** The id of the service that owns exactly this domain; a sub-domain is not the service's own. */
export function serviceForDomain(domain: string): string | undefined {
  const wanted = domain.trim().toLowerCase();
  return PRESET_DISTRACTIONS.find((service) => service.domains.some((own) => own === wanted))?.id;
}

/** What a lock-in closes for who hasn't chosen any sites yet. */
export const DEFAULT_BLOCKED_SITES: readonly string[] = [
  'instagram.com',
  'tiktok.com',
  'twitter.com',
  'x.com',
  'facebook.com',
  'youtube.com',
  'reddit.com',
  'netflix.com',
];

/** The domains that a mode blocks on a computer, before its exempt sites are taken out. */
export function modeMacDomains(mode: Pick<LockMode, 'blockedServiceIds' | 'blockedSites'>): string[] {
  const ofServices = mode.blockedServiceIds.flatMap((id) =>
    Object.hasOwn(SERVICE_DOMAINS, id) ? (SERVICE_DOMAINS[id] ?? []) : [],
  );
  const ownSites = mode.blockedSites.map((site) => site.trim().toLowerCase()).filter((site) => site !== '');
  return [...new Set([...ofServices, ...ownSites])];
}

/** The sites without those that a mode leaves open on computers. */
export function withoutExempt(sites: readonly string[], exempt: readonly string[] = []): string[] {
  const open = new Set(exempt.map((site) => site.toLowerCase()));
  return sites.filter((site) => !open.has(site.toLowerCase()));
}
