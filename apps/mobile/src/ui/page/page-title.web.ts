import { useFocusEffect, useNavigation } from 'expo-router';
import { type RefObject, useCallback, useEffect } from 'react';
import type { View } from 'react-native';

const APP = 'Brovik';

/** The pages that are there, under others or not: each names itself when it is on show. */
const pages = new Set<() => void>();

/** Names the browser's tab, its history and the window after the page on show: by its title, or else its heading. */
export function usePageTitle(title: unknown, page: RefObject<View | null>) {
  const navigation = useNavigation();
  const tell = useCallback(() => {
    const frame = frameOf(page);
    // Under the question for the name, which has no way of its own.
    if (frame?.checkVisibility() === false) return;
    const name = typeof title === 'string' && title ? title : frame?.querySelector('h1')?.textContent;
    document.title = name && name !== APP ? `${name} · ${APP}` : APP;
  }, [title, page]);
  useFocusEffect(tell);
  useEffect(() => {
    const tellOnShow = () => navigation.isFocused() && tell();
    // A heading may come with what the page loads.
    const watcher = new MutationObserver(tellOnShow);
    const frame = frameOf(page);
    if (frame) watcher.observe(frame, { childList: true, characterData: true, subtree: true });
    pages.add(tellOnShow);
    tellOnShow();
    return () => {
      watcher.disconnect();
      pages.delete(tellOnShow);
      // One that lay over another without a way of its own, such as the question for the name, leaves it on show.
      for (const other of pages) other();
    };
  }, [navigation, page, tell]);
}

/** A sheet's heading may stand above its page. */
function frameOf(page: RefObject<View | null>) {
  const root = page.current as unknown as HTMLElement | null;
  return root?.closest('[role="dialog"]') ?? root;
}
