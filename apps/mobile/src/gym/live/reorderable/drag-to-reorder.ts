import { clamp } from '@brovik/shared';
import { flushSync } from 'react-dom';

import { haptic } from '@/ui';
import { swallowClick } from '@/ui/side-scroll/swallow-click';

import { edgeStep, offsetOf, type Size, type Spacing, settledOrder } from './geometry';

export interface DragOptions extends Spacing {
  horizontal: boolean;
  holdMs: number;
  onMove: (from: number, to: number) => void;
}

/** A press that goes this far before its time is up scrolls, or is none. */
const SLACK = 8;
const SLIDE: KeyframeAnimationOptions = { duration: 180, easing: 'cubic-bezier(0.23, 1, 0.32, 1)' };

/** Lets the items of a list in the page be held and dragged. Answers what to call after each drawing, and at the end. */
export function dragToReorder(list: HTMLElement, scroller: HTMLElement | undefined, now: () => DragOptions) {
  const end = new AbortController();
  /** Where each item is seen. */
  const seen = new Map<string, number>();
  let dragging = false;

  const items = () => [...list.children].filter((child): child is HTMLElement => !!keyOf(child));
  const along = (x: number, y: number) => (now().horizontal ? x : y);
  const shift = (by: number) => (now().horizontal ? `${by}px 0` : `0 ${by}px`);

  /** Lets every item glide from where it was seen to where it stands now. */
  function placed() {
    if (dragging) return;
    const stands = items().map((item) => ({ item, at: along(item.offsetLeft, item.offsetTop) }));
    for (const { item, at } of stands) {
      const key = keyOf(item);
      const was = seen.get(key) ?? at;
      seen.set(key, at);
      item.style.cssText = '';
      if (was !== at && !calm()) item.animate([{ translate: shift(was - at) }, { translate: '0 0' }], SLIDE);
    }
  }

  function lift(item: HTMLElement, down: PointerEvent, signal: AbortSignal) {
    const options = now();
    const held = keyOf(item);
    const before = items().map(keyOf);
    const sizes = Object.fromEntries(
      items().map((each): [string, Size] => {
        const { offsetWidth: width, offsetHeight: height } = each;
        return [
          keyOf(each),
          options.horizontal ? { main: width, cross: height } : { main: height, cross: width },
        ];
      }),
    );
    const start = offsetOf(held, before, sizes, options);
    const scrollStart = scroller?.scrollLeft ?? 0;
    // The held item would make the strip longer the further it is taken.
    const furthest = scroller ? scroller.scrollWidth - scroller.clientWidth : 0;
    let order: readonly string[] = before;
    let finger = down;

    const heldAt = () =>
      start +
      along(finger.clientX - down.clientX, finger.clientY - down.clientY) +
      (scroller?.scrollLeft ?? 0) -
      scrollStart;

    function show() {
      const next = settledOrder(order, held, heldAt(), sizes, options);
      if (next !== order) haptic.tick();
      order = next;
      for (const each of items()) {
        const key = keyOf(each);
        const at = key === held ? heldAt() : offsetOf(key, order, sizes, options);
        seen.set(key, at);
        each.style.translate = shift(at - offsetOf(key, before, sizes, options));
      }
    }

    let last = performance.now();
    function scrollAtEdge(time: number) {
      if (!scroller || !dragging) return;
      const { left, width } = scroller.getBoundingClientRect();
      const step = edgeStep(finger.clientX - left, width, time - last);
      if (step !== 0) scroller.scrollLeft = clamp(scroller.scrollLeft + step, 0, furthest);
      last = time;
      show();
      requestAnimationFrame(scrollAtEdge);
    }

    dragging = true;
    haptic.medium();
    for (const each of items())
      each.style.transition = each === item ? 'scale 120ms' : 'translate 180ms ease-out';
    item.style.zIndex = '1';
    item.style.scale = options.horizontal ? '1.06' : '1.03';
    requestAnimationFrame(scrollAtEdge);

    window.addEventListener(
      'pointermove',
      (move) => {
        // Nothing else may follow this pointer, such as the strip that scrolls under a mouse.
        move.preventDefault();
        finger = move;
        show();
      },
      { signal, capture: true },
    );
    signal.addEventListener('abort', () => {
      dragging = false;
      swallowClick();
      haptic.light();
      const [from, to] = [before.indexOf(held), order.indexOf(held)];
      if (from !== to) flushSync(() => now().onMove(from, to));
      placed();
    });
  }

  list.addEventListener(
    'pointerdown',
    (down) => {
      const item = items().find((each) => each.contains(down.target as Node));
      if (!item || down.button !== 0 || dragging) return;
      const press = new AbortController();
      const { signal } = press;
      const hold = setTimeout(() => lift(item, down, signal), now().holdMs);
      const release = () => {
        clearTimeout(hold);
        press.abort();
      };
      window.addEventListener('pointerup', release, { signal });
      window.addEventListener('pointercancel', release, { signal });
      window.addEventListener(
        'pointermove',
        ({ clientX, clientY }) => {
          const far = Math.hypot(clientX - down.clientX, clientY - down.clientY) > SLACK;
          if (far && !dragging) release();
        },
        { signal },
      );
    },
    { signal: end.signal },
  );
  // A finger that holds an item neither scrolls the page nor opens the browser's menu.
  const keep = (event: Event) => dragging && event.preventDefault();
  list.addEventListener('touchmove', keep, { signal: end.signal, passive: false });
  list.addEventListener('contextmenu', keep, { signal: end.signal });

  return {
    placed,
    scrollTo(key: string) {
      const item = items().find((each) => keyOf(each) === key);
      if (!item || !scroller || dragging) return;
      // In the middle; one that is too long for that shows its beginning.
      const before = (scroller.clientWidth - item.offsetWidth) / 2;
      const left = item.offsetLeft + Math.min(0, list.offsetLeft - before);
      // The element's own `scrollTo` is the scroll view's, which takes other options.
      scroller.scroll({ left, behavior: calm() ? 'instant' : 'smooth' });
    },
    end: () => end.abort(),
  };
}

const calm = () => window.matchMedia('(prefers-reduced-motion: reduce)').matches;

const keyOf = (item: Element) => (item as HTMLElement).dataset.reorderKey ?? '';
