import { router } from 'expo-router';

import { gymApi, useGymData } from '@/gym/data';
import { sameSession } from '@/store';
import { showAlert } from '@/ui';

import { useLive } from './live-store';

/** Asks first. Nothing happens when the user doesn't want to. */
export const confirmThen = (
  title: string,
  message: string | undefined,
  confirmLabel: string,
  onConfirm: () => void,
  cancelLabel = 'Cancel',
) =>
  showAlert(title, message, [
    { text: cancelLabel, style: 'cancel' },
    { text: confirmLabel, style: 'destructive', onPress: onConfirm },
  ]);

export const toGymHome = () => router.dismissTo('/gym');

/** A Finish whose answer got lost has saved it all the same. */
async function removeSaved(startedAt: number) {
  const still = sameSession();
  const saved = (await gymApi.workouts()).find((each) => Date.parse(each.startedAt ?? '') === startedAt);
  if (!saved || !still()) return;
  await gymApi.remove(saved.id);
  if (still()) useGymData.getState().removeLocal(saved.id);
}

export function discardWorkout() {
  const { session, discard } = useLive.getState();
  void discard();
  toGymHome();
  // Without a connection it stays, and can be deleted from the history.
  if (session?.finishedAt) void removeSaved(session.startedAt).catch(() => {});
}

export const askToDiscard = () =>
  confirmThen('Discard this workout?', "Its sets won't be saved.", 'Discard', discardWorkout, 'Keep going');
