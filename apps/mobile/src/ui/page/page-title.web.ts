import { useFocusEffect, useNavigation } from 'expo-router';
import { type RefObject, useCallback, useEffect } from 'react';
import type { View } from 'react-native';

/** Names the browser's tab, its history and the window after the page on show: by its title, or else its heading. */
export function usePageTitle(title: unknown, page: RefObject<View | null>) {
  const navigation = useNavigation();
  const tell = useCallback(() => {
    const root = page.current as unknown as HTMLElement | null;
    // A sheet's heading may stand above its page.
    const heading = (root?.closest('[role="dialog"]') ?? root)?.querySelector('h1');
    const name = typeof title === 'string' && title ? title : heading?.textContent;
    document.title = name ? `${name} · Brovik` : 'Brovik';
  }, [title, page]);
  useFocusEffect(tell);
  // A heading may come with what the page loads.
  useEffect(() => {
    if (navigation.isFocused()) tell();
  });
}
