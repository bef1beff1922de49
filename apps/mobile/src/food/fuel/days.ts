import { type DayDate, DayDateSchema, localDay, shortDate, weekdayName, weekStart } from '@brovik/shared';

/** The Monday of this week. */
export const thisWeek = (): DayDate => weekStart(localDay());

/** "Monday, Mar 3" */
export const dayTitle = (day: DayDate) => `${weekdayName(day)}, ${shortDate(day)}`;

/** A route's `date`, unless it is today: today is never written into a route. */
export const dateParam = (text: string | undefined): DayDate | undefined =>
  DayDateSchema.safeParse(text).success && text !== localDay() ? text : undefined;
