/*
 * Checks which program day is offered for a date, and what happens when one is started. The first
 * three tests pass fixed dates and hand-made workouts straight to todayView. The last two run
 * startDay against the live, gym data and dialog stores, where beforeEach clears the session and
 * the queue of dialogs but leaves the workouts.
 */
import { type GymWorkout, localDay, type WorkoutTemplate } from '@brovik/shared';
import { beforeEach, expect, test, vi } from 'vitest';

import { useDialogs } from '@/ui/alert/requests';

import { gymLifts, useGymData } from '../data';
import { useLive } from '../live/live-store';
import { startDay } from './start-day';
import { dayLine, todayView } from './today-view';

/**
 * Exactly one week after the program's start, both of them Mondays.
 */
const today = '2026-03-09';
const program = { programId: 'upper_lower' as const, startedOn: '2026-03-02', weeks: 8 };
/**
 * The date doubles as id and createdAt, so two workouts of the same date need an id of their own
 * through more.
 */
const workout = (date: string, more: Partial<GymWorkout>): GymWorkout => ({
  id: date,
  date,
  createdAt: date,
  title: 'Workout',
  exercises: [],
  ...more,
});

test('a day picked for today stands in for the program’s, on that day only', () => {
  const name = (day: string) =>
    todayView(program, [], { day, templateId: 'ul_lower_b' }, today)?.template.name;
  // The same pick is tried with two dates: made for today it gives Lower B, made for the day
  // before it is ignored and the program's Upper A returns.
  expect([name(today), name('2026-03-08')]).toEqual(['Lower B', 'Upper A']);
});

test('a day is done by its workout, and one not done yet shows last time’s swaps', () => {
  const sets = Array.from({ length: 4 }, () => ({ weightLb: 50, reps: 8 }));
  // swappedFrom ties the dumbbell press to the bench press of the program, which is how the swap
  // finds its place in the next view.
  const swap = { name: 'x', exerciseId: 'db_bench_press', swappedFrom: 'bench_press', sets };
  const before = workout('2026-03-02', { templateId: 'ul_upper_a', exercises: [swap] });
  const pick = { day: today, templateId: 'ul_upper_a' };
  const view = todayView(program, [before], pick, today);
  expect(view?.done).toBeUndefined();
  expect(view?.day.exercises[0]?.exerciseId).toBe('db_bench_press');
  expect(dayLine(view?.day as WorkoutTemplate)).toMatch(/^6 exercises · 10 muscles · about \d+ min$/);
  // Without a templateId the title has to match, and it does despite the lower case and the spaces
  // around it.
  const done = workout(today, { title: ' upper a ' });
  expect(todayView(program, [done, before], {}, today)?.done).toBe(done);
});

test('what the home offers today is next, and once it is done the day after it', () => {
  const friday = '2026-03-13';
  const upper = workout(friday, { templateId: 'ul_upper_a' });
  const next = (lifts: GymWorkout[], day: string, pick = {}) => todayView(program, lifts, pick, day)?.next;
  // On Friday itself Upper A is done, so next is the day after it.
  expect(next([upper], friday)).toBe('Lower A');
  const saturday = '2026-03-14';
  // Nothing is done yet on Saturday, so next is the day on offer, which is again Lower A. A pick
  // replaces it below.
  expect(next([upper], saturday)).toBe('Lower A');
  const pick = { day: saturday, templateId: 'ul_lower_b' };
  expect(next([upper], saturday, pick)).toBe('Lower B');
});

const day: WorkoutTemplate = {
  id: 'd1',
  name: 'Push',
  exercises: [{ exerciseId: 'bench_press', sets: 1, reps: 8 }],
};
const running = () => useLive.getState().session;

beforeEach(() => {
  // Without this reset the session of one test would make startDay ask in another.
  useLive.setState({ session: null, hydrated: true });
  useDialogs.setState({ queue: [] });
});

test('a day begins with the weights of last time', () => {
  const bench = { name: 'Bench press', exerciseId: 'bench_press', sets: [{ weightLb: 100, reps: 8 }] };
  useGymData.setState({ workouts: [workout('2026-03-02', { exercises: [bench] })] });
  expect(gymLifts()).toHaveLength(1);
  const open = vi.fn();
  startDay(day, open);
  expect(open).toHaveBeenCalledOnce();
  // One set of 8 was planned and 8 were done at 100 lb, so the new set opens 5 lb higher. The live
  // session holds the weight as text, hence '105'.
  expect(running()).toMatchObject({ date: localDay(), exercises: [{ sets: [{ weight: '105' }] }] });
});

test('only a workout with sets done is asked about before another takes its place', () => {
  startDay(day, vi.fn());
  // Push has no set done, so Pull replaces it without a question.
  startDay({ ...day, name: 'Pull' }, vi.fn());
  expect(running()?.title).toBe('Pull');
  // One done set is enough to make startDay ask.
  useLive.getState().patchSet(0, 0, { done: true });
  const open = vi.fn();
  startDay(day, open);
  // While the dialog waits, Pull is still the session and open hasn't been called.
  expect([running()?.title, open.mock.calls]).toEqual(['Pull', []]);
  const [dialog] = useDialogs.getState().queue;
  expect(dialog?.title).toBe('Pull is still going');
  // Calls the handler of the destructive button as a press would. If that button were missing
  // nothing would run, and the next line would fail.
  if (dialog?.kind === 'alert') dialog.buttons.find(({ style }) => style === 'destructive')?.onPress?.();
  expect([running()?.title, open.mock.calls.length]).toEqual(['Push', 1]);
});
