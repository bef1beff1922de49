/*
 * Tests the live store through whole workouts: checking sets, rests, focus, swaps, supersets,
 * reordering, units and the stored draft. Small builders make sessions, and `names` boils one down
 * to strings such as "Press xo" for comparison. The store is a single shared one, so it is emptied
 * before each test. Time is faked throughout, because rests, the delayed change of focus and the
 * saving of drafts depend on it.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { loadLiveDraft, saveLiveDraft } from '@/gym/data';
import type { LiveCardio, LiveExercise, LiveSession, LiveSet } from '@/gym/session';
import { appState } from '@/store/state';
import { useUnits } from '@/store/units';

import { restAfterCheck } from './after-check';
import { useLive } from './live-store';
import { blockKeys, exerciseBlocks, movedOrder, restLabel } from './session-reading';
import { liveWorkoutInput } from './workout-input';

const set = (weight: string, more?: Partial<LiveSet>): LiveSet => ({
  weight,
  reps: '8',
  done: false,
  ...more,
});
/**
 * The time is taken at the call, so such sets belong inside a test, where the clock is already
 * faked.
 */
const done = (weight: string) => set(weight, { done: true, doneAt: Date.now() });
const lift = (name: string, sets: LiveSet[] = [set('100'), set('100')], more?: Partial<LiveExercise>) => ({
  name,
  restSec: 90,
  unit: 'lb' as const,
  sets,
  ...more,
});
const workout = (...exercises: LiveExercise[]): LiveSession => ({
  date: '2026-03-09',
  title: 'Push',
  startedAt: Date.now(),
  exercises,
  current: 0,
  savedAt: 0,
});

const live = () => useLive.getState();
const session = () => live().session as LiveSession;
/**
 * An x is a checked set and an o an open one, in order: "Press xxoo" has two of each.
 */
const names = () =>
  session().exercises.map(
    ({ name, sets }) => `${name} ${sets.map((one) => (one.done ? 'x' : 'o')).join('')}`,
  );
/**
 * The two steps of checking a set off: the store marks it, then `restAfterCheck` deals with the
 * rest and the focus. Tests that patch `done` alone leave the second step out.
 */
const check = (exercise: number, at: number) => {
  live().patchSet(exercise, at, { done: true });
  restAfterCheck(exercise, at);
};
/**
 * In seconds. Without a rest this is a huge negative number, so the tests look at `restEndsAt`
 * itself to see that none is running.
 */
const restLeft = () => ((session().restEndsAt ?? 0) - Date.now()) / 1000;

// The start time has no zone and is read as local time, so the dates in the tests hold wherever
// they run. The discard clears what the test before left in the shared store.
beforeEach(async () => {
  vi.useFakeTimers({ now: new Date('2026-03-09T18:00:00') });
  appState.setState({ userId: 'sam', ready: true });
  useUnits.setState({ unit: 'lb', byLift: {}, loaded: true });
  await live().discard();
});
afterEach(() => {
  vi.useRealTimers();
});

// The warm-up rests 60 s, not the lift's 90. Setting the lift's time to 180 leaves that rest alone
// and shows in the one after the working set.
test('a checked set starts its lift’s rest; the last one of the workout none', () => {
  live().start(workout(lift('Squat', [set('50', { kind: 'warmup' }), set('100')]), lift('Row', [set('60')])));
  check(0, 0);
  expect(restLeft()).toBe(60);
  // A warm-up's rest is not the lift's.
  live().setRestTime(0, 180, '');
  expect(restLeft()).toBe(60);
  check(0, 1);
  expect(restLeft()).toBe(180);
  // The focus does not jump at the check: it is still on the finished lift and moves on within 450
  // ms.
  expect(session().current).toBe(0);
  vi.advanceTimersByTime(450);
  expect(session().current).toBe(1);
  live().endRest();
  check(1, 0);
  expect(session().restEndsAt).toBeUndefined();
});

// Opened at 18:00 and first checked at 7:00 the next day, the workout takes over that date and
// time. The second check, five hours later, must not move them again.
test('a workout that was opened hours before anything was done in it begins then', () => {
  live().start(workout(lift('Squat')));
  vi.setSystemTime(new Date('2026-03-10T07:00:00'));
  check(0, 0);
  const begun = { date: '2026-03-10', startedAt: Date.now() };
  expect(session()).toMatchObject(begun);
  vi.setSystemTime(new Date('2026-03-10T12:00:00'));
  check(0, 1);
  expect(session()).toMatchObject(begun);
});

