import {
  type BoardMetric,
  clockLabel,
  counted,
  decodePostBest,
  dotted,
  type FeedPost,
  FUEL_SLOT_LABEL,
  FUEL_SLOTS,
  localDay,
  type MassUnit,
  MINUTE_MS,
  minutesLabel,
  shortDate,
} from '@brovik/shared';

import { fmtK } from '@/gym/session/lines';
import { fmtMass } from '@/store/mass';
import type { IconName, PillProps } from '@/ui';

import { ago } from './labels';
import {
  deletedLock,
  isLockPost,
  liveLock,
  pausedLock,
  sleptThrough,
  summaryNum,
  summaryStr,
  typedTitle,
} from './post-summary';

/** With `typed` false, a title that the author typed is left out, for a card that shows it on its own line. */
export function postTitle(post: FeedPost, { typed = true } = {}): string {
  const own = typedTitle(post);
  const title = own && !typed ? undefined : summaryStr(post, 'title');
  const cardio = summaryStr(post, 'cardio');
  switch (post.kind) {
    case 'verified_lockin':
    case 'lock_session':
      return 'Lock-in';
    case 'alarm':
      return 'Wake-up';
    case 'checkin':
      return 'Body check-in';
    case 'task':
      return post.summary.status === 'done' ? 'Done' : 'Working on';
    case 'meal': {
      const slot = FUEL_SLOTS.find((each) => each === post.summary.slot);
      return slot ? FUEL_SLOT_LABEL[slot] : 'Meal';
    }
    case 'workout': {
      if (own && title) return title;
      const base = title ? workoutName(title) : 'Workout';
      if (!cardio) return base;
      return summaryNum(post, 'sets') ? `${base} + ${cardio}` : cardio;
    }
    case 'pr':
      if (own && title) return title;
      return title && cardio ? `${title} + ${cardio}` : (title ?? 'New PR');
    case 'run':
      return title ?? 'Run';
    case 'prep':
      return title ?? 'Meal prep';
  }
}

/** "Push" is a push day; "Upper body" and "Leg day" say enough. */
const workoutName = (title: string) => (/day$|\s/i.test(title) ? title : `${title} day`);

/** Maps, as the words come from other people's devices: "constructor" names nothing here. */
const SOURCES = new Map([
  ['apple_health', 'Apple Health'],
  ['apple_watch', 'Apple Watch'],
  ['watch', 'Apple Watch'],
  ['strava', 'Strava'],
  ['garmin', 'Garmin'],
]);

/** Where the post's record came from, unless it was made in the app. */
export function sourceLabel({ source, ...post }: FeedPost): string | undefined {
  if (!source || isLockPost(post) || post.kind === 'meal') return undefined;
  // The health store's records name the app or watch that they are from: "healthkit:Apple Watch".
  const from = source.replace(/^healthkit:?/i, '') || 'apple_health';
  return SOURCES.get(from.toLowerCase()) ?? (from.length > 2 ? from : undefined);
}

/** The pill that says how a lock-in or a wake-up ended. */
export interface LockEnding {
  label: string;
  icon: IconName;
  kind: PillProps['kind'];
}

const ENDINGS = new Map<string, LockEnding>([
  ['verav', { label: 'Block', icon: 'verav', kind: 'ok' }],
  ['emergency', { label: 'Emergency unlock', icon: 'warn', kind: 'warn' }],
  ['timer', { label: 'Timer', icon: 'timer', kind: 'muted' }],
  ['desktop', { label: 'Computer', icon: 'laptop', kind: 'muted' }],
  ['schedule', { label: 'Routine', icon: 'calendar', kind: 'muted' }],
  ['missed', { label: 'No scan', icon: 'alarmZ', kind: 'warn' }],
  ['deleted', { label: 'Deleted', icon: 'x', kind: 'warn' }],
]);

export function lockEnding(post: FeedPost): LockEnding {
  if (liveLock(post)) return { label: 'Locked in', icon: 'lock', kind: 'ok' };
  const endedBy = summaryStr(post, 'endedBy') ?? (post.kind === 'verified_lockin' ? 'verav' : '');
  return ENDINGS.get(endedBy) ?? { label: 'App', icon: 'phone', kind: 'muted' };
}

/** From when to when a lock-in that has ended went: "9:05 am – 11:30 am". */
export function lockSpan(post: FeedPost): string | undefined {
  const minutes = summaryNum(post, 'minutes');
  const end = Date.parse(post.createdAt);
  if (minutes === undefined || deletedLock(post) || Number.isNaN(end)) return undefined;
  // Its minutes leave out the pauses.
  const start = Date.parse(summaryStr(post, 'startedAt') ?? '') || end - minutes * MINUTE_MS;
  const [from, to] = [clockLabel(start), clockLabel(end)];
  if (minutes >= 1440) return `${shortDate(start)}, ${from} – ${shortDate(end)}, ${to}`;
  return from === to ? to : `${from} – ${to}`;
}

