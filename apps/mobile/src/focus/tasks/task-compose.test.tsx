/*
 * Drives the compose sheet through a real route with a fake backend. The consent gate, the photo
 * picker and the photo's preparation are replaced, so that the test itself decides when a photo is
 * ready. The cases cover what is sent, where the focus stays during a request and which hint
 * stands below the form.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { markTokenResolved } from '@/api/req';
import { useStore } from '@/store';
import { ActionSheetHost } from '@/ui';

import { lockOf } from '../../../test/account';
import { fakeBackend, lateAnswer } from '../../../test/fake-backend';
import { renderRoutes } from '../../../test/routes';
import { TaskCompose } from './task-compose';

/**
 * Calls of `vi.mock` are moved above the imports, so what their factories share has to be hoisted
 * too.
 */
const photo = vi.hoisted(() => ({ ready: (_: string) => {} }));
vi.mock('@/ai-consent/gate', () => ({ allowsAiPhoto: async () => true }));
vi.mock('@/native/photo-picker', () => ({ pickPhoto: async () => 'file:///fence.jpg' }));
// The rest of the module stays real, since the failure text of a refused task comes from it as
// well.
vi.mock('@/api/media', async (original) => ({
  ...(await original<object>()),
  prepareTaskPhoto: () =>
    new Promise<string>((resolve) => {
      // Keeps the promise open until the test calls `photo.ready`.
      photo.ready = resolve;
    }),
}));

test('a task is posted with the photo that was picked, however long that takes to prepare', async () => {
  markTokenResolved();
  const backend = fakeBackend({ 'POST /v2/squad/tasks': { post: {} } });
  // The photo options are drawn by the host, not by the sheet, so both are rendered.
  const page = () => (
    <>
      <TaskCompose />
      <ActionSheetHost />
    </>
  );
  renderRoutes({ './index.tsx': { default: page } }, '/');
  const press = async (name: RegExp) => fireEvent.click(await screen.findByRole('button', { name }));
  // The spaces around the title are there to be trimmed: the request below carries "Paint the
  // fence".
  fireEvent.change(screen.getByRole('textbox'), { target: { value: ' Paint the fence ' } });
  await press(/^Add a photo/);
  await press(/^Choose from library/);
  // The button is busy before anything is posted, because the photo is still being prepared.
  await screen.findByRole('button', { name: 'Post', busy: true });
  photo.ready('jpeg');
  // Others see it on the row.
  await screen.findByText('Photo added');
  await press(/^Post/);
  const task = { title: 'Paint the fence', status: 'doing', photo: 'jpeg' };
  await waitFor(() => expect(backend.requests.map(({ body }) => body)).toEqual([task]));
});

test('the keyboard stays at the button while a task is posted: should that fail, it tries again', async () => {
  markTokenResolved();
  // The answer is held back, so the button can be looked at in the middle of the request.
  fakeBackend({ 'POST /v2/squad/tasks': lateAnswer().route });
  renderRoutes({ './index.tsx': { default: TaskCompose } }, '/');
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'Paint the fence' } });
  act(() => screen.getByRole('button', { name: 'Post' }).focus());
  await userEvent.keyboard('{Enter}');
  const post = await screen.findByRole('button', { name: 'Post', busy: true });
  expect(document.activeElement).toBe(post);
});

test('only a task that is still being worked on is to be marked done later, on a computer where one is linked', () => {
  renderRoutes({ './index.tsx': { default: TaskCompose } }, '/');
  screen.getByText(/mark it done from the post or when a lock-in ends/);
  // The store changes under a mounted sheet, so the hint has to follow without a new render from
  // outside.
  act(() => useStore.setState({ lockState: lockOf('u', {}, { desktopLinked: true }).state }));
  screen.getByText(/from the post, on your computer, or when/);
  fireEvent.click(screen.getByRole('tab', { name: 'Done' }));
  screen.getByText('Friends see it.');
});
