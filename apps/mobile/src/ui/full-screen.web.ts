import type { NativeStackNavigationOptions } from 'expo-router';

// A browser's stack draws every modal as a sheet without a header.
export const fullScreen: NativeStackNavigationOptions = { presentation: 'card', headerLeft: () => null };
