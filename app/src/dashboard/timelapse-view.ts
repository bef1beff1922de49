/*
 * Turns a timelapse's fields into the short texts of its row, and tells whether it still waits for
 * its owner's decision. Apart from the clock that decides what is today, each text depends on the
 * item alone.
 */
import { localFormat } from '@brovik/shared';
import type { TimelapseListItem } from '../pages/tarnwick';

const shortDay = localFormat({ month: 'short', day: 'numeric' });
const onClock = localFormat({ hour: 'numeric', minute: '2-digit' });

/** When it was made: "Today, 9:41 AM", "Nov 8, 9:41 AM". */
export function tlWhen(startedAt: string): string {
  const start = new Date(startedAt);
  // Compares local calendar days, not 24 hours: at 12:10 AM, a video begun at 11:50 PM already
  // shows its date.
  const isToday = start.toDateString() === new Date().toDateString();
  const day = isToday ? 'Today' : shortDay(start);
  return `${day}, ${onClock(start)}`;
}

/**
 * A length of 0 means no number can be given, so a plain word stands in.
 */
export const tlLength = ({ durationSec }: Pick<TimelapseListItem, 'durationSec'>) =>
  durationSec ? `${Math.round(durationSec)}-second video` : 'Timelapse';

/** Friends can't see it until its owner posts it. */
export const isWaiting = ({ state, posted }: Pick<TimelapseListItem, 'state' | 'posted'>) =>
  state === 'ready' && !posted;

export function tlState(item: Pick<TimelapseListItem, 'state' | 'posted' | 'caption'>): string {
  // Comes before the check for posting, since one that isn't ready is not posted either and would
  // read as waiting for its owner.
  if (item.state !== 'ready') return 'Still on its way';
  if (!item.posted) return 'Not posted · Only you';
  return item.caption ? `Posted · ${item.caption}` : 'Posted';
}
