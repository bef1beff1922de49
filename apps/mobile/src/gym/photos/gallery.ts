import { counted, type DayDate, localFormat, sumOf } from '@brovik/shared';

import { byMonth, dayDate, type Month, monthAndYear, shortDate } from '@/gym/session';
import { THIS_DEVICE } from '@/native/this-device';

import type { LiftPhotoEntry } from './lift-photo-store';

const month = localFormat({ month: 'long' });

const placeOf = ({ date, shots }: LiftPhotoEntry) => `${date} ${shots[0]?.at}`;

/** By the workout's day, then by when its first photo was added. */
export const newestFirst = (entries: readonly LiftPhotoEntry[]): LiftPhotoEntry[] =>
  [...entries].sort((a, b) => (placeOf(a) < placeOf(b) ? 1 : -1));

export const photoCount = (entries: readonly LiftPhotoEntry[]): number =>
  sumOf(entries, ({ shots }) => shots.length);

/** The year stands where it isn't this one. */
export const photoMonths = (entries: readonly LiftPhotoEntry[], today: DayDate): Month<LiftPhotoEntry>[] =>
  byMonth(entries, (first) =>
    first.slice(0, 4) === today.slice(0, 4) ? month(dayDate(first)) : monthAndYear(first),
  );

/** Whether any of them is on a post, which friends may see. */
export const arePosted = (entries: readonly LiftPhotoEntry[]): boolean =>
  entries.some(({ posted }) => posted?.length);

/** "Only you see these. 5 photos from 4 workouts on this device since Mar 7." */
export function galleryLine(entries: readonly LiftPhotoEntry[]): string {
  const photos = photoCount(entries);
  const workouts = entries.length > 1 && photos > entries.length ? ` from ${entries.length} workouts` : '';
  const oldest = entries.at(-1);
  const seenBy = arePosted(entries) ? '' : 'Only you see these. ';
  return `${seenBy}${counted(photos, 'photo')}${workouts} on ${THIS_DEVICE}${oldest ? ` since ${shortDate(oldest.date)}` : ''}.`;
}
