import { createContext, use } from 'react';
import type { View } from 'react-native';

export type RevealInPage = (view: View | null) => void;

export const RevealContext = createContext<RevealInPage>(() => {});

/** The enclosing page's operation that scrolls just enough to bring a view into sight. */
export const useRevealInPage = () => use(RevealContext);

interface Span {
  top: number;
  bottom: number;
}

/** Where a view stands in the window; nothing when it isn't there. */
export const spanOf = (view: Pick<View, 'measureInWindow'> | null | undefined) =>
  new Promise<Span | undefined>((answer) => {
    if (!view) return answer(undefined);
    view.measureInWindow((_x, top, _width, height) => answer({ top, bottom: top + height }));
  });

const MARGIN = 12;

/** How far to scroll so that `view` ends above `limit`, with its top in the scroller. */
export function revealBy(view: Span, scrollerTop: number, limit: number): number {
  const needed = view.bottom + MARGIN - limit;
  const room = view.top - scrollerTop - MARGIN;
  return Math.min(Math.max(0, needed), room);
}
