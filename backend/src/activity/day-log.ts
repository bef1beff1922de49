import {
  type ActivityBatch,
  DayDateSchema,
  FOCUS_BLOCK_GAP_SECONDS,
  FOCUS_BLOCK_MIN_SECONDS,
  type FocusBlock,
  ISODateSchema,
  sumOf,
} from '@brovik/shared';
import { z } from 'zod';
import { iso } from '../time';
import { fileUnder, siteInTitle, type Used } from './filing';

const UseSchema = z.object({ app: z.string(), domain: z.string().optional(), seconds: z.int() });
export type Use = z.infer<typeof UseSchema>;

/** Productive work without a long pause; times in epoch milliseconds. */
const StretchSchema = z.object({ from: z.number(), to: z.number(), uses: z.array(UseSchema) });
type Stretch = z.infer<typeof StretchSchema>;

/** What is kept of a day at the computer. Window titles are not: they only help to name a site. */
export const DayLogSchema = z.object({
  day: DayDateSchema,
  /** UTC minus the computer's time. */
  tzOffsetMinutes: z.int().optional(),
  uses: z.array(UseSchema).default([]),
  idleSeconds: z.int().default(0),
  firstAt: ISODateSchema.optional(),
  lastAt: ISODateSchema.optional(),
  stretches: z.array(StretchSchema).default([]),
  updatedAt: ISODateSchema,
});
export type DayLog = z.infer<typeof DayLogSchema>;

export const sumSeconds = (uses: readonly { seconds: number }[]) => sumOf(uses, ({ seconds }) => seconds);

/** Seconds by name, the longest first. */
export function totals<T>(items: readonly T[], nameOf: (item: T) => string, secondsOf: (item: T) => number) {
  const sums = new Map<string, number>();
  for (const item of items) sums.set(nameOf(item), (sums.get(nameOf(item)) ?? 0) + secondsOf(item));
  return [...sums].map(([name, seconds]) => ({ name, seconds })).sort((a, b) => b.seconds - a.seconds);
}

const keyOf = ({ app, domain = '' }: Used) => `${app}\n${domain}`;

export function addUp(uses: readonly Use[]): Use[] {
  const sums = new Map<string, Use>();
  for (const use of uses) {
    const { app, domain } = use;
    sums.set(keyOf(use), { app, domain, seconds: use.seconds + (sums.get(keyOf(use))?.seconds ?? 0) });
  }
  return [...sums.values()].sort((a, b) => b.seconds - a.seconds);
}

/** The day with one more batch. Two computers may send theirs by turns. */
export function withBatch(log: DayLog, { tzOffsetMinutes, events }: ActivityBatch, now: number): DayLog {
  const active = events
    .filter(({ idle }) => !idle)
    .map(({ app, title, domain, startedAt, seconds }) => {
      const from = Date.parse(startedAt);
      return { from, to: from + seconds * 1000, app, domain: domain || siteInTitle(app, title), seconds };
    });
  const work = active.filter((event) => fileUnder(event).kind === 'productive');
  const starts = [log.firstAt, ...active.map(({ from }) => iso(from))];
  const ends = [log.lastAt, ...active.map(({ to }) => iso(to))];
  return {
    ...log,
    tzOffsetMinutes: tzOffsetMinutes ?? log.tzOffsetMinutes,
    uses: addUp([...log.uses, ...active]),
    idleSeconds: log.idleSeconds + sumSeconds(events.filter(({ idle }) => idle)),
    firstAt: starts.filter((at) => at !== undefined).sort()[0],
    lastAt: ends
      .filter((at) => at !== undefined)
      .sort()
      .at(-1),
    stretches: join([...log.stretches, ...work.map(({ from, to, ...use }) => ({ from, to, uses: [use] }))]),
    updatedAt: iso(now),
  };
}

/** Joins what lies close enough together to be one stretch of work. */
function join(stretches: Stretch[]): Stretch[] {
  const joined: Stretch[] = [];
  for (const next of stretches.sort((a, b) => a.from - b.from)) {
    const last = joined.at(-1);
    if (last && next.from - last.to <= FOCUS_BLOCK_GAP_SECONDS * 1000) {
      last.to = Math.max(last.to, next.to);
      last.uses.push(...next.uses);
    } else {
      joined.push({ ...next, uses: [...next.uses] });
    }
  }
  return joined.map((stretch) => ({ ...stretch, uses: addUp(stretch.uses) }));
}

/** The stretches that are long enough to count as focused work. */
export const focusBlocks = ({ stretches }: DayLog): FocusBlock[] =>
  stretches
    .map(({ from, to, uses }) => ({
      startedAt: iso(from),
      seconds: Math.min(sumSeconds(uses), Math.round((to - from) / 1000)),
      topApp: uses[0]?.app,
      category: uses[0] && fileUnder(uses[0]).category,
    }))
    .filter(({ seconds }) => seconds >= FOCUS_BLOCK_MIN_SECONDS);
