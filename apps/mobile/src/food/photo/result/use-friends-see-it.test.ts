/*
 * Checks that a meal once shown as unshared stays so when the privacy settings arrive later. Two
 * hooks run side by side, one with the meal on show and one without, while the settings are first
 * refused and then answered.
 */
import { DEFAULT_PRIVACY } from '@brovik/shared';
import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { useStore } from '@/store';
import { usePrivacy } from '@/store/settings';

import { accountRoutes } from '../../../../test/account';
import { fakeBackend, refuse } from '../../../../test/fake-backend';
import { useFriendsSeeIt } from './use-friends-see-it';

test('what is told late of who sees meals shares no photo of a meal that was shown as unshared', async () => {
  const backend = fakeBackend({ ...accountRoutes('ann'), '/v2/you/privacy': refuse(503) });
  await useStore.getState().bootstrap();
  await useStore.getState().phoneVerify('5550100', '123456');
  const shown = renderHook(useFriendsSeeIt, { initialProps: true });
  const unread = renderHook(useFriendsSeeIt, { initialProps: false });
  await vi.waitFor(() => expect(usePrivacy.getState().loaded).toBe(true));

  backend.routes['/v2/you/privacy'] = { privacy: DEFAULT_PRIVACY };
  document.dispatchEvent(new Event('visibilitychange'));
  // Proves that the settings have arrived and allow sharing, so the `false` below comes from the
  // pinned choice.
  await vi.waitFor(() => expect(unread.result.current.value).toBe(true));
  expect(shown.result.current.value).toBe(false);
});