test('the focus stays with the exercise that the user goes to after the last set of another', () => {
  live().start(workout(lift('Squat', [set('100')]), lift('Row'), lift('Curl')));
  check(0, 0);
  // Done before the 450 ms are over, so the pending move to Row has to give way to the user's
  // choice.
  live().setCurrent(2);
  vi.advanceTimersByTime(450);
  expect(session().current).toBe(2);
});

// A typed weight fills the empty sets after it, and correcting it corrects them too: 955 and then
// 95 reach the third set both times. The planned 110 is a suggestion of its own and stays.
test('a weight of a lift without a past is typed once', () => {
  const planned = set('110', { ghostWeight: true });
  live().start(workout(lift('Squat', [set('50', { kind: 'warmup' }), set(''), set(''), planned])));
  const weights = () => session().exercises[0]?.sets.map(({ weight }) => weight);
  check(0, 0);
  live().patchSet(0, 1, { weight: '955' });
  check(0, 1);
  expect(weights()).toEqual(['50', '955', '955', '110']);
  live().patchSet(0, 1, { weight: '95' });
  expect(weights()).toEqual(['50', '95', '95', '110']);
  // Neither does an added set keep a typing error, nor one that follows a later set take this one's weight.
  check(0, 2);
  // The fourth set now has a typed weight, and the added fifth takes 1105 from it. Correcting it
  // to 105 brings the fifth along. The change of the second set to 90 still reaches the third,
  // though that is checked, and stops before the fourth.
  live().patchSet(0, 3, { weight: '1105' });
  check(0, 3);
  live().addSet(0);
  live().patchSet(0, 3, { weight: '105' });
  live().patchSet(0, 1, { weight: '90' });
  expect(weights()).toEqual(['50', '90', '95', '105', '105']);
});

test('a set or a run that is taken out leaves the others', () => {
  const run = (id: string) => ({ plan: { id }, placement: 'finisher' }) as LiveCardio;
  live().start(workout(lift('Squat', [set('100'), set('110'), set('120')])));
  live().removeSet(0, 1);
  expect(session().exercises[0]?.sets.map(({ weight }) => weight)).toEqual(['100', '120']);
  live().addCardio(run('easy'));
  live().addCardio(run('hills'));
  live().patchCardio(1, { minutes: 20 });
  // Places close up after a removal: the run patched at place 1 is the one left, with its minutes.
  live().removeCardio(0);
  expect(session().cardio).toEqual([{ ...run('hills'), minutes: 20 }]);
});

// 90 s less the 30 gone leaves 60. A lift time of 105 adds 15, giving 75 left of 105; a step of
// -55 gives 20 of 50. The next -30 would go below zero, so the rest ends.
test('a rest is made longer, shorter and taken back by steps', () => {
  live().start(workout(lift('Squat')));
  check(0, 0);
  vi.advanceTimersByTime(30_000);
  live().setRestTime(0, 105, '');
  expect([restLeft(), session().restTotal]).toEqual([75, 105]);
  live().addRest(-55, '');
  expect([restLeft(), session().restTotal]).toEqual([20, 50]);
  live().addRest(-30, '');
  expect(session().restEndsAt).toBeUndefined();
});

// Linking brings Row up beside Press, ahead of Squat. The first check moves the focus to the
// partner without a rest; the partner's check starts the 90 s and sends the focus back for the
// next round.
test('a superset’s sets follow one another, then comes the rest', () => {
  live().start(workout(lift('Press'), lift('Squat'), lift('Row')));
  live().linkSuperset(0, 2);
  expect(names()).toEqual(['Press oo', 'Row oo', 'Squat oo']);
  check(0, 0);
  vi.advanceTimersByTime(450);
  expect([session().current, session().restEndsAt]).toEqual([1, undefined]);
  check(1, 0);
  expect(restLeft()).toBe(90);
  vi.advanceTimersByTime(450);
  expect(session().current).toBe(0);
});

