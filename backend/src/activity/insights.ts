/*
 * Turns day logs into a few sentences about what stands out. Each helper writes one sentence or
 * answers undefined when there is too little to say, and the gaps are dropped, so the list can be
 * empty. Three of them look at the logs, while the last compares two other sets of days.
 */
import type { DayDate } from '@brovik/shared';
import { type DayLog, focusBlocks, totals } from './day-log';
import { figuresOf } from './figures';
import { fileUnder } from './filing';
import { dayIn, duration } from './words';

/** Less than this isn't worth a sentence. */
const LITTLE = 15 * 60;
/** A smaller change, in percent, is no news. */
const SMALL_CHANGE = 10;

/** Whole days and the same ones some weeks earlier. */
interface Comparison {
  days: readonly DayLog[];
  past: readonly DayLog[];
  weeksAgo: number;
}

/** What stands out in some days. */
export function insightsOf(logs: readonly DayLog[], comparison: Comparison): string[] {
  // Among more than seven different days a weekday comes up twice, so its name alone wouldn't tell
  // which one is meant.
  const longerThanWeek = logs.length > 7;
  const nameDay = (day: DayDate) =>
    dayIn(day, longerThanWeek ? { weekday: 'long', month: 'short', day: 'numeric' } : { weekday: 'long' });
  return [
    bestDay(logs, nameDay),
    longestBlock(logs, nameDay),
    mainDistraction(logs),
    change(comparison),
  ].filter((sentence) => sentence !== undefined);
}

function bestDay(logs: readonly DayLog[], nameDay: (day: DayDate) => string) {
  const [best, next] = logs
    .map((log) => ({ day: log.day, seconds: figuresOf([log]).productiveSeconds }))
    .sort((a, b) => b.seconds - a.seconds);
  // A best day needs a second one to be compared with.
  if (!best || !next || best.seconds < LITTLE) return undefined;
  return `${nameDay(best.day)} was your most productive day, with ${duration(best.seconds)} of work.`;
}

function longestBlock(logs: readonly DayLog[], nameDay: (day: DayDate) => string) {
  const [longest] = logs
    .flatMap((log) => focusBlocks(log).map((block) => ({ ...block, day: log.day })))
    .sort((a, b) => b.seconds - a.seconds);
  // No minimum is checked here because focusBlocks already leaves out short stretches.
  if (!longest) return undefined;
  const where = longest.topApp ? `, mostly in ${longest.topApp}` : '';
  return `Your longest stretch of focus was ${duration(longest.seconds)} on ${nameDay(longest.day)}${where}.`;
}

function mainDistraction(logs: readonly DayLog[]) {
  const uses = logs.flatMap((log) => log.uses).filter((use) => fileUnder(use).kind === 'distracting');
  // A site's time adds up across browsers, since its name goes before the app's.
  const [most] = totals(
    uses,
    ({ app, domain }) => domain ?? app,
    ({ seconds }) => seconds,
  );
  if (!most || most.seconds < LITTLE) return undefined;
  return `Your biggest distraction was ${most.name}, with ${duration(most.seconds)}.`;
}

function change({ days, past, weeksAgo }: Comparison) {
  const before = figuresOf(past).productiveSeconds;
  // This also keeps the division below from dividing by zero.
  if (before < LITTLE) return undefined;
  // From 10 hours to 12 is 100 * 2 / 10 = 20, so "up 20%". Rounding comes before the check, so 9.6
  // counts as 10.
  const percent = Math.round((100 * (figuresOf(days).productiveSeconds - before)) / before);
  if (Math.abs(percent) < SMALL_CHANGE) return undefined;
  const earlier = weeksAgo === 1 ? 'a week' : `${weeksAgo} weeks`;
  return `Your productive time is ${percent > 0 ? 'up' : 'down'} ${Math.abs(percent)}% on the same days ${earlier} earlier.`;
}
