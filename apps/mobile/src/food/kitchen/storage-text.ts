import { counted, type Meal } from '@brovik/shared';

/** How long a batch keeps, and where; nothing when that isn't known. */
export function storageText({ freezes, fridgeDays }: Pick<Meal, 'freezes' | 'fridgeDays'>) {
  const days = counted(fridgeDays ?? 3, 'day');
  if (freezes === false) return `Eat within ${days}: doesn't freeze well`;
  if (freezes) return `Keeps ${days} in the fridge · Freezes well`;
  return fridgeDays ? `Keeps ${days} in the fridge` : undefined;
}
