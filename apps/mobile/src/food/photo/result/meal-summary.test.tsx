/*
 * Renders the summary and the working view with fixed props and checks the text a reader sees or
 * hears. The live-region tests rerender one tree, since an announcement comes from a change inside
 * a region already there.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { MealSummary } from './meal-summary';
import { PhotoWorking } from './photo-working';

test('a photo of another day names that day, not the hour at which it is logged', () => {
  // Months count from 0, so this is 9 March at ten, local time. It differs from the 3 March passed
  // as the date.
  const at = new Date(2026, 2, 9, 10).getTime();
  render(
    <MealSummary slot="dinner" date="2026-03-03" at={at} onSlot={() => {}} amount={null}>
      {null}
    </MealSummary>,
  );
  expect(screen.getByText('Dinner · Mar 3')).toBeTruthy();
});

test('a screen reader says what was read on the photo, once it is known', () => {
  const summary = (name?: string) => (
    <MealSummary name={name} slot="dinner" at={0} onSlot={() => {}} amount={null}>
      {null}
    </MealSummary>
  );
  const { container, rerender } = render(summary());
  // Held from before the rerender: were the region remounted, this node would keep its old text
  // and the test would fail.
  const heard = container.querySelector('[aria-live="polite"]');
  rerender(summary('Tacos with chips'));
  expect(heard?.textContent).toBe('Tacos with chips');
});

test('a screen reader says what came of a correction', () => {
  const working = (seen: string) => (
    <PhotoWorking totals={null} items={[]} rows={[]} seen={seen} onOpen={() => {}} />
  );
  const { container, rerender } = render(working('Three tacos'));
  const heard = container.querySelector('[aria-live="polite"]');
  rerender(working('Changed as you said: “two tacos”'));
  expect(heard?.textContent).toBe('Changed as you said: “two tacos”');
});
