import type { GymWorkout } from '@brovik/shared';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { gymApi, useGymData } from '@/gym/data';

import { SharingGroup } from './sharing-group';

test('a workout made private and shared again right after stays shared, however slow the answers are', async () => {
  const workout = { id: 'w1', date: '2026-03-02', title: 'Legs', private: false } as GymWorkout;
  const answers: (() => void)[] = [];
  const update = vi
    .spyOn(gymApi, 'update')
    .mockImplementation(
      (_, change) => new Promise((give) => answers.push(() => give({ ...workout, ...change }))),
    );
  useGymData.getState().upsertLocal(workout);
  const Shown = () => {
    const shown = useGymData((gym) => gym.workouts.find(({ id }) => id === 'w1'));
    return shown && <SharingGroup workout={shown} />;
  };
  render(<Shown />);
  fireEvent.click(screen.getByRole('switch', { name: 'Shared with friends' }));
  fireEvent.click(screen.getByRole('switch', { name: 'Private' }));
  screen.getByText('Shared with friends');

  for (const sent of [1, 2]) {
    await vi.waitFor(() => expect(update).toHaveBeenCalledTimes(sent));
    await act(async () => answers[sent - 1]?.());
    screen.getByText('Shared with friends');
  }
  expect(update.mock.calls.map(([, change]) => change)).toEqual([{ private: true }, { private: false }]);
});
