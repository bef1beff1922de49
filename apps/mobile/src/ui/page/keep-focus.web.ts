import { useFocusEffect } from 'expo-router';
import { type RefObject, useCallback } from 'react';
import type { View } from 'react-native';

import { openDialog } from '../overlay/open-dialog';

/*
 * Where the keyboard goes on. What opens may take the focus itself: a field that is there to be written in. Else:
 * - a page has it where it left it, and at its title when it is new;
 * - when what has it goes (or can't be pressed any more), what takes its place has it, in the layer on top,
 *   also once it has loaded, and where that would delete something, the title;
 * - Enter in a field leaves it there;
 * - a sheet or dialog that opens has it itself, and Tab goes round in there.
 * Who clicks or taps needs none of it, and on a touch screen a field would open the keyboard.
 */

/** How often it looks whether a sheet that closes has given the focus up, in ms, and for how long. */
const LOOK_EVERY = 50;
const GIVE_UP = 1000;

const STOPS = 'button, input, textarea, a[href], [tabindex="0"]';
const FIELDS = 'input, textarea';
const TITLES = 'h1, h2, [role="main"]';
/** A sheet or dialog has the focus itself when nothing in it has. */
const LAYERS = '[role="dialog"], [role="alertdialog"]';

type Place = [around: Element, at: number][];

interface Left {
  stop: HTMLElement;
  /** Only where the focus showed. */
  place?: Place;
}

/** The pages in front: the question for the name lies over another without a way of its own. */
const pages: HTMLElement[] = [];
/** Where the keyboard was last in each page and dialog. */
const lefts = new WeakMap<Element, Left>();
/** What has the focus, or had it last. */
let held: HTMLElement = document.body;

const openSheet = () =>
  [...document.querySelectorAll<HTMLElement>('[role="dialog"][data-state="open"]')].at(-1);
const topLayer = () =>
  openDialog() ?? openSheet() ?? pages.findLast((page) => page.checkVisibility({ visibilityProperty: true }));
const hasTouch = () => window.matchMedia('(pointer: coarse)').matches;

const isUsable = (stop: HTMLElement) =>
  stop.isConnected && !stop.matches(':disabled') && stop.ariaDisabled !== 'true' && stop.checkVisibility();
const canTakeFocus = (stop: HTMLElement) => isUsable(stop) && !(stop.matches(FIELDS) && hasTouch());

/** The first that can take the focus: the element itself or one in it. */
const firstStop = (element?: Element) =>
  element &&
  [element as HTMLElement, ...element.querySelectorAll<HTMLElement>(STOPS)].find(
    (stop) => stop.matches(STOPS) && canTakeFocus(stop),
  );

/** Where an element stands, from what is right around it outwards. After a title comes the next title. */
function placeOf(element: Element, layer: Element): Place {
  const place: Place = [];
  if (element.matches(TITLES)) return place;
  for (let within = element; within !== layer && within.parentElement; within = within.parentElement)
    place.push([within.parentElement, [...within.parentElement.children].indexOf(within)]);
  return place;
}

/** Where one goes on in a part of the page: at the step that it is at now, if it has any. */
const stopNow = (part?: Element) => firstStop(part?.querySelector('[aria-current="step"]') ?? part);

/** What has taken the place, else what is next to it, and how far off that is: only what is nearer than a limit. */
function stopAt(place: Place, limit = Number.POSITIVE_INFINITY) {
  const spots = place.flatMap(([around, at]) => [at, at - 1].map((spot) => [around, spot] as const));
  for (const [distance, [around, spot]] of spots.entries()) {
    if (distance >= limit) return;
    const stop = around.isConnected ? stopNow(around.children[spot]) : undefined;
    if (stop) return { stop, distance };
  }
}

/** A screen reader says the title of a page that opens, and goes on from there. */
function focusTitle(layer: HTMLElement) {
  const isPage = !layer.matches(LAYERS);
  // A page's header stands outside of it.
  const heading = [...(isPage ? document : layer).querySelectorAll('h1')].find((each) =>
    each.checkVisibility({ visibilityProperty: true }),
  );
  const title = heading ?? layer;
  // A page that shows no heading, such as a camera, says its name itself.
  if (isPage && !heading) title.ariaLabel = document.title;
  title.tabIndex = -1;
  title.focus({ preventScroll: true });
}

/** Where the keyboard was sent, and from where: what takes that place may still load. */
let sent: { to: HTMLElement; from: Place; distance: number } | undefined;

function goTo(place: Place, limit?: number) {
  const found = stopAt(place, limit);
  if (!found || found.stop.matches('[data-destructive]')) return false;
  sent = { to: found.stop, from: place, distance: found.distance };
  found.stop.focus();
  return true;
}

function goOnIn(layer: HTMLElement) {
  const left = lefts.get(layer);
  if (left && canTakeFocus(left.stop)) return left.stop.focus({ preventScroll: true });
  if (!left?.place || !goTo(left.place)) focusTitle(layer);
}

const hasNobody = () => {
  const at = document.activeElement;
  return !at || at === document.body || at.matches(LAYERS);
};

/** Also of a button that was disabled: the browser takes the focus from it only when it draws. */
const isLost = () =>
  held !== document.body &&
  (hasNobody() || document.activeElement === held) &&
  !(held.isConnected && !held.matches(':disabled') && held.checkVisibility());

