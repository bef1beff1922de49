import { router, useNavigation } from 'expo-router';
import { useCallback } from 'react';

/**
 * Closes this screen: back to the one that it was opened from, else on to `path`. One that the user has closed
 * meanwhile, or that lies under another, stays out of it.
 */
export function useCloseTo(path: string): () => void {
  const navigation = useNavigation();
  return useCallback(() => {
    if (!navigation.isFocused()) return;
    const { index = 0, routes = [] } = navigation.getState() ?? {};
    if (index === 0) router.replace(path);
    // It was opened by its address: below it lies the tab's home, wherever it belongs.
    else if (routes[index]?.path !== undefined) router.dismissTo(path);
    // Not by the router: it takes its time, and a second call would close the screen below too.
    else navigation.goBack();
  }, [navigation, path]);
}
