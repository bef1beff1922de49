import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { whenOutdated } from './when-outdated';

/** Reads each time that the screen comes to the front, and while it is there whenever it may be out of date. */
export function useFresh(read: () => unknown) {
  useFocusEffect(
    useCallback(() => {
      void read();
      return whenOutdated(read);
    }, [read]),
  );
}
