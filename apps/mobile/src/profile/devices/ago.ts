import { MINUTE_MS, shortDate } from '@brovik/shared';

/** "5 min ago", "2 h ago", then the day; nothing without a time. */
export function ago(time: string | undefined, now: number): string {
  if (!time) return '';
  const minutes = Math.round((now - Date.parse(time)) / MINUTE_MS);
  if (minutes < 60) return `${Math.max(1, minutes)} min ago`;
  return minutes < 1440 ? `${Math.round(minutes / 60)} h ago` : shortDate(Date.parse(time));
}