// The checked sets stay behind as a lift of their own, and the replacement comes after them with
// its own sets. Going back joins the two halves again, with the open sets behind the checked ones.
test('a swap in the middle of a lift keeps its sets, and can be undone', () => {
  live().start(workout(lift('Press', [done('100'), done('100'), set('100'), set('100')])));
  live().swapExercise(0, lift('Dips'));
  expect(names()).toEqual(['Press xx', 'Dips oo']);
  expect(session().current).toBe(1);
  live().swapBack(1);
  expect(names()).toEqual(['Press xxoo']);

  // The same where the other half of a superset is gone.
  live().start(workout(lift('Press', [done('100'), set('100')]), lift('Row')));
  live().linkSuperset(0, 1);
  live().removeExercise(1);
  live().swapExercise(0, lift('Dips'));
  live().swapBack(1);
  expect(names()).toEqual(['Press xo']);
});

// With nothing checked, Press is replaced in place, and a second swap still leads back to Press,
// not to Dips. Push-up keeps its checked set and loses its open one; Press returns after it, with
// the focus.
test('sets lifted after a swap stay when the planned lift comes back', () => {
  live().start(workout(lift('Press'), lift('Row')));
  live().swapExercise(0, lift('Dips'));
  live().swapExercise(0, lift('Push-up', [set('', { done: true }), set('')]));
  live().swapBack(0);
  expect(names()).toEqual(['Push-up x', 'Press oo', 'Row oo']);
  expect(session().current).toBe(1);

  // Here Press was split by the swap. It is joined up at its old place, and the checked Dips set
  // goes behind it.
  live().start(workout(lift('Press', [done('100'), set('100')])));
  live().swapExercise(0, lift('Dips', [done('0'), set('0')]));
  live().swapBack(1);
  expect(names()).toEqual(['Press xo', 'Dips x']);
});

// The given lift holds both sets, but the checked one stays with machine A and only the open one
// goes to B.
test('a lift goes on at another machine', () => {
  const press = lift('Leg press', [done('200'), set('200')], { machine: 'A' });
  live().start(workout(press));
  live().setMachine(0, { ...press, machine: 'B' });
  expect(names()).toEqual(['Leg press x', 'Leg press o']);
  expect(session().exercises.map(({ machine }) => machine)).toEqual(['A', 'B']);
});

// The superset is places 0 and 1, the second Squat is place 2. Moving that block to the front
// takes the focus along to 0 and leaves the pair together. The two blocks need different keys
// although both contain a Squat.
test('blocks move as one; an order that leaves something out is no order', () => {
  live().start(workout(lift('Press'), lift('Squat'), lift('Squat')));
  live().linkSuperset(0, 1);
  live().setCurrent(2);
  const blocks = exerciseBlocks(session().exercises);
  const keys = blockKeys(session().exercises, blocks);
  live().reorder(movedOrder(blocks, 1, 0));
  expect(names()[0]).toBe('Squat oo');
  expect(session().current).toBe(0);
  expect(exerciseBlocks(session().exercises)).toEqual([[0], [1, 2]]);
  expect(new Set(keys).size).toBe(2);
  const before = names();
  // One order names a lift twice and leaves out the third, the other is too short. Both would lose
  // an exercise, so nothing changes.
  live().reorder([0, 0, 1]);
  live().reorder([0, 1]);
  expect(names()).toEqual(before);
});

// Press is done, so Dips takes the focus at 1. Dips is open, so it keeps the focus when Curl comes
// in before it, at 2 now, and is followed back to 1 when Curl goes.
test('new exercises take the focus only from a lift that is done', () => {
  live().start(workout(lift('Press', [done('100')]), lift('Row')));
  live().addExercises([lift('Dips')], 1);
  expect([names()[1], session().current]).toEqual(['Dips oo', 1]);
  live().addExercises([lift('Curl')], 0);
  expect([names()[0], session().current]).toEqual(['Curl oo', 2]);
  live().removeExercise(0);
  expect(session().current).toBe(1);
});

// The way back must restore the typed text: converting 62.5 kg would give 137.8 instead of 137.5.
test('a lift’s unit goes there and back without changing what was typed', () => {
  live().start(workout(lift('Back squat', [set('137.5')], { exerciseId: 'back_squat' })));
  useUnits.getState().setLiftUnit('back_squat', 'kg');
  expect(session().exercises[0]).toMatchObject({ unit: 'kg', sets: [{ weight: '62.5' }] });
  useUnits.getState().setLiftUnit('back_squat', 'lb');
  expect(session().exercises[0]?.sets[0]?.weight).toBe('137.5');
});

