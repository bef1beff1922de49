/*
 * Runs the picker's `take` against the real live-workout, gym-data and action-sheet stores, and
 * checks the workout, the program and the calls to `close`. Each test starts again from a Push
 * workout with one bench press, in a program whose Push day holds that same lift.
 */
import type { GymProgramState } from '@brovik/shared';
import { beforeEach, expect, test, vi } from 'vitest';

import { gymApi, useGymData } from '@/gym/data';
import { useLive } from '@/gym/live/live-store';
import { choose, useActionSheet } from '@/ui/action-sheet/requests';

import { pickingFor } from './pick-exercises';

const program: GymProgramState = {
  programId: 'custom',
  startedOn: '2026-03-02',
  weeks: 8,
  customDays: [
    { id: 'push', name: 'Push', exercises: [{ exerciseId: 'bench_press', sets: 3, reps: 8 }] },
    { id: 'pull', name: 'Pull', exercises: [] },
  ],
};
/**
 * Both helpers read the stores anew on each call, so they show the state at that moment of the
 * test.
 */
const names = () => useLive.getState().session?.exercises.map(({ name }) => name);
const days = () => useGymData.getState().program?.customDays?.map((day) => day.exercises.length);
const close = vi.fn();

// Saving the program is made to fail, so what the tests see of it is the state held on the device.
beforeEach(() => {
  close.mockClear();
  vi.spyOn(gymApi, 'putProgram').mockRejectedValue(new Error('offline'));
  useGymData.setState({ program });
  useLive.getState().start({
    date: '2026-03-09',
    title: 'Push',
    templateId: 'push',
    startedAt: 1,
    current: 0,
    savedAt: 0,
    exercises: [{ name: 'Bench press', exerciseId: 'bench_press', restSec: 90, sets: [] }],
  });
});

test('a new lift can join the program’s day; until that is answered nothing changes', async () => {
  // Dips are in the library but not in the Push day, which is enough to raise the question. The
  // sled drag is custom, hence the message about today.
  pickingFor({}).take(['dips', 'Sled drag'], close);
  const sheet = useActionSheet.getState().shown;
  expect(sheet).toMatchObject({
    title: 'Add 2 exercises?',
    message: 'Custom exercises are added just today.',
  });
  // While the sheet is open, neither the workout has changed nor the picker closed.
  expect(names()).toEqual(['Bench press']);
  expect(close).not.toHaveBeenCalled();

  choose(sheet?.options.find(({ label }) => label === 'Every Push day')?.onPress);
  // The choice is waited for, not assumed to have run by the time `choose` returns.
  await vi.waitFor(() => expect(close).toHaveBeenCalledOnce());
  expect(names()).toEqual(['Bench press', 'Dips', 'Sled drag']);
  // Two lifts joined the workout but the Push day grew by one, from 1 to 2: only the dips went
  // into the program.
  expect(days()).toEqual([2, 0]);
});

test('what the day has already, and lifts of one’s own, are added without a question', () => {
  // Position 0 arrives as the text "0" and must still count as a position, so both picks land
  // before the bench press that was there.
  pickingFor({ at: '0' }).take(['bench_press', 'Sled drag'], close);
  expect(close).toHaveBeenCalledOnce();
  expect(names()).toEqual(['Bench press', 'Sled drag', 'Bench press']);
  expect(days()).toEqual([1, 0]);
});

test('a single pick replaces a lift, or becomes its partner', () => {
  pickingFor({ superset: '0' }).take(['dips'], close);
  expect(names()).toEqual(['Bench press', 'Dips']);
  const replacing = pickingFor({ replace: '0' });
  expect(replacing).toMatchObject({ single: true, title: 'Replace exercise' });
  // The replaced lift was linked to the dips a moment ago, and its replacement must keep that
  // link.
  replacing.take(['push_up'], close);
  expect(names()?.[0]).toMatch(/^Push-up/);
  expect(useLive.getState().session?.exercises[0]?.superset).toBeTruthy();
  // There is no lift at index 9, so nothing is swapped, yet the picker still closes; that makes
  // the third call.
  pickingFor({ replace: '9' }).take(['push_up'], close);
  expect(close).toHaveBeenCalledTimes(3);
});

test('a lift that comes into the workout rests as its day does, unless it has a rest of its own', () => {
  const { prefs } = useGymData.getState();
  // Push rests 60 seconds and dips 200. The push-up and the sled drag have no rest of their own
  // and take 60, while the dips keep 200.
  useGymData.setState({ prefs: { ...prefs, dayRestSec: { push: 60 }, restSec: { dips: 200 } } });
  pickingFor({ replace: '0' }).take(['push_up'], close);
  pickingFor({ superset: '0' }).take(['dips'], close);
  pickingFor({}).take(['Sled drag'], close);
  expect(useLive.getState().session?.exercises.map(({ restSec }) => restSec)).toEqual([60, 200, 60]);
});
