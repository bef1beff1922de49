import { router } from 'expo-router';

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

export function discardWorkout() {
  void useLive.getState().discard();
  toGymHome();
}

export const askToDiscard = () =>
  confirmThen('Discard this workout?', "Its sets won't be saved.", 'Discard', discardWorkout, 'Keep going');
