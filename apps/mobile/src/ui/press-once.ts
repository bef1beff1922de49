/**
 * How long a second press counts as the same one, and how far the mouse may have moved. Slow double clicks take half a
 * second, but so does going "Back" twice.
 */
export const DOUBLE_PRESS_MS = 350;
const WITHIN_PX = 8;

const partAt = ({ target }: Event) =>
  target instanceof Element ? target.closest('a, button, input, textarea, [tabindex]') : null;

/** A part by another name, or opened since, is another one to press. */
const nameOf = (part: Element | null) =>
  part && `${part.getAttribute('aria-expanded')} ${part.getAttribute('aria-label') ?? part.textContent}`;

const drop = (event: Event) => {
  event.preventDefault();
  event.stopImmediatePropagation();
};
const capture = { capture: true };

/**
 * People double-click out of habit. What the first click has opened must not take the second one: it would close again
 * at once, or its own button that lies there, which may be the same one by another name, would be pressed unread.
 */
function dropSecondClicks(page: Window) {
  let first: { part: Element | null; name?: string | null; event: PointerEvent } | undefined;
  let isSecond = false;
  page.addEventListener(
    'pointerdown',
    (event) => {
      const part = partAt(event);
      isSecond =
        first !== undefined &&
        event.pointerType === 'mouse' &&
        event.timeStamp - first.event.timeStamp < DOUBLE_PRESS_MS &&
        Math.hypot(event.clientX - first.event.clientX, event.clientY - first.event.clientY) < WITHIN_PX &&
        (part !== first.part || nameOf(part) !== first.name);
      if (isSecond) drop(event);
      else first = { part, name: nameOf(part), event };
    },
    capture,
  );
  for (const name of ['mousedown', 'click'] as const) {
    // The browser counts the clicks in a row.
    page.addEventListener(name, (event) => isSecond && event.detail > 1 && drop(event), capture);
  }
}

/** An Enter held a little long would confirm what it has opened, or send a form again and again. */
function dropHeldEnter(page: Window) {
  const isHeld = ({ key, repeat, target }: KeyboardEvent) =>
    key === 'Enter' && repeat && !(target instanceof HTMLTextAreaElement);
  page.addEventListener('keydown', (event) => isHeld(event) && drop(event), capture);
}

const isField = (part: Element | null) => part instanceof HTMLInputElement;
const isUnticked = (part: Element | null) => part?.getAttribute('aria-checked') === 'false';

/**
 * People press Enter twice, too: the second is not for what the first has led the keyboard to, or made of its button.
 * From field to field Enter leads as fast as one likes, and ticks the box behind them.
 */
function dropSecondEnters(page: Window) {
  let first: { part: Element | null; name?: string | null } | undefined;
  let pressedAt = 0;
  page.addEventListener(
    'keydown',
    (event) => {
      if (event.repeat) return;
      const part = partAt(event);
      const isSoon = event.timeStamp - pressedAt < DOUBLE_PRESS_MS;
      pressedAt = event.timeStamp;
      if (event.key !== 'Enter') first = undefined;
      else if (!first || !isSoon) first = { part, name: nameOf(part) };
      else if (isField(first.part) && (isField(part) || isUnticked(part))) return;
      else if (part !== first.part || nameOf(part) !== first.name) drop(event);
    },
    capture,
  );
  // Who has written something means the next Enter.
  page.addEventListener('input', () => (first = undefined), capture);
}

/** Lets one press, of the mouse or of Enter, do one thing. */
export function pressOnce(page: Window) {
  dropSecondClicks(page);
  dropHeldEnter(page);
  dropSecondEnters(page);
}
