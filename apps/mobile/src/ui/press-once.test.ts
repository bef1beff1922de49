/*
 * Drives the press guards with made-up mouse and key events on a page of two buttons. The guards
 * go on the window once and remember the last press, so that memory carries over between tests. A
 * far click before each test, and a long gap before its first Enter, make them start afresh.
 * Clicks are judged by what lands in `pressed`, keys by whether their event was cancelled.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';

import { pressOnce } from './press-once';

const pressed: string[] = [];
const part = (name: string) => document.querySelector(`#${name}`) as HTMLElement;

beforeAll(() => pressOnce(window));
beforeEach(() => {
  pressed.length = 0;
  document.body.innerHTML = '<button id="row"><i id="icon"></i></button><button id="delete"></button>';
  // At 500 px it is too far from any earlier click to be its second, so it takes that one's place.
  // The listeners come after it, so it isn't counted.
  click('row', 1, 500);
  for (const name of ['row', 'delete']) part(name).addEventListener('click', () => pressed.push(name));
});

/** One click of a mouse at that place; `detail` is the browser's count of clicks in a row. */
function click(name: string, detail: number, clientX = 0) {
  // The guard decides on `pointerdown`; `mousedown` and `click` only follow that decision, and
  // only where `detail` is above 1.
  const options = { bubbles: true, cancelable: true, clientX, detail };
  part(name).dispatchEvent(new PointerEvent('pointerdown', { ...options, pointerType: 'mouse' }));
  for (const type of ['mousedown', 'click']) part(name).dispatchEvent(new MouseEvent(type, options));
}

// Only the first case drops the second click: another button, 0 px away, count 2. 40 px is beyond
// the 8 allowed, a count of 1 is no double click, and the same button keeps its name.
test.each([
  ['the first click opened what lies there now', 'row', 2, 0, ['row']],
  ['the mouse went there', 'row', 1, 40, ['row', 'delete']],
  ['these are two clicks, each with its own aim', 'row', 1, 0, ['row', 'delete']],
  ['the button is the same', 'delete', 2, 0, ['delete', 'delete']],
])('a quick click on a button, when %s', (_when, before, count, x, expected) => {
  click(before, 1);
  click('delete', count, x);
  expect(pressed).toEqual(expected);
});

// The icon resolves to the button around it, so both clicks have the same part.
test('a button that redraws its inside takes both clicks', () => {
  click('icon', 1);
  click('row', 2);
  expect(pressed).toEqual(['row', 'row']);
});

test.each([
  ['"Add" turns to "Save"', 'aria-label', 'Add', 'Save'],
  ['a row that it opened would close', 'aria-expanded', 'false', 'true'],
])('a double click presses nothing that the button has become: %s', (_what, attribute, before, after) => {
  part('row').setAttribute(attribute, before);
  part('row').addEventListener('click', () => part('row').setAttribute(attribute, after), { once: true });
  click('row', 1);
  click('row', 2);
  expect(pressed).toEqual(['row']);
});

let time = 0;
/** One key on a part, so long after the last one; gives whether the part gets it. */
function key(target: HTMLElement, after: number, options: KeyboardEventInit = {}) {
  // The clock is set by hand and never goes back, so gaps don't depend on how fast the tests run.
  time += after;
  const event = new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, cancelable: true, ...options });
  Object.defineProperty(event, 'timeStamp', { value: time });
  return target.dispatchEvent(event);
}

test.each([
  ['button', true],
  ['input', true],
  ['textarea', false],
])('in a %s, an Enter held down counts once: %s', (tag, once) => {
  const field = document.body.appendChild(document.createElement(tag));
  expect([key(field, 1000), key(field, 500, { repeat: true })]).toEqual([true, !once]);
});

test('a double Enter presses nothing that the first one has led to', () => {
  key(part('row'), 1000);
  // A dropped Enter still moves the time on, so the 400 ms count from the last one and exceed the
  // 350.
  expect([key(part('delete'), 150), key(part('delete'), 150)]).toEqual([false, false]);
  expect(key(part('delete'), 400)).toBe(true);
});

test('a double Enter presses nothing that the button has become: "Pause" turns to "Resume"', () => {
  key(part('row'), 1000);
  part('row').textContent = 'Resume';
  expect(key(part('row'), 150)).toBe(false);
});

test('a quick Enter counts on the same part, after writing, and on what the user went to', () => {
  key(part('row'), 1000);
  expect(key(part('row'), 150)).toBe(true);
  // Writing and Tab each make the guard forget the first Enter, so 50 ms is enough.
  part('row').dispatchEvent(new InputEvent('input', { bubbles: true }));
  expect(key(part('delete'), 50)).toBe(true);
  key(part('delete'), 50, { key: 'Tab' });
  expect(key(part('row'), 50)).toBe(true);
});

test('Enter leads through the fields of a form as fast as it is pressed, and not on to what lies behind it', () => {
  document.body.insertAdjacentHTML(
    'beforeend',
    '<input id="kcal" /><input id="protein" aria-label="Protein" />',
  );
  key(part('kcal'), 1000);
  // Going from field to field keeps `kcal` as the first part; the row is neither a field nor an
  // unticked box, so it gets nothing.
  expect([key(part('protein'), 100), key(part('row'), 100)]).toEqual([true, false]);
});

test('from the reps Enter goes on to tick the set as fast as it is pressed, and never unticks it', () => {
  document.body.insertAdjacentHTML('beforeend', '<input id="reps" /><a id="tick" aria-checked="false"></a>');
  key(part('reps'), 1000);
  expect(key(part('tick'), 200)).toBe(true);
  part('tick').setAttribute('aria-checked', 'true');
  expect(key(part('tick'), 200)).toBe(false);
});
