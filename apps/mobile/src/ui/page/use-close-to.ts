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
    if ((navigation.getState()?.index ?? 0) > 0) router.back();
    else router.replace(path);
  }, [navigation, path]);
}
