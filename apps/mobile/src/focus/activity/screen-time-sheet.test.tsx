/*
 * Checks that both forms of the sheet, the one to set counting up and the one that points to the
 * phone, tell a user who shares screen time with nobody just that, and don't mention friends.
 */
import { DEFAULT_PRIVACY } from '@brovik/shared';
import { render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { AppBlocker } from '@/native/app-blocker';
import { usePrivacy } from '@/store/settings';

import { SafeArea } from '../../../test/safe-area';
import { ScreenTimeSheet } from './screen-time-sheet';

vi.mock('expo-router', () => import('../../../test/focused-screen'));

test.each([
  ['a computer', false],
  ['a phone', true],
])('who keeps their screen time to themselves reads so on %s', async (_, counts) => {
  vi.spyOn(AppBlocker, 'canCountScreenTime').mockReturnValue(counts);
  const privacy = { ...DEFAULT_PRIVACY, screenTime: 'me' as const };
  // `load` resolves to the same privacy, so a load during the test keeps the setting.
  usePrivacy.setState({ privacy, load: async () => privacy });
  render(<ScreenTimeSheet />, { wrapper: SafeArea });
  await screen.findByText(/Screen time is Only me/);
  expect(screen.queryByText(/friends/i)).toBeNull();
});
