/*
 * Builds short texts about a friend: the sentence on what they share, a locked time and a month's
 * name. All are pure functions of their arguments.
 */
import { type FriendProfile, joinAnd, roundTo } from '@brovik/shared';

import { firstWord } from './names';

/** What a friend lets others see. */
export function sharesText(name: string, shares: FriendProfile['shares']): string {
  // The result is compared with "You" below, which turns "theirs" into "yours".
  const first = firstWord(name);
  const kinds = [
    shares.workouts && 'workouts',
    shares.lockIns && 'lock-ins',
    shares.cardio && 'runs and rides',
  ].filter((kind) => kind !== false);
  // Decides both the verb and the "too" after meals, which makes sense only when something was
  // listed before.
  const some = kinds.length > 0;
  const shown = some ? `shares ${joinAnd(kinds)}` : 'keeps workouts, lock-ins, runs and rides private';
  const meals = shares.meals
    ? `Meals are shared${some ? ' too' : ''}.`
    : `Meals are ${first === 'You' ? 'yours' : 'theirs'}.`;
  return `${first} ${shown}. ${meals}`;
}

/** "59 m", "1.5 h" */
export const lockedText = (minutes: number): string =>
  minutes < 60 ? `${minutes} m` : `${roundTo(minutes / 60, 1)} h`;

/**
 * Indexed by month number less one: "2025-03" gives 3, then index 2, "Mar". A month outside 1 to
 * 12 finds nothing and yields an empty text.
 */
const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];
/** Of a text that begins with "YYYY-MM". */
export const shortMonth = (month: string): string => MONTHS[Number(month.slice(5, 7)) - 1] ?? '';
