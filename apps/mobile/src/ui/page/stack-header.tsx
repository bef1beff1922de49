import type { NativeStackNavigationOptions } from 'expo-router';

/** The phone's stack draws its own header. */
export const drawnHeader: NativeStackNavigationOptions['header'] = undefined;
