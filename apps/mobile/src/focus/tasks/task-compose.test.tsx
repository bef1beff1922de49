import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { markTokenResolved } from '@/api/req';
import { useStore } from '@/store';
import { ActionSheetHost } from '@/ui';

import { lockOf } from '../../../test/account';
import { fakeBackend } from '../../../test/fake-backend';
import { renderRoutes } from '../../../test/routes';
import { TaskCompose } from './task-compose';

const photo = vi.hoisted(() => ({ ready: (_: string) => {} }));
vi.mock('@/ai-consent/gate', () => ({ allowsAiPhoto: async () => true }));
vi.mock('@/native/photo-picker', () => ({ pickPhoto: async () => 'file:///fence.jpg' }));
vi.mock('@/api/media', async (original) => ({
  ...(await original<object>()),
  prepareTaskPhoto: () =>
    new Promise<string>((resolve) => {
      photo.ready = resolve;
    }),
}));

test('a task is posted with the photo that was picked, however long that takes to prepare', async () => {
  markTokenResolved();
  const backend = fakeBackend({ 'POST /v2/squad/tasks': { post: {} } });
  const page = () => (
    <>
      <TaskCompose />
      <ActionSheetHost />
    </>
  );
  renderRoutes({ './index.tsx': { default: page } }, '/');
  const press = async (name: RegExp) => fireEvent.click(await screen.findByRole('button', { name }));
  fireEvent.change(screen.getByRole('textbox'), { target: { value: ' Paint the fence ' } });
  await press(/^Add a photo/);
  await press(/^Choose from library/);
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Post' })).toBeNull());
  photo.ready('jpeg');
  // Others see it on the row.
  await screen.findByText('Photo added');
  await press(/^Post/);
  const task = { title: 'Paint the fence', status: 'doing', photo: 'jpeg' };
  await waitFor(() => expect(backend.requests.map(({ body }) => body)).toEqual([task]));
});

test('only a task that is still being worked on is to be marked done later, on a computer where one is linked', () => {
  renderRoutes({ './index.tsx': { default: TaskCompose } }, '/');
  screen.getByText(/mark it done from the post or when a lock-in ends/);
  act(() => useStore.setState({ lockState: lockOf('u', {}, { desktopLinked: true }).state }));
  screen.getByText(/from the post, on your computer, or when/);
  fireEvent.click(screen.getByRole('tab', { name: 'Done' }));
  screen.getByText('Friends see it.');
});
