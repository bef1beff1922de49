import { beforeAll, beforeEach, expect, test } from 'vitest';

import { pressOnce } from './press-once';

const pressed: string[] = [];
const part = (name: string) => document.querySelector(`#${name}`) as HTMLElement;

beforeAll(() => pressOnce(window));
beforeEach(() => {
  pressed.length = 0;
  document.body.innerHTML = '<button id="row"><i id="icon"></i></button><button id="delete"></button>';
  click('row', 1, 500);
  for (const name of ['row', 'delete']) part(name).addEventListener('click', () => pressed.push(name));
});

/** One click of a mouse at that place; `detail` is the browser's count of clicks in a row. */
function click(name: string, detail: number, clientX = 0) {
  const options = { bubbles: true, cancelable: true, clientX, detail };
  part(name).dispatchEvent(new PointerEvent('pointerdown', { ...options, pointerType: 'mouse' }));
  for (const type of ['mousedown', 'click']) part(name).dispatchEvent(new MouseEvent(type, options));
}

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

test('a button that redraws its inside takes both clicks', () => {
  click('icon', 1);
  click('row', 2);
  expect(pressed).toEqual(['row', 'row']);
});

test('a double click presses nothing that the button has become: "Add" turns to "Save"', () => {
  part('row').setAttribute('aria-label', 'Add');
  part('row').addEventListener('click', () => part('row').setAttribute('aria-label', 'Save'), { once: true });
  click('row', 1);
  click('row', 2);
  expect(pressed).toEqual(['row']);
});

test.each([
  ['button', true],
  ['input', true],
  ['textarea', false],
])('in a %s, an Enter held down counts once: %s', (tag, once) => {
  const field = document.body.appendChild(document.createElement(tag));
  const press = (repeat: boolean) =>
    field.dispatchEvent(
      new KeyboardEvent('keydown', { key: 'Enter', repeat, bubbles: true, cancelable: true }),
    );
  expect([press(false), press(true)]).toEqual([true, !once]);
});
