import type { NativeStackNavigationOptions } from 'expo-router';

/** A stack's options for a screen over everything, which only its own buttons close. */
export const fullScreen: NativeStackNavigationOptions = {
  presentation: 'fullScreenModal',
  gestureEnabled: false,
  headerBackVisible: false,
};
