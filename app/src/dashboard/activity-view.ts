import { type ActivityKind, fmtTenths, sumOf } from '@brovik/shared';

/** An hour and a half reads "1.5h", less than an hour in minutes. */
export const fmtHrs = (seconds = 0) =>
  seconds >= 3600 ? `${fmtTenths(seconds / 3600)}h` : `${Math.round(seconds / 60)}m`;

/** What is shown of a day or of a week. */
export interface Figures {
  score?: number;
  productiveSeconds?: number;
  distractingSeconds?: number;
  neutralSeconds?: number;
  focusSeconds?: number;
  topApps?: { name: string; seconds: number; kind: ActivityKind }[];
}

/** The shares of productive, distracting and neutral time in percent; all 0 without any. */
export function shares({ productiveSeconds = 0, distractingSeconds = 0, neutralSeconds = 0 }: Figures) {
  const parts = [productiveSeconds, distractingSeconds, neutralSeconds];
  const sum = sumOf(parts) || 1;
  return parts.map((part) => (100 * part) / sum);
}

/** How far the score's ring is filled. */
export const ringDegrees = (score = 0) => Math.round((score / 100) * 360);
