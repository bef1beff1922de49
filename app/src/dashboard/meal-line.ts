import { counted } from '@brovik/shared';
import type { WeekChoice } from '../pages/tarnwick';

/** What is left to buy, to be set in bold, and the rest of the line. */
export function mealLine({ items, left, totalUsd }: Pick<WeekChoice, 'items' | 'left' | 'totalUsd'>) {
  const money = ` · about $${totalUsd.toFixed(2)}`;
  if (!left) return [`All ${items} ticked off`, money] as const;
  return [`${counted(left, 'thing')} to buy`, ` of ${items}${money}`] as const;
}
