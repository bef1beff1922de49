import { CARDIO_LIBRARY, type CardioPlan, type LockState } from '@brovik/shared';
import { render, renderHook } from '@testing-library/react';
import { AppState } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { lockApi } from '@/api/lock';
import { squadApi } from '@/api/squad';
import { useCardioRun } from '@/gym/cardio/run-store';
import { useLive } from '@/gym/live/live-store';
import { endCard, LiveActivity, type LiveCard } from '@/native/live-cards';
import { appState } from '@/store/state';
import PhoneGlances from '@/tabs/phone-glances';

import { useCardioCard } from './cardio-card';
import { useFocusCard } from './focus-card';
import { useLiftingCard } from './lifting-card';

/** The phone's lock screen. */
const cards = new Map<string, LiveCard>();
/**
 * Lets a test say whether the app is in front of the user or in the background.
 */
const front = vi.spyOn(AppState, 'currentState', 'get');
/**
 * The async variant also lets waiting promises settle, so `pass(0)` is enough for mocked requests
 * to be answered.
 */
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

beforeEach(async () => {
  vi.useFakeTimers();
  vi.spyOn(LiveActivity, 'available').mockReturnValue(true);
  vi.spyOn(LiveActivity, 'show').mockImplementation(async (name, card) => void cards.set(name, card));
  vi.spyOn(LiveActivity, 'end').mockImplementation(async (name) => void cards.delete(name));
  front.mockReturnValue('active');
  appState.setState({ userId: 'sam', ready: true });
});
afterEach(() => void vi.useRealTimers());

test('the lifting card begins in front of the user, changes anywhere, and goes with the workout', async () => {
  renderHook(useLiftingCard);
  await pass(0);
  const sets = [1, 2].map(() => ({ weight: '60', reps: '8', done: false }));
  const session = { date: '2026-03-09', title: 'Push', startedAt: Date.now(), current: 0, savedAt: 0 };
  // A workout that starts in the background gets no card at first. It has to appear within 15 s
  // once the app is in front.
  front.mockReturnValue('background');
  useLive.getState().start({ ...session, exercises: [{ name: 'Bench press', restSec: 90, sets }] });
  expect(cards.size).toBe(0);
  front.mockReturnValue('active');
  await pass(15_000);
  expect(cards.get('lifting')?.sideStrong).toBe('Set 1 of 2');
  // A card that already exists may change from the background. The check follows without a wait,
  // so the change must reach the card at once.
  front.mockReturnValue('background');
  useLive.getState().patchSet(0, 0, { done: true });
  expect(cards.get('lifting')?.sideStrong).toBe('Set 2 of 2');
  await useLive.getState().discard();
  expect(cards.size).toBe(0);
});

test('the cardio card goes from phase to phase by itself', async () => {
  renderHook(useCardioCard);
  const plan = CARDIO_LIBRARY.find(({ id }) => id === 'hiit_tabata') as CardioPlan;
  const { begin, play } = useCardioRun.getState();
  begin(plan);
  await pass(0);
  // Begun but not played: the run has no start yet.
  expect(cards.size).toBe(0);
  play();
  await pass(0);
  expect(cards.get('cardio')?.compactLabel).toBe('Warm-up');
  // The extra half second covers the 300 ms that the card waits after a phase. It carries over
  // into the next jump, so 20 s are enough to reach the easy phase.
  await pass(180_500);
  expect(cards.get('cardio')?.expandedKey).toBe('Hard 1 of 8');
  await pass(20_000);
  expect(cards.get('cardio')?.expandedKey).toBe('Easy 1 of 7');
  // Long enough for the rest of the plan to run out, after which the card has to go by itself.
  await pass(600_000);
  expect(cards.size).toBe(0);
});

test('a lock’s card follows the lock, unless its mode wants none', async () => {
  const options = vi.spyOn(lockApi, 'modeOptions').mockResolvedValue({ options: {} });
  // The card must show without a streak, too.
  vi.spyOn(lockApi, 'stats').mockRejectedValue(new Error('offline'));
  vi.spyOn(squadApi, 'lockedNow').mockResolvedValue({ friends: [{ name: 'Alex Kim', initials: 'AK' }] });
  // Each call brings another `lockedSince` and thereby another `lockKey`, so the hook starts a new
  // follower that asks for the mode's options again.
  const lock = (lockedSince: string) =>
    appState.setState({ lockState: { manualLock: true, lockedSince, activeModeId: 'a' } as LockState });
  renderHook(useFocusCard);
  lock('2026-03-09T09:00:00Z');
  await pass(0);
  expect(cards.get('focus')?.friendsText).toBe('Alex is locked in too');
  appState.setState({ lockState: null });
  await pass(0);
  expect(cards.size).toBe(0);
  // From here on mode `a` declines the card, where the empty options before let it show.
  options.mockResolvedValue({ options: { a: { liveActivity: false } } });
  lock('2026-03-09T10:00:00Z');
  await pass(0);
  expect(cards.size).toBe(0);
  await endCard('focus');
});

test('whoever leaves the app leaves no card behind', async () => {
  const { unmount } = render(<PhoneGlances />);
  const { begin, play } = useCardioRun.getState();
  begin(CARDIO_LIBRARY[0] as CardioPlan);
  play();
  await pass(0);
  expect(cards.has('cardio')).toBe(true);
  // The tabs go in the same moment as the user.
  unmount();
  // Checked without passing any time: the card has to be gone by the time `unmount` returns.
  expect(cards.size).toBe(0);
});
