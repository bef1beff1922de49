/*
 * Adds up day logs into one set of figures and reshapes it for a summary or for the record of a
 * single day. Uses are first merged by app and site, then filed, and the sums by kind, app, site
 * and category come from that one list. Focus time is summed from the logs' stretches instead.
 */
import type { ActivityKind, ProductivityDay } from '@brovik/shared';
import { addUp, type DayLog, focusBlocks, sumSeconds, totals } from './day-log';
import { fileUnder } from './filing';

const MOST_NAMED = 10;

export type Figures = ReturnType<typeof figuresOf>;

/** One or more days added up. Time away from the computer is in none of the totals. */
export function figuresOf(logs: readonly DayLog[]) {
  const uses = addUp(logs.flatMap((log) => log.uses)).map((use) => ({ ...use, ...fileUnder(use) }));
  const secondsOf = (kind: ActivityKind) => sumSeconds(uses.filter((use) => use.kind === kind));
  const productiveSeconds = secondsOf('productive');
  const distractingSeconds = secondsOf('distracting');
  const neutralSeconds = secondsOf('neutral');
  const totalSeconds = productiveSeconds + distractingSeconds + neutralSeconds;
  const sumBy = (nameOf: (use: (typeof uses)[number]) => string) =>
    totals(uses, nameOf, ({ seconds }) => seconds);

  // An hour of work with half an hour each of neutral and distracting time scores 100 * (3600 +
  // 900) / 7200 = 62.5, rounded to 63. Dividing by at least 1 gives an empty day 0 instead of NaN.
  return {
    totalSeconds,
    productiveSeconds,
    distractingSeconds,
    neutralSeconds,
    focusSeconds: sumSeconds(logs.flatMap(focusBlocks)),
    /** How much of the time was work; time that is neither work nor a distraction counts half. */
    score: Math.round((100 * (productiveSeconds + neutralSeconds / 2)) / Math.max(1, totalSeconds)),
    apps: sumBy(({ app }) => app).map((app) => {
      // A browser is what most of its sites are.
      const [main] = totals(
        uses.filter((use) => use.app === app.name),
        ({ kind }) => kind,
        ({ seconds }) => seconds,
      );
      // The kind with the most seconds comes first, so 50 distracting and 30 productive minutes
      // make a browser distracting.
      return { ...app, kind: (main?.name ?? 'neutral') as ActivityKind };
    }),
    domains: sumBy(({ domain = '' }) => domain).filter(({ name }) => name !== ''),
    categories: sumBy(({ category }) => category),
  };
}

export const mostUsed = ({ apps, domains, categories }: Figures) => ({
  topApps: apps.slice(0, MOST_NAMED),
  topCategories: categories.slice(0, MOST_NAMED),
  topDomains: domains.slice(0, MOST_NAMED),
});

const byName = (sums: { name: string; seconds: number }[]) =>
  Object.fromEntries(sums.map(({ name, seconds }) => [name, seconds]));

export function productivityDay(userId: string, log: DayLog): ProductivityDay {
  // What is left in the rest goes into the record as it is, so a new field of the figures lands
  // there too unless it is taken out here.
  const { score, apps, domains, categories, ...seconds } = figuresOf([log]);
  return {
    userId,
    day: log.day,
    ...seconds,
    idleSeconds: log.idleSeconds,
    byApp: byName(apps),
    byDomain: byName(domains),
    byCategory: byName(categories),
    firstAt: log.firstAt,
    lastAt: log.lastAt,
    focusBlocks: focusBlocks(log),
    updatedAt: log.updatedAt,
  };
}
