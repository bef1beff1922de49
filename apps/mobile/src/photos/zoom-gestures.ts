/*
 * Turns pointer and wheel events on a page element into a zoom, written straight to the photo
 * element's transform. Fingers are kept by pointer id; when one comes or goes, the current zoom
 * and positions become the new start, and drags and pinches are reckoned from it. When the last
 * finger lifts, the gesture ends as a tap, a double tap or a settling within the limits. Sizes and
 * callbacks are read through `view()` when needed, so they may change while the listeners stay.
 */
import { doubleTapped, FITTED, isZoomed, pinched, type Size, settled, type Zoom } from './zoom';

export interface ZoomRoom {
  /** What stays free above the photo's room. */
  top: number;
  room: Size;
  photo: Size;
  reduce: boolean;
  onTap: () => void;
  onZoom: (zoomed: boolean) => void;
}

const SETTLE_MS = 400;
/** A tap that no second one follows for so long is a single one. */
const DOUBLE_MS = 260;
const TAP_SLACK = 12;
const DOUBLE_SLACK = 24;
/** A fling goes on for so many milliseconds at the finger's last speed. */
const GLIDE = 180;

interface Finger {
  x: number;
  y: number;
}

const middle = (a: Finger, b: Finger) => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 });
/**
 * At least 1, because a pinch divides by the gap it started with.
 */
const apart = (a: Finger, b: Finger) => Math.max(1, Math.hypot(a.x - b.x, a.y - b.y));

