/*
 * Builds the action sheet for one lift of the running workout and carries out what is chosen
 * there. A lift is addressed by its place in the session's exercises, which also travels to other
 * screens as the `ei` parameter. The choices change the live store, open a screen or sheet, or ask
 * again before something is lost. Removing can reach beyond today: when the program has a slot for
 * the lift, the program can be rewritten along with the session.
 */
import { matchExercise } from '@brovik/shared';
import { router } from 'expo-router';

import { useGymData } from '@/gym/data';
import { videoFor } from '@/gym/exercises/exercise-videos';
import { gymHref, openGym } from '@/gym/gym-href';
import { everyDay, fmtClock, programSlot, programWithout, supersetGroups } from '@/gym/session';
import { haptic, showActionSheet } from '@/ui';

import { askToDiscard, confirmThen } from './discard-workout';
import { useLive } from './live-store';
import { useRestSheet } from './rest-times';
import { exerciseBlocks } from './session-reading';

/** Opens a screen about an exercise of the workout. */
export const openFor = (path: string, ei: number) => router.push(gymHref(path, { ei: String(ei) }));

export function openVideo(exerciseId: string) {
  haptic.light();
  router.push(gymHref('/gym/video', { id: exerciseId }));
}

/** What can be done with a lift of the workout. */
export function showLiftOptions(ei: number, onReorder: () => void) {
  // The store is read once at the press, without a subscription, so the sheet shows the lift as it
  // was then; a place that holds no exercise opens nothing.
  const { session, unlinkSuperset } = useLive.getState();
  const exercise = session?.exercises[ei];
  if (!session || !exercise) return;
  const lift = matchExercise(exercise.name, exercise.exerciseId);
  // The lift's own tag is not enough: its group must also be found among the session's exercises,
  // otherwise the sheet offers linking instead of unlinking.
  const inSuperset = exercise.superset && supersetGroups(session.exercises).has(exercise.superset);

  const unlink = () => {
    haptic.tick();
    unlinkSuperset(ei);
  };
  const reorder = () => {
    haptic.light();
    onReorder();
  };
  showActionSheet({
    title: exercise.name,
    options: [
      ...(lift && videoFor(lift.id) ? [{ label: 'How to do it', onPress: () => openVideo(lift.id) }] : []),
      inSuperset
        ? { label: 'Unlink superset', onPress: unlink }
        : { label: 'Superset with…', onPress: () => openFor('/gym/superset', ei) },
      {
        label: 'Replace with any exercise',
        onPress: openGym('/gym/add-exercise', { replace: String(ei) }),
      },
      {
        label: `Rest time · ${fmtClock(exercise.restSec)}`,
        onPress: () => useRestSheet.getState().open(ei),
      },
      ...(exerciseBlocks(session.exercises).length > 1
        ? [{ label: 'Reorder exercises', onPress: reorder }]
        : []),
      { label: 'Remove exercise', destructive: true, onPress: () => askToRemove(ei) },
      { label: 'Discard workout', destructive: true, onPress: askToDiscard },
    ],
  });
}

/** A lift of the program's day can go today or for good. */
function askToRemove(ei: number) {
  // Read anew, since the session may have changed while the options were up.
  const { session, removeExercise } = useLive.getState();
  const exercise = session?.exercises[ei];
  if (!session || !exercise) return;
  const title = `Remove ${exercise.name}?`;
  const message = exercise.sets.some((set) => set.done)
    ? "Checked-off sets for it won't be saved."
    : undefined;
  const remove = () => removeExercise(ei);

  const { program, setProgram } = useGymData.getState();
  const slot = program && programSlot(program, session.templateId, exercise);
  // Without a slot in the program there is nothing to remove for good, so one plain confirmation
  // is enough.
  if (!slot) return confirmThen(title, message, 'Remove', remove, 'Keep');
  const removeForGood = () => {
    haptic.tick();
    remove();
    // Not awaited: the lift leaves the workout at once, whatever the saving of the program takes.
    void setProgram(programWithout(program, slot.day.id, slot.exerciseId));
  };
  showActionSheet({
    title,
    message,
    iosAlert: true,
    cancelLabel: 'Keep',
    options: [
      { label: 'Just today', destructive: true, onPress: remove },
      { label: everyDay(slot.day), destructive: true, onPress: removeForGood },
    ],
  });
}
