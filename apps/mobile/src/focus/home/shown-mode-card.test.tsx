/*
 * Renders the card for a locked phone with three picked apps, on a fake blocker, and checks that
 * its words follow whether the phone may block apps.
 */
import { render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { blankMode } from '@/focus/modes/mode';
import { useStore } from '@/store';

import { lockOf } from '../../../test/account';
import { phone } from '../../../test/fake-phone';
import { ShownModeCard } from './shown-mode-card';

vi.mock('@/native/app-blocker', () => import('../../../test/fake-phone'));

test.each([
  [true, '3 apps on lock', 1],
  [false, 'Blocks 3 apps', 0],
])('a locked phone that lets apps be blocked: %s, says "%s"', async (mayBlock, title, isBlocked) => {
  phone.picked = { deep: 3 };
  useStore.setState({ lockState: lockOf('u', {}, { shouldLock: true, manualLock: true }).state });
  render(<ShownModeCard mode={blankMode('deep', 'Deep work')} locked mayBlock={mayBlock} />);
  // Wait for the title first: queryAllByText looks only once, so a count of 0 taken too early
  // would prove nothing.
  await screen.findByText(title);
  expect(screen.queryAllByText('Blocked')).toHaveLength(isBlocked);
});
