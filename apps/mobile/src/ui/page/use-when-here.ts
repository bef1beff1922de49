import { useNavigation } from 'expo-router';
import { useCallback } from 'react';

/**
 * Leads on from this screen after what took its time: at once, or when the user is back. Who has gone to another tab
 * meanwhile stays there. Where the screen was closed, nothing opens.
 */
export function useWhenHere(): (leadOn: () => void) => void {
  const navigation = useNavigation();
  return useCallback(
    (leadOn) => {
      if (navigation.isFocused()) return leadOn();
      const stop = navigation.addListener('focus', () => {
        stop();
        leadOn();
      });
    },
    [navigation],
  );
}