/** Lets a browser's fingers, mouse and trackpad zoom a photo. Answers how to stop that. */
export function watchZoom(page: HTMLElement, photo: HTMLElement, view: () => ZoomRoom, onDouble: () => void) {
  const fingers = new Map<number, Finger>();
  let zoom: Zoom = FITTED;
  let start = { zoom, at: { x: 0, y: 0 }, gap: 1 };
  let speed = { x: 0, y: 0, time: 0 };
  let travelled = 0;
  let lastTap: (Finger & { timer: ReturnType<typeof setTimeout> }) | undefined;
  const end = new AbortController();

  // Without `ms` the photo follows the finger at once; a transition here would make it lag behind.
  function draw(next: Zoom, ms = 0) {
    zoom = next;
    photo.style.transition = ms > 0 ? `transform ${ms}ms cubic-bezier(0.23, 1, 0.32, 1)` : 'none';
    photo.style.transform = `translate(${next.x}px, ${next.y}px) scale(${next.scale})`;
  }
  function hold(zoomed: boolean) {
    // While it fits, a sideways touch belongs to the pager.
    page.style.touchAction = zoomed ? 'none' : 'pan-x';
    page.style.cursor = zoomed ? 'grab' : 'zoom-in';
    view().onZoom(zoomed);
  }
  function settle(next: Zoom) {
    // `draw` stores the settled zoom first, so `hold` reports the scale the photo comes to rest
    // at, not the one it was let go with.
    const { photo: size, room, reduce } = view();
    draw(settled(next, size, room), reduce ? 0 : SETTLE_MS);
    hold(isZoomed(zoom.scale));
  }
  /** From the middle of the photo's room. */
  function place({ clientX, clientY }: MouseEvent): Finger {
    // For a page at the window's corner with 50 free above a room of 400 by 800, a pointer at
    // (300, 250) gives (100, -200).
    const { left, top } = page.getBoundingClientRect();
    const { room, top: free } = view();
    return { x: clientX - left - room.width / 2, y: clientY - top - free - room.height / 2 };
  }
  /** Measures from here on, after a finger has come or gone. */
  function begin() {
    const [one, two] = [...fingers.values()];
    if (!one) return;
    start = { zoom, at: two ? middle(one, two) : one, gap: two ? apart(one, two) : 1 };
  }

  function down(event: PointerEvent) {
    if (event.button !== 0) return;
    if (fingers.size === 0) travelled = 0;
    fingers.set(event.pointerId, place(event));
    // A captured pointer keeps reporting here even when it leaves the page. A lone finger on a
    // fitted photo isn't captured, as it may be a swipe to the next page.
    if (isZoomed(zoom.scale) || fingers.size > 1) page.setPointerCapture(event.pointerId);
    if (fingers.size > 1) hold(true);
    speed = { x: 0, y: 0, time: event.timeStamp };
    begin();
  }
  function move(event: PointerEvent) {
    const before = fingers.get(event.pointerId);
    if (!before) return;
    const at = place(event);
    fingers.set(event.pointerId, at);
    // The farthest distance counts, not the last one: a finger that strays by 30 and comes back is
    // no tap.
    travelled = Math.max(travelled, Math.hypot(at.x - start.at.x, at.y - start.at.y));
    const [one, two] = [...fingers.values()];
    if (one && two) {
      // Infinity outlasts the lifting of the first finger, so the second one's end isn't taken for
      // a tap.
      travelled = Number.POSITIVE_INFINITY;
      return draw(pinched(start.zoom, start.at, middle(one, two), apart(one, two) / start.gap));
    }
    if (!isZoomed(zoom.scale)) return;
    const time = Math.max(1, event.timeStamp - speed.time);
    speed = { x: (at.x - before.x) / time, y: (at.y - before.y) / time, time: event.timeStamp };
    const { x, y, scale } = start.zoom;
    draw({ scale, x: x + at.x - start.at.x, y: y + at.y - start.at.y });
  }
  function up(event: PointerEvent) {
    if (!fingers.delete(event.pointerId)) return;
    // The finger that stays becomes the new start; measured from the pinch's middle, the photo
    // would jump.
    if (fingers.size > 0) return begin();
    if (event.type === 'pointercancel') return settle(zoom);
    if (travelled <= TAP_SLACK) return tap(place(event));
    if (!isZoomed(zoom.scale)) return settle(zoom);
    // A finger that rested for more than 60 ms before it lifted doesn't fling. The speed is in
    // pixels per millisecond, so 0.5 carries the photo on by 90, and `settle` then holds that
    // within the limits.
    const glide = view().reduce || event.timeStamp - speed.time > 60 ? 0 : GLIDE;
    settle({ ...zoom, x: zoom.x + speed.x * glide, y: zoom.y + speed.y * glide });
  }

  function tap(at: Finger) {
    // A `lastTap` that is still set has its timer running, so only the distance is left to check.
    if (lastTap && apart(lastTap, at) <= DOUBLE_SLACK) {
      clearTimeout(lastTap.timer);
      lastTap = undefined;
      onDouble();
      const { photo: size, room } = view();
      return settle(doubleTapped(zoom, at, size, room));
    }
    const timer = setTimeout(() => {
      lastTap = undefined;
      view().onTap();
    }, DOUBLE_MS);
    lastTap = { ...at, timer };
  }

  let wheeled: ReturnType<typeof setTimeout> | undefined;
  /** A trackpad's pinch comes as a turn of the wheel with the control key. */
  function wheel(event: WheelEvent) {
    if (!event.ctrlKey && !isZoomed(zoom.scale)) return;
    event.preventDefault();
    const at = place(event);
    // The exponent makes opposite turns cancel out: between the zoom limits, -10 multiplies by
    // about 1.105 and +10 by about 0.905, which leads back to the same scale.
    if (event.ctrlKey) draw(pinched(zoom, at, at, Math.exp(-event.deltaY / 100)));
    else draw({ ...zoom, x: zoom.x - event.deltaX, y: zoom.y - event.deltaY });
    clearTimeout(wheeled);
    // The wheel tells no end, so 120 ms without another turn count as one.
    wheeled = setTimeout(() => settle(zoom), 120);
  }

  page.style.touchAction = 'pan-x';
  const { signal } = end;
  page.addEventListener('pointerdown', down, { signal });
  page.addEventListener('pointermove', move, { signal });
  page.addEventListener('pointerup', up, { signal });
  page.addEventListener('pointercancel', up, { signal });
  // A passive listener can't prevent the default, and the browser would zoom or scroll the page as
  // well.
  page.addEventListener('wheel', wheel, { signal, passive: false });
  return () => {
    // Aborting removes the listeners but not the timers, which could still call `onTap` or
    // `onZoom` after the stop.
    end.abort();
    clearTimeout(lastTap?.timer);
    clearTimeout(wheeled);
  };
}
