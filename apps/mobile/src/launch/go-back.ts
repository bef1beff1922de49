import { router } from 'expo-router';

/** Leaves a screen. One that a link or a reload opened has nothing behind it: then the launch redirect decides. */
export function goBack() {
  if (router.canGoBack()) router.back();
  else router.replace('/');
}
