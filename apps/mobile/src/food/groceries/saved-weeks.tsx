/*
 * Shows chips for switching between saved weeks, filled by a read that runs only in the desktop
 * window. A press only changes the route's `week` param; the lit chip then follows from the `week`
 * prop.
 */
import { type DayDate, localDay, type MealWeekBrief } from '@brovik/shared';
import { router } from 'expo-router';
import { useCallback, useState } from 'react';

import { desktopWindow } from '@/native/desktop-window';
import { useFresh } from '@/store/use-fresh';
import { Chip, Chips } from '@/ui';

import { mealApi } from '../plan/plan-api';
import { weekChoiceLabel } from '../plan/weeks';

const SHOWN = 6;

/** In the companion's window: the way to the lists of the other saved weeks. */
export function SavedWeeks({ week }: { week: DayDate }) {
  const [weeks, setWeeks] = useState<MealWeekBrief[]>([]);
  // Outside the desktop window the list stays empty, so nothing is drawn. A failed read is dropped
  // silently and keeps the weeks read before.
  const read = useCallback(() => {
    if (!desktopWindow()) return;
    mealApi.weeks().then(
      (answer) => setWeeks(answer.weeks),
      () => {},
    );
  }, []);
  useFresh(read);
  if (weeks.length < 2) return null;
  return (
    <Chips>
      {weeks.slice(0, SHOWN).map((saved) => (
        <Chip
          key={saved.weekStart}
          small
          label={weekChoiceLabel(saved, weeks, localDay())}
          on={saved.weekStart === week}
          onPress={() => router.setParams({ week: saved.weekStart })}
        />
      ))}
    </Chips>
  );
}
