import { type LockMode, modeMacDomains, SERVICE_DOMAINS, serviceForDomain } from '@brovik/shared';

type Change = Partial<LockMode>;

const sameText = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

/** The bare domain of a typed address; nothing when it is none. */
export function normalSite(text: string): string | undefined {
  const domain = text
    .trim()
    .toLowerCase()
    .replace(/^[a-z]+:\/\//, '')
    .replace(/^www\./, '')
    .replace(/[/?#].*$/s, '');
  return /^[a-z0-9-]+(\.[a-z0-9-]+)+$/.test(domain) ? domain : undefined;
}

/** Exemptions stay only for what is still blocked. */
function pruned(mode: LockMode, change: Change): Change {
  const blocked = new Set(modeMacDomains({ ...mode, ...change }));
  const desktopExemptSites = mode.desktopExemptSites.filter((site) => blocked.has(site.trim().toLowerCase()));
  return { ...change, desktopExemptSites };
}

/** Also where the mode names one of its domains: a new account's does. */
export const blocksService = (mode: LockMode, id: string): boolean =>
  mode.blockedServiceIds.includes(id) || mode.blockedSites.some((site) => serviceForDomain(site) === id);

/** Blocks a service or no longer. Its domains are never kept as own sites beside it. */
export function withService(mode: LockMode, id: string, on: boolean): Change {
  const domains = SERVICE_DOMAINS[id] ?? [];
  const services = mode.blockedServiceIds;
  return pruned(mode, {
    blockedServiceIds: on ? [...new Set([...services, id])] : services.filter((one) => one !== id),
    blockedSites: mode.blockedSites.filter((site) => !domains.includes(site.trim().toLowerCase())),
  });
}

/** Blocks one more domain: as its service, when one owns it. */
export function withSite(mode: LockMode, domain: string): Change {
  const service = serviceForDomain(domain);
  if (service) return withService(mode, service, true);
  const isListed = mode.blockedSites.some((site) => sameText(site, domain));
  return pruned(mode, { blockedSites: isListed ? mode.blockedSites : [...mode.blockedSites, domain] });
}

export const withoutSite = (mode: LockMode, site: string): Change =>
  pruned(mode, { blockedSites: mode.blockedSites.filter((one) => one !== site) });

/** The own sites that no preset service stands for. */
export const ownSites = (mode: LockMode): string[] =>
  mode.blockedSites.filter((site) => !serviceForDomain(site));

export const withApp = (mode: LockMode, name: string): Change =>
  pruned(mode, {
    macApps: mode.macApps.some((app) => sameText(app, name)) ? mode.macApps : [...mode.macApps, name],
  });

export const withoutApp = (mode: LockMode, name: string): Change =>
  pruned(mode, { macApps: mode.macApps.filter((app) => app !== name) });
