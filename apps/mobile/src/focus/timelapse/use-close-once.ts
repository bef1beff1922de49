import { useNavigation } from 'expo-router';
import { useCallback, useRef } from 'react';

/** Closes this screen, whatever lies over it, and never one below: only the first call counts. */
export function useCloseOnce() {
  const navigation = useNavigation();
  const closed = useRef(false);
  return useCallback(() => {
    if (closed.current || !navigation.canGoBack()) return;
    closed.current = true;
    navigation.goBack();
  }, [navigation]);
}
