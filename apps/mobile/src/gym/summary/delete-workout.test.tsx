/*
 * Deletes a workout through the real dialog and store, with a request that hangs until the test
 * makes it fail.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { gymApi, useGymData } from '@/gym/data';
import { AlertHost } from '@/ui';

import { askToDelete } from './delete-workout';

test('a deleted workout is gone at once, and back when it couldn’t be deleted', async () => {
  // Replaced as soon as the promise is made; calling it later rejects the request.
  let refuse = () => {};
  vi.spyOn(gymApi, 'remove').mockReturnValue(
    new Promise((_, reject) => {
      refuse = () => reject(new Error('Failed to fetch'));
    }),
  );
  useGymData.getState().upsertLocal({ id: 'w1', date: '2026-03-02', title: 'Legs' } as never);
  const close = vi.fn();
  const ids = () => useGymData.getState().workouts.map(({ id }) => id);

  render(<AlertHost />);
  act(() => askToDelete('w1', close));
  fireEvent.click(await screen.findByRole('button', { name: 'Delete' }));
  // The request is still open here, so closing and removal can't have waited for it.
  await vi.waitFor(() => expect(close).toHaveBeenCalledOnce());
  expect(ids()).toEqual([]);
  await act(async () => refuse());
  await screen.findByText("Couldn't delete the workout");
  expect(ids()).toEqual(['w1']);
});
