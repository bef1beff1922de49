/*
 * Tests presses that come faster than the answers. The mocked update leaves each request pending
 * until the test settles it, and the group is fed from the gym store, so that what a press writes
 * there shows at once.
 */
import type { GymWorkout } from '@brovik/shared';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { gymApi, useGymData } from '@/gym/data';

import { SharingGroup } from './sharing-group';

const workout = { id: 'w1', date: '2026-03-02', title: 'Legs', private: false } as GymWorkout;
/**
 * Resolvers of the updates, in the order of the requests. Given a rejected promise, one makes its
 * update fail.
 */
const answers: ((answer: GymWorkout | Promise<never>) => void)[] = [];
const press = (name: string) => fireEvent.click(screen.getByRole('switch', { name }));

function Shown() {
  const shown = useGymData((gym) => gym.workouts.find(({ id }) => id === 'w1'));
  return shown && <SharingGroup workout={shown} />;
}

beforeEach(() => {
  answers.length = 0;
  vi.spyOn(gymApi, 'update').mockImplementation(() => new Promise((answer) => answers.push(answer)));
  useGymData.getState().upsertLocal(workout);
  render(<Shown />);
});

test('a workout made private and shared again right after stays shared, however slow the answers are', async () => {
  press('Shared with friends');
  press('Private');
  // The first answer says private, yet the row must go on reading shared, as the later press
  // decides. The second request follows once the first is answered.
  for (const [at, isPrivate] of [true, false].entries()) {
    screen.getByText('Shared with friends');
    await vi.waitFor(() => expect(answers).toHaveLength(at + 1));
    expect(gymApi.update).toHaveBeenLastCalledWith('w1', { private: isPrivate });
    await act(async () => answers[at]?.({ ...workout, private: isPrivate }));
  }
  screen.getByText('Shared with friends');
});

test('when none of several presses could be saved, it says what friends see', async () => {
  press('Shared with friends');
  press('Private');
  press('Shared with friends');
  // The presses ask for private, shared and private, so the row reads Private until the last one
  // fails. Then it returns to the state before the first press.
  for (const at of [0, 1, 2]) {
    screen.getByText('Private');
    await vi.waitFor(() => expect(answers).toHaveLength(at + 1));
    await act(async () => answers[at]?.(Promise.reject(new Error('offline'))));
  }
  screen.getByText('Shared with friends');
});
