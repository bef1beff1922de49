import { router } from 'expo-router';

import { desktopWindow } from '@/native/desktop-window';
import { useStore } from '@/store';
import { haptic, showConfirm, showFailure } from '@/ui';

/** The companion's window opens with the account that the computer is linked to, whoever signed in or out here. */
export const isOfComputer = () => Boolean(desktopWindow()?.token);

export function askToSignOut() {
  const message = isOfComputer()
    ? 'This window signs in again when it opens next. To stay signed out, unlink this computer in its Brovik settings.'
    : 'Your data stays on your account. Sign back in to pick up where you left off.';
  showConfirm('Sign out?', message, {
    text: 'Sign out',
    style: 'destructive',
    onPress: async () => {
      await useStore.getState().signOut();
      router.replace('/start');
    },
  });
}

/** Asks, then erases the account. `onBusy` hears when that begins, and when it has failed. */
export function askToDeleteAccount(onBusy: (busy: boolean) => void) {
  haptic.warning();
  const erase = async () => {
    onBusy(true);
    try {
      await useStore.getState().deleteAccount();
    } catch {
      onBusy(false);
      return showFailure("Couldn't delete your account");
    }
    router.replace('/start');
  };
  showConfirm(
    'Delete your account?',
    'This erases your workouts, meals, locks and everything else, for good.',
    { text: 'Delete everything', style: 'destructive', onPress: erase },
  );
}
