import { type DayDate, minutesLabel } from '@brovik/shared';

/** "3 h 5 min" */
export const duration = (seconds: number) => minutesLabel(seconds / 60);

/** A calendar day in words, such as "Tuesday" or "Jun 2". */
export const dayIn = (day: DayDate, format: Intl.DateTimeFormatOptions) =>
  new Intl.DateTimeFormat('en-US', { ...format, timeZone: 'UTC' }).format(new Date(`${day}T12:00:00Z`));
