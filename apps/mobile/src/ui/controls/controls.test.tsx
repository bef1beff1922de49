/*
 * Drives the controls with simulated clicks and key presses, then looks at what the caller is told
 * and what the hand feels. The haptic functions are replaced by ones that write to the same log as
 * the test action, so one comparison shows both what happened and in which order. Where a control
 * needs its new value passed back, a small component with state stands in for the caller.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';

import { haptic } from '../haptic';
import { Btn } from './button';
import { Chip } from './chip';
import { Field } from './field';
import { Seg } from './seg';
import { Slider } from './slider';

const calls: string[] = [];
vi.spyOn(haptic, 'light').mockImplementation(() => calls.push('light'));
vi.spyOn(haptic, 'tick').mockImplementation(() => calls.push('tick'));
// Empties the array in place: the mocks and `act` keep hold of this very array, so a new one would
// not reach them.
afterEach(() => calls.splice(0));

const act = () => calls.push('action');

test('a press is felt before its action runs; a loading or disabled button takes none', async () => {
  const user = userEvent.setup();
  const { rerender } = render(<Btn label="Save" onPress={act} />);
  await user.click(screen.getByRole('button', { name: 'Save' }));
  expect(calls).toEqual(['light', 'action']);
  // Both states render over the same button. The log must stay at the two entries of the first
  // click.
  for (const state of [{ loading: true }, { disabled: true }]) {
    rerender(<Btn label="Save" onPress={act} {...state} />);
    await user.click(screen.getByText('Save'));
  }
  expect(calls).toHaveLength(2);
});

test('a chip that can be chosen is a toggle button, one that only acts a button, and one without action a label', async () => {
  const { rerender } = render(<Chip label="Mon" on onPress={act} />);
  await userEvent.click(screen.getByRole('button', { name: 'Mon', pressed: true }));
  expect(calls).toEqual(['tick', 'action']);
  rerender(<Chip label="New" onPress={act} />);
  // The attribute must be missing, not "false", which would still announce a toggle.
  expect(screen.getByRole('button', { name: 'New' }).getAttribute('aria-pressed')).toBeNull();
  rerender(<Chip label="Mon" on />);
  expect(screen.queryByRole('button')).toBeNull();
});

test('a segmented control answers the selected segment too, silently, and follows the arrow keys', async () => {
  const user = userEvent.setup();
  const changed = vi.fn();
  const Span = () => {
    const [value, setValue] = useState(1);
    const items = [1, 7, 30].map((days) => ({ value: days, label: `${days} d` }));
    const change = (next: number) => {
      changed(next);
      setValue(next);
    };
    return <Seg items={items} value={value} onChange={change} />;
  };
  render(<Span />);
  await user.click(screen.getByRole('tab', { name: '1 d', selected: true }));
  expect([changed.mock.lastCall, calls]).toEqual([[1], []]);
  // From 1 the arrows go to 7 and 30; the third finds no segment after the last and changes
  // nothing. The leading 1 below comes from the click.
  await user.keyboard('{ArrowRight}{ArrowRight}{ArrowRight}');
  expect(changed.mock.calls.flat()).toEqual([1, 7, 30]);
  expect(document.activeElement).toBe(screen.getByRole('tab', { name: '30 d', selected: true }));
});

test('a slider reports each new value once, also from the keyboard', async () => {
  const user = userEvent.setup();
  const changed = vi.fn();
  const Energy = () => {
    const [value, setValue] = useState(2400);
    const change = (next: number) => {
      changed(next);
      setValue(next);
    };
    return <Slider aria-label="Energy" value={value} min={1200} max={2500} step={50} onChange={change} />;
  };
  render(<Energy />);
  screen.getByRole('slider', { name: 'Energy' }).focus();
  // From 2400: the arrow gives 2450, End 2500, the second End nothing new, Home 1200. So four keys
  // make three reports and three ticks.
  await user.keyboard('{ArrowRight}{End}{End}{Home}');
  expect(changed.mock.calls.flat()).toEqual([2450, 2500, 1200]);
  expect(calls).toEqual(['tick', 'tick', 'tick']);
});

test('a slider that the caller moved back reports the same value again', async () => {
  const user = userEvent.setup();
  const changed = vi.fn();
  const at = (value: number) => <Slider value={value} min={0} max={9} onChange={changed} />;
  const { rerender } = render(at(5));
  screen.getByRole('slider').focus();
  await user.keyboard('{ArrowRight}');
  // The 6 has to be rendered before the 5 returns: the slider notices a move by the caller only
  // when `value` changes between renders. With 5 following 5 it would still hold 6 as reported and
  // drop the second arrow.
  rerender(at(6));
  rerender(at(5));
  await user.keyboard('{ArrowRight}');
  expect(changed.mock.calls).toEqual([[6], [6]]);
});

test('a field keeps its text and focus while it becomes busy', async () => {
  const user = userEvent.setup();
  const { rerender } = render(<Field label="Food" icon="search" />);
  await user.type(screen.getByRole('textbox', { name: 'Food' }), 'oats');
  rerender(<Field label="Food" icon="search" busy />);
  // The text lives in the input element alone, so a remount on `busy` would lose it along with the
  // focus.
  expect(document.activeElement).toHaveProperty('value', 'oats');
  expect(screen.getByRole('progressbar')).toBeTruthy();
});
