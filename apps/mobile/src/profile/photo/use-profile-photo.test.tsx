/*
 * Drives the photo hook through the options of its action sheet, with the backend, picker, consent
 * and dialogs replaced. It checks that a failed upload or removal leaves the old photo in place
 * and tells the user why.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { ApiError } from '@/api/req';
import type { ActionSheetRequest } from '@/ui';

import { useProfilePhoto } from './use-profile-photo';

/**
 * Mock factories are moved above the imports, so what they use has to be hoisted with them.
 */
const backend = vi.hoisted(() => ({ get: vi.fn(), set: vi.fn(), remove: vi.fn() }));
const ui = vi.hoisted(() => {
  // One mock serves for both alerts and failures, so a test can read the title of the last message
  // whichever way it was shown.
  const showAlert = vi.fn();
  return { showAlert, showFailure: showAlert, showActionSheet: vi.fn() };
});
vi.mock('expo-router', () => import('../../../test/focused-screen'));
vi.mock('@/native/photo-picker', () => ({ pickPhoto: async () => 'file:///me.jpg' }));
vi.mock('@/ai-consent/gate', () => ({ allowsAiPhoto: async () => true }));
// The rest of the module stays real, above all the function that reads a refusal's reason from the
// error.
vi.mock('@/api/media', async (original) => ({
  ...(await original<object>()),
  avatarApi: backend,
  prepareAvatar: async () => 'jpeg',
}));
vi.mock('@/ui', async (original) => ({ ...(await original<object>()), ...ui }));

beforeEach(() => {
  // Forgets earlier calls, as `openSheet` takes the first recorded sheet for its own.
  vi.clearAllMocks();
  backend.get.mockResolvedValue('/old');
});

async function openSheet() {
  const { result } = renderHook(useProfilePhoto);
  // The sheet is built from the avatar of the latest render, and it offers "Remove photo" only
  // when there is one. Opening it sooner could leave that option out.
  await waitFor(() => expect(result.current.avatar).toBe('/old'));
  result.current.open();
  const [[{ options }]] = ui.showActionSheet.mock.calls as [[ActionSheetRequest]];
  const press = (label: string) =>
    act(async () => options.find((option) => option.label === label)?.onPress?.());
  return { result, press };
}

// A 422 with a reason shows that reason, and one without it gets the general title. A 503 has its
// own wording, and status 0 gets the general title, too.
test.each([
  [422, '{"error":"That photo shows no face."}', 'That photo shows no face.'],
  [422, '', "Couldn't save your photo"],
  [503, '', "Profile photos aren't on yet"],
  [0, '', "Couldn't save your photo"],
])('a photo that is refused with %d %s says why, and the old one stays', async (status, body, title) => {
  backend.set.mockRejectedValue(new ApiError(status, '/v2/you/avatar', body));
  const { result, press } = await openSheet();
  await press('Choose from library');
  await waitFor(() => expect(ui.showAlert.mock.lastCall?.[0]).toBe(title));
  expect(result.current).toMatchObject({ avatar: '/old', saving: false });
});

test('a photo that could not be removed comes back', async () => {
  // Holds the rejection back, so that the test can see the photo gone while the request is still
  // under way.
  let refuse = () => {};
  backend.remove.mockReturnValue(
    new Promise((_, reject) => (refuse = () => reject(new ApiError(0, '', '')))),
  );
  const { result, press } = await openSheet();
  await press('Remove photo');
  expect(result.current.avatar).toBeNull();
  await act(async () => refuse());
  expect(result.current.avatar).toBe('/old');
  expect(ui.showFailure).toHaveBeenCalledWith("Couldn't remove your photo", expect.any(ApiError));
});