function goOn() {
  const layer = topLayer();
  if (!layer || !isLost()) return;
  const left = lefts.get(layer);
  if (!left || left.place) goOnIn(layer);
}

/** The key that was pressed last; none after a click or tap. */
let lastKey = '';
const onInput = (event: Event) => {
  lastKey = event instanceof KeyboardEvent ? event.key : '';
  sent = undefined;
};
for (const input of ['keydown', 'pointerdown']) window.addEventListener(input, onInput, true);

/** What Tab leads to a toast's button from. */
let beforeToast: Element | undefined;
export const setBeforeToast = (stop?: Element) => {
  beforeToast = stop;
};

/** Tab stays in a sheet or dialog. The sheet's own way misses the keys that are pressed in a field. */
function goRound(event: KeyboardEvent) {
  const layer = openDialog() ?? openSheet();
  if (event.key !== 'Tab' || !layer) return;
  const stops = [...layer.querySelectorAll<HTMLElement>(STOPS)].filter(
    (stop) => stop.tabIndex >= 0 && isUsable(stop),
  );
  const toast = stops.at(-1) === beforeToast && firstStop(document.querySelector('[popover]') ?? undefined);
  if (toast) stops.push(toast);
  const way = event.shiftKey ? stops.reverse() : stops;
  const at = way.indexOf(document.activeElement as HTMLElement);
  if (at < 0 && document.activeElement !== layer) return;
  const to = way[at + 1] ?? way[0];
  // From one to the next the browser goes by itself.
  if (to !== way[0] && to !== toast) return;
  event.preventDefault();
  to?.focus();
}
// After the window's, where a toast finds its place anew.
document.addEventListener('keydown', goRound, true);

// It would give the focus to its first button: a stray Enter must not choose.
document.addEventListener(
  'focusScope.autoFocusOnMount',
  (event) => {
    event.preventDefault();
    (event.target as HTMLElement).focus();
  },
  true,
);

/** Brings what the keyboard is at wholly into sight: the browser lets a part of it do, and knows of no toast. */
export function showFocus() {
  const stop = document.activeElement;
  if (lastKey && stop?.matches(STOPS)) stop.scrollIntoView?.({ block: 'nearest', inline: 'nearest' });
}

function onFocus({ target }: FocusEvent) {
  const stop = target as HTMLElement;
  if (stop.matches(LAYERS)) return;
  held = stop;
  // A sheet that opens is still on its way into sight.
  if (lastKey === 'Tab' || !stop.closest(LAYERS)) showFocus();
  const layer = topLayer();
  if (!layer || !(layer.contains(stop) || stop.closest('[data-header-bar]'))) return;
  lefts.set(layer, { stop, place: stop.matches(':focus-visible') ? placeOf(stop, layer) : undefined });
}
// Also of a toast's, which keeps it from the sheet below.
document.addEventListener('focusin', onFocus, true);

new MutationObserver(() => {
  // The Tab key may be about to focus what comes next.
  if (isLost()) setTimeout(goOn);
  else if (sent && document.activeElement === sent.to) goTo(sent.from, sent.distance);
}).observe(document, {
  childList: true,
  subtree: true,
  attributeFilter: ['disabled'],
});

// To close a phone's keyboard a field gives the focus up. At a real one its user types on, or goes on from there.
window.addEventListener('focusout', ({ target, relatedTarget }) => {
  if (lastKey !== 'Enter' || relatedTarget || !(target instanceof HTMLElement)) return;
  if (!target.matches(FIELDS) || hasTouch()) return;
  setTimeout(() => {
    if (document.activeElement === document.body) target.focus({ preventScroll: true });
  });
});

// What a press adds may push its button under the page's foot.
window.addEventListener('click', ({ detail }) => detail === 0 && requestAnimationFrame(showFocus), true);

/** On a page that begins anew the keyboard goes on at the first heading: what was pressed further down leads away from it. */
export function focusFromTop(page: RefObject<View | null>) {
  const root = page.current as unknown as HTMLElement | null;
  const pressed = document.activeElement;
  const body = pressed?.closest('[data-page-body]');
  if (!pressed?.matches(':focus-visible') || !body || !root?.contains(body)) return;
  const heading = body.querySelector('h2');
  // What chooses it stands above.
  if (!heading || heading.compareDocumentPosition(pressed) & Node.DOCUMENT_POSITION_PRECEDING) return;
  heading.tabIndex = -1;
  heading.focus({ preventScroll: true });
}

/** Keeps the keyboard's place in a page while another is in front. */
export function useKeptFocus(page: RefObject<View | null>) {
  useFocusEffect(
    useCallback(() => {
      const root = page.current as unknown as HTMLElement | null;
      const layer = root?.closest<HTMLElement>(LAYERS) ?? root;
      if (!layer) return;
      pages.push(layer);
      const since = Date.now();
      const timer = setInterval(() => {
        const nobody = document.activeElement === document.body;
        if (nobody) goOnIn(layer);
        if (nobody || Date.now() - since > GIVE_UP) clearInterval(timer);
      }, LOOK_EVERY);
      return () => {
        clearInterval(timer);
        pages.splice(pages.indexOf(layer), 1);
      };
    }, [page]),
  );
}
