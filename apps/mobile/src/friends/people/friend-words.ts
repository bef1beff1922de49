import { type FriendProfile, joinAnd } from '@brovik/shared';

import { firstWord } from './names';

/** What a friend lets others see. */
export function sharesText(name: string, shares: FriendProfile['shares']): string {
  const first = firstWord(name);
  const kinds = [
    shares.workouts && 'workouts',
    shares.lockIns && 'lock-ins',
    shares.cardio && 'runs and rides',
  ].filter((kind) => kind !== false);
  const shown = kinds.length > 0 ? `shares ${joinAnd(kinds)}` : 'keeps everything private';
  const meals = shares.meals ? 'Meals are shared too.' : `Meals are ${first === 'You' ? 'yours' : 'theirs'}.`;
  return `${first} ${shown}. ${meals}`;
}

/** "59 m", "2 h" */
export const lockedText = (minutes: number): string =>
  minutes < 60 ? `${minutes} m` : `${Math.round(minutes / 60)} h`;

const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];
/** Of a text that begins with "YYYY-MM". */
export const shortMonth = (month: string): string => MONTHS[Number(month.slice(5, 7)) - 1] ?? '';
