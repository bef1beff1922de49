/*
 * Holds the draft of a split and the changes to it. Each change builds new lists and replaces only
 * the day it concerns, so the program's days that were loaded are never altered and can be
 * compared with the draft.
 */
import type { WorkoutTemplate } from '@brovik/shared';

import { createFor } from '@/store';

type CustomSplit = {
  /** The days of the split that is being put together. */
  days: WorkoutTemplate[];
  load: (days: readonly WorkoutTemplate[]) => void;
  rename: (day: number, name: string) => void;
  addDay: () => void;
  removeDay: (day: number) => void;
  /** Library lifts; those that the day has already are left out. */
  addExercises: (day: number, exerciseIds: readonly string[]) => void;
  removeExercise: (day: number, lift: number) => void;
};

let newest = 0;

/** Ids are times, but two days made within one millisecond are still two. */
function newDay(before: number): WorkoutTemplate {
  // If the clock still says 1000 and the last id was 1000, the new one is 1001.
  newest = Math.max(Date.now(), newest + 1);
  // `before` is the number of days already there: 0 gives "Day A", 2 gives "Day C".
  return { id: `custom_${newest}`, name: `Day ${String.fromCharCode(65 + before)}`, exercises: [] };
}

const without = <Item>(items: readonly Item[], place: number) => items.filter((_, at) => at !== place);

export const useCustomSplit = createFor<CustomSplit>('account', (set) => {
  const change = (days: (days: WorkoutTemplate[]) => WorkoutTemplate[]) =>
    set((split) => ({ days: days(split.days) }));
  const changeDay = (place: number, day: (day: WorkoutTemplate) => WorkoutTemplate) =>
    change((days) => days.map((each, at) => (at === place ? day(each) : each)));

  return {
    days: [],
    // An empty split opens with one blank day to fill.
    load: (days) => set({ days: days.length > 0 ? [...days] : [newDay(0)] }),
    rename: (place, name) => changeDay(place, (day) => ({ ...day, name })),
    addDay: () => change((days) => [...days, newDay(days.length)]),
    removeDay: (place) => change((days) => without(days, place)),
    addExercises: (place, exerciseIds) =>
      changeDay(place, (day) => {
        const known = new Set(day.exercises.map((lift) => lift.exerciseId));
        // A day with a squat that is given squat, bench, bench gains one bench, at 3 × 10.
        const added = [...new Set(exerciseIds)]
          .filter((id) => !known.has(id))
          .map((exerciseId) => ({ exerciseId, sets: 3, reps: 10 }));
        return { ...day, exercises: [...day.exercises, ...added] };
      }),
    removeExercise: (place, lift) =>
      changeDay(place, (day) => ({ ...day, exercises: without(day.exercises, lift) })),
  };
});
