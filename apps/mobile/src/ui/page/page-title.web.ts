import { useFocusEffect, useNavigation } from 'expo-router';
import { type RefObject, useCallback, useEffect, useRef } from 'react';
import type { View } from 'react-native';

const APP = 'Brovik';

/** The pages that are there, under others or not: each names itself when it is on show. */
const pages = new Set<() => void>();

/** Names the browser's tab, its history and the window after the page on show: by its title, or else its heading. */
export function usePageTitle(title: unknown, page: RefObject<View | null>) {
  const navigation = useNavigation();
  const tell = useCallback(() => {
    const root = page.current as unknown as HTMLElement | null;
    // A sheet's heading may stand above its page.
    const heading = (root?.closest('[role="dialog"]') ?? root)?.querySelector('h1');
    const name = typeof title === 'string' && title ? title : heading?.textContent;
    document.title = name && name !== APP ? `${name} · ${APP}` : APP;
  }, [title, page]);
  useFocusEffect(tell);
  // A heading may come with what the page loads.
  const tellOnShow = useRef(() => {});
  useEffect(() => {
    tellOnShow.current = () => navigation.isFocused() && tell();
    tellOnShow.current();
    // It may also come without the page being drawn again.
    const later = setTimeout(() => tellOnShow.current(), 1000);
    return () => clearTimeout(later);
  });
  // One that lay over another without a way of its own, such as the question for the name, leaves it on show.
  useEffect(() => {
    const page = () => tellOnShow.current();
    pages.add(page);
    return () => {
      pages.delete(page);
      for (const other of pages) other();
    };
  }, []);
}