// All three sets begin as 62.5 kg and are shown in pounds. The typed ones read 137.8 but are saved
// as 137.789, the exact load; the suggestion is rounded to 140, which is then what counts as
// lifted. Another change of unit must not alter the saved loads.
test('a set keeps the weight that was typed, whatever it is shown in; a suggestion is lifted as shown', () => {
  const sets = [done('62.5'), set('62.5'), set('62.5', { ghostWeight: true })];
  live().start(workout(lift('Back squat', sets, { exerciseId: 'back_squat', unit: 'kg' })));
  expect(session().exercises[0]?.sets.map(({ weight }) => weight)).toEqual(['137.8', '137.8', '140']);
  check(0, 1);
  check(0, 2);
  const saved = () => liveWorkoutInput(session()).exercises[0]?.sets.map(({ weightLb }) => weightLb);
  expect(saved()).toEqual([137.789, 137.789, 140]);
  useUnits.getState().setLiftUnit('back_squat', 'kg');
  expect(saved()).toEqual([137.789, 137.789, 140]);
  // Only what is typed anew changes.
  live().patchSet(0, 0, { weight: '60' });
  // 60 kg is 132.277 lb; the sets beside it keep their loads.
  expect(saved()).toEqual([132.277, 137.789, 140]);
});

// Warm-ups are left out of the numbering, so the set after one is "Set 1". With a place given, the
// search starts from that lift: from the finished Row it finds Curl, though Press is still open.
// Within a superset it goes back to the partner before it moves on.
test('the rest says what comes next', () => {
  const plan = workout(lift('Press', [done('1'), set('1')]), lift('Row', [done('1')]), lift('Curl'));
  expect(restLabel(plan)).toBe('Set 2 of Press');
  const open = set('1', { kind: 'warmup' });
  const warmup = { ...open, done: true };
  expect(restLabel(workout(lift('Press', [warmup, set('1')])))).toBe('Set 1 of Press');
  expect(restLabel(workout(lift('Press', [warmup, open])))).toBe('Warm-up of Press');
  expect(restLabel(plan, 1)).toBe('Curl');
  expect(restLabel(workout(lift('Row', [done('1')])))).toBe("Finish when you're ready");
  const pair = { superset: 'ss1' };
  const rested = workout(lift('Press', [set('1')], pair), lift('Row', [done('1')], pair), lift('Curl'));
  expect(restLabel(rested, 1)).toBe('Press');
});

test('the workout is found again, but not over one started meanwhile, nor once it was discarded', async () => {
  await saveLiveDraft(workout(lift('Press')));
  const reopened = useLive.getInitialState();
  // Puts the whole store back to its first state, as after a restart, while the draft stays in
  // storage.
  useLive.setState(reopened, true);
  await live().hydrate();
  expect(names()).toEqual(['Press oo']);

  useLive.setState(reopened, true);
  // The reading is begun before the new workout and ends after it; what it finds must not replace
  // Row.
  const found = live().hydrate();
  live().start(workout(lift('Row')));
  await found;
  expect(names()).toEqual(['Row oo']);

  live().patchSet(0, 0, { done: true });
  await live().discard();
  // Gives a save still pending from the check the time to run: it must not bring the draft back.
  await vi.advanceTimersByTimeAsync(1000);
  expect(await loadLiveDraft()).toBeNull();
});

// The user changes right after a check, before the time for saving it has passed. The session
// disappears at once and is not found for the other user, yet the draft stays in storage and comes
// back with its owner.
test('a workout stays its user’s', async () => {
  live().start(workout(lift('Press')));
  await vi.advanceTimersByTimeAsync(0);
  live().patchSet(0, 0, { done: true });
  appState.setState({ userId: 'alex' });
  expect(live().session).toBeNull();
  await vi.advanceTimersByTimeAsync(1000);
  await live().hydrate();
  expect(live().session).toBeNull();
  expect(await AsyncStorage.getItem('brovik.gymDraft.v2')).toContain('Press');

  appState.setState({ userId: 'sam' });
  await live().hydrate();
  expect(names()[0]).toMatch(/^Press/);
});

// The draft made while nobody was signed in goes to the user who signs in next.
test('a workout begun without an account is the first one’s', async () => {
  appState.setState({ userId: null });
  live().start(workout(lift('Press')));
  await vi.advanceTimersByTimeAsync(0);
  appState.setState({ userId: 'sam' });
  await live().hydrate();
  expect(names()).toEqual(['Press oo']);
});
