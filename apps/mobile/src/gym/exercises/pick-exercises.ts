/*
 * Turns the parameters the picker was opened with into its title, its limits and what happens to
 * the picks. `pickingFor` chooses one destination: the custom split, the scan plan, the exercise
 * draft or the live workout, where a pick can replace, pair with or join the lifts. Lifts for the
 * draft and the workout are first built from the library, the user's records and preferences, then
 * given the rest of the day being trained. Only adding to a workout may ask something before the
 * picker closes.
 */
import { EXERCISE_BY_ID, programDays } from '@brovik/shared';

import { useScanPlan } from '@/gym/body/plan/scan-plan';
import { gymLifts, gymRecords, useGymData } from '@/gym/data';
import { useLive } from '@/gym/live/live-store';
import { keyOf } from '@/gym/live/session-reading';
import { useCustomSplit } from '@/gym/programs/custom-split';
import { chosenRest, everyDay, type LiveExercise, liveExercise, programWith, swapInto } from '@/gym/session';
import { haptic, showActionSheet } from '@/ui';

import { editExercise, useEditDraft } from './edit-draft';

/** What the picker was opened for. A pick is a library id, or the name of an exercise of the user's own. */
export interface Picking {
  /** Whether the first pick is the only one. */
  single: boolean;
  /**
   * Leaves out the user's own exercises, so that each pick is a library id.
   */
  libraryOnly: boolean;
  noCardio?: boolean;
  title: string;
  /** `close` ends the picker; a question in between may keep it open. */
  take: (picks: readonly string[], close: () => void) => void;
}

/**
 * Route parameters are text, so indexes such as `day` or `at` come as "0" and are turned into
 * numbers where they are used.
 */
export type PickerParams = Partial<Record<'target' | 'day' | 'replace' | 'superset' | 'at', string>>;

/** A lift that comes into the workout rests as those of its day do. */
function restingAsToday(exercise: LiveExercise): LiveExercise {
  const today = useLive.getState().session?.templateId;
  // A rest chosen in the preferences, for the lift or for the day, wins; otherwise the lift keeps
  // the one it was built with.
  const restSec = chosenRest(useGymData.getState().prefs, keyOf(exercise), today) ?? exercise.restSec;
  return { ...exercise, restSec };
}

const picked = (idOrName: string): LiveExercise =>
  restingAsToday(liveExercise(idOrName, gymLifts(), gymRecords().last, useGymData.getState().prefs));

export function pickingFor({ target, day = '0', replace, superset, at }: PickerParams): Picking {
  const adding = { single: false, libraryOnly: false, title: 'Add exercise' };
  const one = { ...adding, single: true };
  // The order of these cases matters. A plan swap carries `replace` as well, so it has to be
  // recognised before the case that replaces a lift in the live workout.
  if (target === 'custom')
    return {
      ...adding,
      libraryOnly: true,
      take: (ids, close) => {
        useCustomSplit.getState().addExercises(Number(day), ids);
        close();
      },
    };
  if (target === 'plan')
    return {
      ...one,
      libraryOnly: true,
      noCardio: true,
      title: 'Replace exercise',
      take: ([pick = ''], close) => {
        useScanPlan.getState().swap(Number(day), Number(replace), pick);
        close();
      },
    };
  if (replace !== undefined)
    return {
      ...one,
      title: 'Replace exercise',
      take: ([pick = ''], close) => {
        replaceLive(Number(replace), pick);
        close();
      },
    };
  if (superset !== undefined)
    return {
      ...one,
      take: ([pick = ''], close) => {
        useLive.getState().linkSuperset(Number(superset), picked(pick));
        close();
      },
    };
  if (target === 'edit')
    return {
      ...adding,
      take: (picks, close) => {
        useEditDraft.getState().addExercises(picks.map((pick) => editExercise(picked(pick))));
        close();
      },
    };
  // The text "0" is truthy, so an insert before the first lift keeps its position. A missing or
  // blank `at` becomes undefined.
  return { ...adding, take: (picks, close) => addToWorkout(picks, at ? Number(at) : undefined, close) };
}

export function replaceLive(ei: number, pick: string) {
  const { session, swapExercise } = useLive.getState();
  const exercise = session?.exercises[ei];
  // With no session, or an index past its end, nothing is swapped. Callers aren't told, and the
  // picker closes all the same.
  if (!exercise) return;
  const { prefs } = useGymData.getState();
  swapExercise(ei, restingAsToday(swapInto(exercise, pick, gymLifts(), gymRecords().last, prefs)));
}

/** A workout that follows a program day can hand its new lifts to that day. */
function addToWorkout(picks: readonly string[], at: number | undefined, close: () => void) {
  // The session is read once, when the picks are taken, and the position and the day below are
  // worked out from it even if the question is answered later.
  const { session, addExercises } = useLive.getState();
  const { program, setProgram } = useGymData.getState();
  const added = picks.map(picked);
  const add = () => {
    addExercises(added, at);
    close();
  };

  const day = programDays(program).find(({ id }) => id === session?.templateId);
  // New means in the library and not yet in the day. A custom exercise has no library id, falls
  // back to a blank one and never counts as new.
  const isNew = ({ exerciseId = '' }: LiveExercise) =>
    EXERCISE_BY_ID.has(exerciseId) && !day?.exercises.some((lift) => lift.exerciseId === exerciseId);
  const news = added.filter(isNew);
  // Without a program, a matching day or a new lift there is nothing to ask, so the picks go
  // straight in.
  if (!program || !day || news.length === 0) return add();

  const addForGood = () => {
    // The day is told which lifts stand before the new ones: with `at` 1 that is the first lift,
    // without `at` the whole workout. The save isn't awaited, so the workout gets its lifts at
    // once.
    void setProgram(programWith(program, day.id, added, session?.exercises.slice(0, at) ?? []));
    add();
  };
  const what = added.length === 1 ? added[0]?.name : `${added.length} exercises`;
  // Only a chosen option adds the lifts and closes the picker. If the sheet is dismissed, the
  // picker stays open with its picks.
  const chosen = (run: () => void) => () => {
    haptic.tick();
    run();
  };
  showActionSheet({
    title: `Add ${what}?`,
    message: news.length < added.length ? 'Custom exercises are added just today.' : undefined,
    options: [
      { label: 'Just today', onPress: chosen(add) },
      { label: everyDay(day), onPress: chosen(addForGood) },
    ],
  });
}