/** Since when a lock-in runs: "Since 9:05 am". */
export function lockSince({ createdAt }: FeedPost, today = localDay()): string {
  const start = new Date(createdAt);
  const clock = clockLabel(start);
  return localDay(start) === today ? `Since ${clock}` : `Since ${shortDate(start)}, ${clock}`;
}

/** When a task was done or else started: "5 min", "Yesterday". */
export function taskAgo(post: FeedPost, now: number = Date.now()): string {
  const at = summaryStr(post, post.summary.status === 'done' ? 'doneAt' : 'startedAt');
  return ago(at ?? post.createdAt, now).replace(/ ago$/, '');
}

/** What a finished task took: "Took 1 h 30 min · 2 Block lock-ins". */
export function taskTook(post: FeedPost): string | undefined {
  if (post.kind !== 'task' || post.summary.status !== 'done') return undefined;
  const minutes = summaryNum(post, 'minutes') ?? 0;
  const lockIns = summaryNum(post, 'veravLockIns') ?? 0;
  const text = dotted(
    minutes >= 1 && `Took ${minutesLabel(minutes)}`,
    lockIns > 0 && counted(lockIns, 'Block lock-in'),
  );
  return text || undefined;
}

export function wakeLate(post: FeedPost): string {
  const late = summaryNum(post, 'lateMin') ?? 0;
  return late < 1 ? 'Up with the alarm' : `${minutesLabel(late)} after the alarm`;
}

/** What a lock-in's or a wake-up's own page says under its figures. */
export function postNote(post: FeedPost, today: string): string | undefined {
  if (post.kind === 'alarm') return sleptThrough(post) ? 'Slept through' : wakeLate(post);
  if (!isLockPost(post)) return undefined;
  const clock = liveLock(post) ? lockSince(post, today) : lockSpan(post);
  const state = deletedLock(post) ? 'Deleted Brovik' : pausedLock(post) && 'Paused';
  return dotted(state, summaryStr(post, 'modeName'), clock) || undefined;
}

export interface CheckinGain {
  muscle: string;
  score: number;
  delta?: number;
}

const isScore = (word = '') => /^\d+$/.test(word);

/** Reads "Chest 72 +3|Upper back 65". */
export function checkinGains(post: FeedPost): CheckinGain[] {
  return (summaryStr(post, 'gains') ?? '').split('|').flatMap((entry) => {
    const words = entry.trim().split(/\s+/);
    const hasDelta = isScore(words.at(-2)) && words.length > 2 && /^[+-]?\d+$/.test(words.at(-1) ?? '');
    const delta = hasDelta ? Number(words.pop()) : undefined;
    const score = words.pop();
    if (!isScore(score) || words.length === 0) return [];
    return [{ muscle: words.join(' '), score: Number(score), ...(delta !== undefined && { delta }) }];
  });
}

/** The change of a check-in's score, and the day it is measured from: "+3 since Mar 5". */
export function changeLabel(change: number, since?: string): string {
  const suffix = since ? ` since ${shortDate(since)}` : '';
  if (change === 0) return `No change${suffix}`;
  return `${change > 0 ? '+' : '−'}${Math.abs(change)}${suffix}`;
}

type UnitFor = (lift: string) => MassUnit;

function setLine(lift: string, weightLb: number, reps: number, unitFor: UnitFor): string {
  const unit = unitFor(lift);
  return `${lift} ${fmtMass(weightLb, unit)} ${unit} × ${reps}`;
}

/** The record of a post, in the unit that the viewer has for the lift: "Bench press 225 lb × 5". */
export function prLine(post: FeedPost, unitFor: UnitFor): string | undefined {
  const lift = summaryStr(post, 'prExercise');
  const weight = summaryNum(post, 'prWeightLb');
  const reps = summaryNum(post, 'prReps');
  if (!lift || weight === undefined || reps === undefined) return summaryStr(post, 'prLabel');
  return setLine(lift, weight, reps, unitFor);
}

/** The record, else the heaviest set. The line that a post has ready is in pounds, whatever its reader has chosen. */
export function topLine(post: FeedPost, unitFor: UnitFor): string | undefined {
  const [top] = decodePostBest(post.summary.best)
    .filter(({ weightLb }) => weightLb > 0)
    .sort((a, b) => b.weightLb - a.weightLb || b.reps - a.reps);
  const heaviest = top && setLine(top.name, top.weightLb, top.reps, unitFor);
  return prLine(post, unitFor) ?? heaviest ?? summaryStr(post, 'top');
}

/** A figure of the week board. */
export function boardValue(metric: BoardMetric, value: number, unit: MassUnit): string {
  if (metric === 'focus') return minutesLabel(value);
  if (metric === 'streak') return `${value} d`;
  return metric === 'verified' ? String(value) : `${fmtK(value, unit)} ${unit}`;
}
