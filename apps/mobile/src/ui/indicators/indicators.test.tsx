/*
 * Renders the avatar, the macro bar and the ring into a DOM and checks the edge cases of their
 * text and arithmetic.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { Avatar } from './avatar';
import { MacroBar } from './bars';
import { Ring } from './ring';

test.each([
  ['mara', 'M'],
  ['  jonas', 'J'],
  ['   ', '?'],
  ['🐐 Ada', '🐐'],
])('the avatar of "%s" shows %s', (name, initial) => {
  expect(render(<Avatar name={name} />).container.textContent).toBe(initial);
});

// The bar ends at 1.25 times the target: 150 / 187.5 fills 80%, while 62.4 / 50.625 passes 1 and
// is held at 100%. A target of 0 skips the division and the mark.
test.each([
  ['on target', 150, 150, '150 / 150 g', '80%', true],
  ['over the bar', 62.4, 40.5, '62 / 41 g', '100%', true],
  ['without a target', 20, 0, '20 / 0 g', '0%', false],
])('a macro bar %s', (_, value, target, text, width, marked) => {
  const { container } = render(<MacroBar label="Protein" value={value} target={target} />);
  expect(container.textContent).toBe(`Protein${text}`);
  // The first match in document order is the fill, which comes before the mark.
  expect(container.querySelector<HTMLElement>('[style*="width"]')?.style.width).toBe(width);
  expect(!!container.querySelector('svg')).toBe(marked);
});

test.each([
  [1.3, '100'],
  [-0.2, '0'],
])('a ring holds %d within its circle', (value, shown) => {
  render(<Ring size={40} value={value} />);
  expect(screen.getByRole('progressbar').getAttribute('aria-valuenow')).toBe(shown);
});
