import { isGone } from '@/api/req';
import { gymApi, useGymData } from '@/gym/data';
import { useLiftPhotos } from '@/gym/photos';
import { sameSession } from '@/store';
import { haptic, showConfirm, showFailure } from '@/ui';

export const askToDelete = (id: string, onDeleted: () => void) =>
  showConfirm(
    'Delete this workout?',
    "It's removed from your history and records.",
    { text: 'Delete', style: 'destructive', onPress: () => void deleteWorkout(id, onDeleted) },
    'Keep',
  );

/**
 * Gone at once, and back when it couldn't be deleted. The photos on this device go only once the backend has let the
 * workout go: they exist nowhere else.
 */
async function deleteWorkout(id: string, onDeleted: () => void) {
  const still = sameSession();
  const { workouts, upsertLocal, removeLocal } = useGymData.getState();
  const workout = workouts.find((each) => each.id === id);
  onDeleted();
  removeLocal(id);
  try {
    await gymApi.remove(id).catch((error) => {
      if (!isGone(error)) throw error;
    });
  } catch (error) {
    if (!still()) return;
    if (workout) upsertLocal(workout);
    haptic.warning();
    showFailure("Couldn't delete the workout", error);
    return;
  }
  // A read that was faster may have brought it back.
  if (still()) removeLocal(id);
  await useLiftPhotos.getState().remove(id);
}
