import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

/**
 * What the device answers, asked again each time that the screen comes to the front; `first` until then. `read` never
 * fails, and stays the same function for as long as it asks for the same.
 */
export function useFocusRead<T>(read: () => Promise<T>, first: T | (() => T)) {
  const [value, setValue] = useState(first);
  useFocusEffect(
    useCallback(() => {
      let isShown = true;
      void read().then((answer) => isShown && setValue(() => answer));
      return () => {
        isShown = false;
      };
    }, [read]),
  );
  return [value, setValue] as const;
}
