import { router } from 'expo-router';

import { track } from '@/api/analytics';
import { timelapse } from '@/native/timelapse';
import { haptic, showAlert } from '@/ui';

import { useTimelapseStore } from './timelapse-store';

/** Asks at the start of a lock-in, where the phone can film and the user has it on. */
export function offerToFilm() {
  if (!timelapse.isAvailable() || !useTimelapseStore.getState().on) return;
  haptic.medium();
  showAlert(
    'Film a timelapse?',
    'Your front camera films this lock-in. You pick Post or Discard when it ends.',
    [
      {
        text: 'Not this time',
        style: 'cancel',
        onPress: () => track('timelapse_declined', { where: 'phone' }),
      },
      { text: 'Film', onPress: () => router.push('/lock/timelapse') },
    ],
  );
}
