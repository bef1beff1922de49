/*
 * Asks before a user signs out or deletes the account, and opens the start page once the store is
 * through with it. The question about signing out has three wordings: for a computer's window, for
 * a saved account, and for one that only this device can get back into, where saving it is offered
 * too. All three add a sentence when photos on this device would go.
 */
import { router } from 'expo-router';

import { isOfComputer } from '@/native/desktop-window';
import { keptPhotoNames, PHOTOS_WAIT } from '@/native/kept-photos';
import { isAccountSaved, useStore } from '@/store';
import { type AlertButton, haptic, showAlert, showConfirm, showFailure } from '@/ui';

/** Whether photos go with the user: a browser keeps none of who has left, and there may be no other copy. */
export async function losesPhotos(): Promise<boolean> {
  const { userId } = useStore.getState();
  // Without a user, with `PHOTOS_WAIT` set or after a failed read the list is empty, so the
  // warning appears only when names were found.
  const names = userId && !PHOTOS_WAIT ? await keptPhotoNames(userId, '').catch(() => []) : [];
  return names.length > 0;
}

export async function askToSignOut() {
  const photos = (await losesPhotos()) ? ' The check-in and workout photos on this device are deleted.' : '';
  const leave: AlertButton = {
    text: 'Sign out',
    style: 'destructive',
    onPress: async () => {
      // Awaited, so the start page doesn't open while the user is still signed in.
      await useStore.getState().signOut();
      router.replace('/start');
    },
  };
  // Asked before `isAccountSaved`, because signing out of such a window lasts only until it opens
  // next, saved account or not.
  if (isOfComputer()) {
    showConfirm(
      'Sign out?',
      `This window signs in again when it opens next. To stay signed out, unlink this computer in its Brovik settings.${photos}`,
      leave,
    );
  } else if (await isAccountSaved()) {
    showConfirm(
      'Sign out?',
      `Your data stays on your account. Sign back in to pick up where you left off.${photos}`,
      leave,
    );
  } else {
    showAlert(
      'Save your account first?',
      `Only this device can get back into it, with “Start”. Saved to your phone number, you can sign in anywhere.${photos}`,
      [
        { text: 'Cancel', style: 'cancel' },
        leave,
        { text: 'Save my account', onPress: () => router.push('/phone?mode=link') },
      ],
    );
  }
}

/** Asks, then erases the account. `onBusy` hears when that begins, and when it has failed. */
export function askToDeleteAccount(onBusy: (busy: boolean) => void) {
  haptic.warning();
  const erase = async () => {
    onBusy(true);
    try {
      await useStore.getState().deleteAccount();
    } catch (error) {
      // Set back before the failure is shown, so the page is usable again for another try.
      onBusy(false);
      return showFailure("Couldn't delete your account", error);
    }
    // No `onBusy(false)` on this path: the page is being left, and nothing on it should be pressed
    // again.
    router.replace('/start');
  };
  showConfirm(
    'Delete your account?',
    'This erases your workouts, meals, locks and everything else, for good.',
    { text: 'Delete everything', style: 'destructive', onPress: erase },
  );
}
