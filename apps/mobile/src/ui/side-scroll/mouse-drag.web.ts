import { type RefObject, useEffect } from 'react';
import type { ScrollView } from 'react-native';

import { swallowClick } from './swallow-click';

/** From here on a press is a drag, and clicks nothing when it ends. */
const SLACK = 4;

/** Lets a mouse take hold of a sideways scroller and drag it, as a finger does. */
export function useMouseDrag(scroller: RefObject<ScrollView | null>) {
  useEffect(() => {
    const node: HTMLElement | undefined = scroller.current?.getScrollableNode();
    if (!node) return;
    const end = new AbortController();

    node.addEventListener(
      'pointerdown',
      (down) => {
        if (down.pointerType !== 'mouse' || down.button !== 0) return;
        const release = new AbortController();
        const { signal } = release;
        const start = node.scrollLeft;
        let dragged = false;
        window.addEventListener(
          'pointermove',
          (move) => {
            // Something in the line is being dragged itself.
            if (move.defaultPrevented) return;
            const way = down.clientX - move.clientX;
            if (!dragged && Math.abs(way) < SLACK) return;
            dragged = true;
            // Snapping would hold on to the place under the hand.
            node.style.scrollSnapType = 'none';
            node.scrollLeft = start + way;
          },
          { signal },
        );
        window.addEventListener(
          'pointerup',
          () => {
            release.abort();
            node.style.scrollSnapType = '';
            if (dragged) swallowClick();
          },
          { signal },
        );
      },
      { signal: end.signal },
    );
    return () => end.abort();
  }, [scroller]);
}
