import { router, useNavigation } from 'expo-router';
import { useCallback } from 'react';

/**
 * Closes this screen: back where the stack has a screen below it, else on to `path`. One that the user has closed
 * meanwhile, or that lies under another, stays out of it.
 */
export function useCloseTo(path: string): () => void {
  const navigation = useNavigation();
  return useCallback(() => {
    if (!navigation.isFocused()) return;
    // Not by the router: it takes its time, and a second call would close the screen below too.
    if ((navigation.getState()?.index ?? 0) > 0) navigation.goBack();
    else router.replace(path);
  }, [navigation, path]);
}
