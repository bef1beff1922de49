/*
 * Words the day and time of an unscored check-in for the screens that show it, and asks before
 * deleting one. The title is built from the day phrase, so both change at the same hours and days.
 */
import { capitalized, clockLabel, type DayDate, daysBetween, localDay } from '@brovik/shared';

import { shortDate } from '@/gym/session';
import { haptic, showActionSheet } from '@/ui';

import type { ScanDraft } from '../scan-photos';
import { useScans } from '../scan-store';

type When = Pick<ScanDraft, 'date' | 'at'>;

/** "this morning", "yesterday" or "on Mar 7". */
export function takenWhen({ date, at }: When, today: DayDate = localDay()): string {
  const days = daysBetween(date, today);
  if (days === 1) return 'yesterday';
  if (days !== 0) return `on ${shortDate(date)}`;
  if (!at) return 'today';
  // The hour is read on the device's clock: 11:59 is still morning, 12:00 is afternoon and 17:00
  // is evening.
  const hour = new Date(at).getHours();
  if (hour < 12) return 'this morning';
  return hour < 17 ? 'this afternoon' : 'this evening';
}

/** "Yesterday's check-in", "Check-in from Mar 7" */
export function savedTitle(draft: When, today?: DayDate): string {
  const when = takenWhen(draft, today);
  // Cutting three characters turns "on Mar 7" into "Check-in from Mar 7".
  if (when.startsWith('on ')) return `Check-in from ${when.slice(3)}`;
  return `${capitalized(when)}'s check-in`;
}

/** "9:05 AM" */
export const takenAt = ({ at }: When): string | undefined => at && clockLabel(at).toUpperCase();

/** Asks, deletes the check-in that waits to be scored, and goes on. */
export const confirmDeleteSaved = (then?: () => void) =>
  showActionSheet({
    iosAlert: true,
    title: 'Delete these photos?',
    message: "This check-in hasn't scored. Deleted photos can't be brought back.",
    options: [
      {
        label: 'Delete',
        destructive: true,
        onPress: () => {
          haptic.warning();
          // `then` runs once the deletion has resolved, so a caller that closes its screen stays
          // until that point.
          void useScans.getState().deleteSaved().then(then);
        },
      },
    ],
  });
