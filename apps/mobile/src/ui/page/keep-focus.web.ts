import { useFocusEffect } from 'expo-router';
import { type RefObject, useCallback, useRef } from 'react';
import type { View } from 'react-native';

/** How often it looks whether a sheet that closes has given the focus up, in ms, and for how long. */
const LOOK_EVERY = 50;
const GIVE_UP = 1000;

/** A screen reader says the title of a page that opens, and goes on from there. */
function focusTitle(page: HTMLElement | null) {
  const heading = [...document.querySelectorAll('h1')].find((each) =>
    each.checkVisibility({ visibilityProperty: true }),
  );
  const title = heading ?? page;
  if (!title) return;
  // A page that shows no heading, such as a camera, says its name itself.
  if (!heading) title.ariaLabel = document.title;
  title.tabIndex = -1;
  title.focus({ preventScroll: true });
}

const STOPS = 'button, input, textarea, a[href], [tabindex="0"]';

/** The first that can take the focus: the element itself or one in it. */
const firstStop = (element?: Element) =>
  element &&
  [element as HTMLElement, ...element.querySelectorAll<HTMLElement>(STOPS)].find(
    (stop) =>
      stop.matches(STOPS) &&
      stop.ariaDisabled !== 'true' &&
      !stop.matches(':disabled') &&
      stop.checkVisibility(),
  );

type Place = [around: Element, at: number][];

/** Where an element stands, from what is right around it outwards. */
function placeOf(element: Element, page: Element): Place {
  const place: Place = [];
  for (let within = element; within !== page && within.parentElement; within = within.parentElement)
    place.push([within.parentElement, [...within.parentElement.children].indexOf(within)]);
  return place;
}

/** What has taken the place, else what is next to it: there first what the page is at now. */
function focusAt(place: Place, page: HTMLElement) {
  for (const [around, at] of place) {
    if (!around.isConnected) continue;
    const beside = around.children[at - 1];
    const stop =
      firstStop(around.children[at]) ?? firstStop(beside?.querySelector('[aria-current="step"]') ?? beside);
    if (stop) return stop.focus();
  }
  focusTitle(page);
}

/** On a page that begins anew, a button that was pressed may be out of sight: the keyboard goes on at the first heading. */
export function focusFromTop(page: RefObject<View | null>) {
  const root = page.current as unknown as HTMLElement | null;
  const pressed = document.activeElement;
  const body = pressed?.closest('[data-page-body]');
  if (!pressed?.matches(':focus-visible') || !body || !root?.contains(body)) return;
  const covered = Number.parseFloat(getComputedStyle(body).scrollPaddingBottom) || 0;
  if (pressed.getBoundingClientRect().bottom <= body.getBoundingClientRect().bottom - covered) return;
  const heading = body.querySelector('h2');
  if (!heading) return;
  heading.tabIndex = -1;
  heading.focus({ preventScroll: true });
}

/** Back on a page, the keyboard goes on where it left it; also when the page has taken that away meanwhile. */
export function useKeptFocus(page: RefObject<View | null>) {
  const left = useRef<HTMLElement>(null);
  /** Only while the focus shows: nobody who clicks or taps needs it, and in a field it would open a keyboard. */
  const place = useRef<Place>(null);

  useFocusEffect(
    useCallback(() => {
      const root = page.current as unknown as HTMLElement | null;
      let held = document.activeElement;
      const remember = ({ target }: FocusEvent) => {
        const stop = target as HTMLElement;
        held = stop;
        // Its header stands outside of the page.
        if (!root || !(root.contains(stop) || stop.closest('[data-header-bar]'))) return;
        left.current = stop;
        place.current = stop.matches(':focus-visible') ? placeOf(stop, root) : null;
      };
      document.addEventListener('focusin', remember);
      const since = Date.now();
      const timer = setInterval(() => {
        const nobody = document.activeElement === document.body;
        if (nobody && left.current?.isConnected) left.current.focus({ preventScroll: true });
        else if (nobody) focusTitle(root);
        if (nobody || Date.now() - since > GIVE_UP) clearInterval(timer);
      }, LOOK_EVERY);
      // A button that was pressed, or a field, may be gone with what it did: on the page, in a toast or what lay over it.
      const isLost = () => document.activeElement === document.body && !held?.isConnected;
      const goOn = () => {
        if (!isLost()) return;
        if (!left.current) focusTitle(root);
        else if (!place.current || !root) return;
        else if (left.current.isConnected) left.current.focus({ preventScroll: true });
        else focusAt(place.current, root);
      };
      // The Tab key may be about to focus what comes next.
      const changes = new MutationObserver(() => isLost() && setTimeout(goOn));
      changes.observe(document.body, { childList: true, subtree: true });
      return () => {
        document.removeEventListener('focusin', remember);
        clearInterval(timer);
        changes.disconnect();
      };
    }, [page]),
  );
}
