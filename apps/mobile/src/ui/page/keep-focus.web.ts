import { useFocusEffect } from 'expo-router';
import { type RefObject, useCallback, useEffect, useRef } from 'react';
import type { View } from 'react-native';

/** How often it looks whether a sheet that closes has given the focus up, in ms, and for how long. */
const LOOK_EVERY = 50;
const GIVE_UP = 1000;

/** A screen reader says the title of a page that opens, and goes on from there. */
function focusTitle() {
  const title = [...document.querySelectorAll('h1')].find((heading) =>
    heading.checkVisibility({ visibilityProperty: true }),
  );
  if (!title) return;
  title.tabIndex = -1;
  title.focus({ preventScroll: true });
}

/** Back on a page, the keyboard goes on where it left it. */
export function useKeptFocus(page: RefObject<View | null>) {
  const left = useRef<HTMLElement>(null);

  useEffect(() => {
    const root = page.current as unknown as HTMLElement | null;
    const remember = ({ target }: FocusEvent) => {
      left.current = target as HTMLElement;
    };
    root?.addEventListener('focusin', remember);
    return () => root?.removeEventListener('focusin', remember);
  }, [page]);

  useFocusEffect(
    useCallback(() => {
      const since = Date.now();
      const timer = setInterval(() => {
        const nobody = document.activeElement === document.body;
        if (nobody && left.current?.isConnected) left.current.focus({ preventScroll: true });
        else if (nobody) focusTitle();
        if (nobody || Date.now() - since > GIVE_UP) clearInterval(timer);
      }, LOOK_EVERY);
      return () => clearInterval(timer);
    }, []),
  );
}
