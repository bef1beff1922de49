/*
 * Renders the choice of mode and checks that exactly one row is pressed: the mode's own, or
 * 'Nothing' both for no mode and for a deleted one.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { useStore } from '@/store';

import { lockOf } from '../../../test/account';
import { ThenLock } from './then-lock';

test.each([
  ['sleep', 'Sleep'],
  [undefined, 'Nothing'],
  ['deleted', 'Nothing'],
])('after an alarm with the mode %s locks: %s', (modeId, chosen) => {
  // It takes two modes to get the list; a single one is drawn as a toggle.
  const modes = [{ id: 'default' }, { id: 'sleep', name: 'Sleep' }];
  useStore.setState({ lockSettings: lockOf('u', { modes }).settings });
  render(<ThenLock modeId={modeId} onChange={() => {}} />);
  const picked = screen.getAllByRole('button', { pressed: true });
  expect(picked.map((row) => row.textContent)).toEqual([chosen]);
});
