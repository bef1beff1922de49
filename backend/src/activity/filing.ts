/*
 * Decides which category and kind the time in a program or on a site has, and finds a site from a
 * browser's window title. The table of known programs is turned around into maps once, when the
 * module loads. A site is asked first, then the program, and what neither knows is uncategorized.
 */
import type { ActivityCategory, ActivityKind } from '@brovik/shared';
import { BROWSERS, KNOWN_PROGRAMS } from './known-programs';

/**
 * Categories that are missing here, such as Email and Utilities, count as neutral.
 */
const KINDS: Partial<Record<ActivityCategory, ActivityKind>> = {
  Development: 'productive',
  Design: 'productive',
  Writing: 'productive',
  Meetings: 'productive',
  Research: 'productive',
  Productivity: 'productive',
  Finance: 'productive',
  Education: 'productive',
  'Social Media': 'distracting',
  Entertainment: 'distracting',
  Shopping: 'distracting',
  News: 'distracting',
};

const known = Object.entries(KNOWN_PROGRAMS) as [ActivityCategory, (typeof KNOWN_PROGRAMS)['News'] & {}][];
const categoryOfApp = new Map(known.flatMap(([category, { apps }]) => apps.map((app) => [app, category])));
const categoryOfSite = new Map(
  known.flatMap(([category, { sites }]) => Object.keys(sites).map((site) => [site, category])),
);
const siteOfTitle = new Map(
  known.flatMap(([, { sites }]) => Object.entries(sites).map(([site, title]) => [title, site])),
);

export interface Used {
  app: string;
  domain?: string;
}

/** What using a program or a site counts as. */
export function fileUnder({ app, domain }: Used): { category: ActivityCategory; kind: ActivityKind } {
  const category = (domain && categoryOfDomain(domain)) || categoryOfName(app) || 'Uncategorized';
  return { category, kind: KINDS[category] ?? 'neutral' };
}

/** The rule for the nearest parent: "docs.google.com" before "google.com". */
function categoryOfDomain(domain: string): ActivityCategory | undefined {
  const labels = domain.toLowerCase().split('.');
  // "gist.github.com" finds nothing, then "github.com" gives Development.
  for (let from = 0; from < labels.length; from += 1) {
    const category = categoryOfSite.get(labels.slice(from).join('.'));
    if (category) return category;
  }
  return undefined;
}

/** "Adobe Photoshop 2026" is filed as "adobe photoshop". */
function categoryOfName(app: string): ActivityCategory | undefined {
  const words = app.toLowerCase().trim().split(/\s+/);
  for (let to = words.length; to > 0; to -= 1) {
    const category = categoryOfApp.get(words.slice(0, to).join(' '));
    if (category) return category;
  }
  return undefined;
}

/** The site that a browser's window title names, for computers that can't read its address. */
export function siteInTitle(app: string, title = ''): string | undefined {
  // Without this, an editor with "GitHub" in its title would count as the site.
  if (!BROWSERS.includes(app.toLowerCase())) return undefined;
  // The last parts are tried first: "Pulls · GitHub - Google Chrome" skips the browser's name and
  // finds "GitHub". A hyphen without spaces around it doesn't split.
  return title
    .split(/\s+[-–—|·:/]\s+/)
    .reverse()
    .map((part) => siteOfTitle.get(part.replace(/ and \d+ more pages?$/, '').trim()))
    .find(Boolean);
}
