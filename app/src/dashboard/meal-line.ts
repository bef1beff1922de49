import { addDaysIso, counted, localDay, weekRange } from '@brovik/shared';
import type { WeekChoice } from '../pages/tarnwick';

/** What is left to buy, to be set in bold, and the rest of the line. */
export function mealLine(
  { week, items, left, totalUsd }: Pick<WeekChoice, 'week' | 'items' | 'left' | 'totalUsd'>,
  today = localDay(),
) {
  const money = ` · about $${totalUsd.toFixed(2)}`;
  // Nothing is bought for it any more, ticked or not.
  if (addDaysIso(week, 6) < today) return [`Was for ${weekRange(week)}`, money] as const;
  if (!left) return [`All ${items} ticked off`, money] as const;
  return [`${counted(left, 'thing')} to buy`, ` of ${items}${money}`] as const;
}
