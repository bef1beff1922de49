import { router } from 'expo-router';

/** Closes what was opened to sign in; the launch redirect then picks the new session's first screen. */
export function finishSignIn() {
  if (router.canDismiss()) router.dismissAll();
  router.replace('/');
}
