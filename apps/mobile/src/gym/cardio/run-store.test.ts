/*
 * Drives the real run store, its timeline and the live workout store on a fake clock, so hours
 * pass at once and times can be compared exactly. Only the scheduling of announcements is
 * replaced, by a spy that notes how many are set. The stores outlive a test, so the run is cleared
 * before each one. An app restart is played by emptying the store and loading again from what was
 * kept on the device.
 */
import { CARDIO_LIBRARY, type CardioPlan } from '@brovik/shared';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { useLive } from '@/gym/live/live-store';
import { appState } from '@/store/state';
import { type AlertRequest, useDialogs } from '@/ui/alert/requests';

import { cuesFrom } from './cues';
import { useCardioRun } from './run-store';
import { startRun } from './start-run';
import { activeSec, elapsedSec, phaseAt, roundsDone } from './timeline';

/**
 * Hoisted because `vi.mock` is moved above the imports and its factory needs the spy by then.
 */
const scheduled = vi.hoisted(() => vi.fn());
vi.mock('@/gym/data', async (original) => ({
  ...(await original<object>()),
  scheduleCardioCues: async (cues: object[]) => scheduled(cues.length),
  // Cancelling is noted as 0 cues, so the last call alone tells what is announced now.
  cancelCardioCues: async () => scheduled(0),
}));

const fourByFour = CARDIO_LIBRARY.find(({ id }) => id === 'norwegian_4x4') as CardioPlan;
const easyRun = CARDIO_LIBRARY.find(({ id }) => id === 'easy_run') as CardioPlan;
/**
 * Warm-up, four hard parts, three rests and cool-down: 40 minutes, or 2400 s, in nine phases.
 */
const TOTAL = 60 * (10 + 4 * 4 + 3 * 3 + 5);

const store = () => useCardioRun.getState();
const run = () => {
  const { run: current } = store();
  if (!current) throw new Error('No run');
  return current;
};
/**
 * The async variant also lets promises settle, and with them the queued writes and announcements.
 */
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
const restart = async () => {
  // Lets the pending write finish first; otherwise the load would find an older run.
  await pass(0);
  useCardioRun.setState(useCardioRun.getInitialState(), true);
  await store().load();
};

beforeEach(() => {
  vi.useFakeTimers();
  appState.setState({ userId: 'sam', ready: true });
  store().clear();
});
afterEach(() => void vi.useRealTimers());

test('a phase begins on the second at which the one before it ends', () => {
  expect(phaseAt(fourByFour, 599.9)).toMatchObject({ index: 0, ended: false });
  expect(phaseAt(fourByFour, 600)).toMatchObject({ index: 1, left: 240, total: TOTAL });
  // At the very end the last phase stays the current one, with nothing left.
  expect(phaseAt(fourByFour, TOTAL)).toMatchObject({ index: 8, left: 0, ended: true });
  // Hard 1 runs from 600 to 840 s and counts only once all of it has passed.
  expect([839, 840].map((seconds) => roundsDone(fourByFour, seconds))).toEqual([0, 1]);
  expect(phaseAt({ ...easyRun, minutes: undefined }, 0)).toMatchObject({ index: 0, ended: true });
});

test('pauses don’t count, and what was skipped is passed but not done', async () => {
  store().begin(fourByFour);
  store().play();
  const { startedAt } = run();
  await pass(100);
  store().pause();
  await pass(1000);
  expect(elapsedSec(run())).toBe(100);
  // The warm-up has 500 s left, so 600 s are banked and 500 of them skipped. With 30 s more that
  // makes 630 passed and 130 active.
  store().skip();
  store().play();
  await pass(30);
  expect(run().startedAt).toBe(startedAt);
  expect([elapsedSec(run()), activeSec(run())]).toEqual([630, 130]);
});

test('intervals end on time when nobody looks; a steady run goes on', async () => {
  for (const [plan, seconds] of [
    [fourByFour, TOTAL],
    [easyRun, 3 * 3600],
  ] as const) {
    store().begin(plan);
    store().play();
    const { startedAt = 0 } = run();
    // Nothing reads the run for three hours. The pause then caps intervals at 2400 s and sets
    // their stop back to that moment, while the steady run keeps all 10,800 s.
    await pass(3 * 3600);
    store().pause();
    expect(activeSec(run())).toBe(seconds);
    expect(run().stoppedAt).toBe(startedAt + seconds * 1000);
  }
});

test('a run goes on to the second after a new start of the app', async () => {
  store().begin(fourByFour);
  store().play();
  await pass(35 * 60);
  await restart();
  expect(elapsedSec(run())).toBe(35 * 60);

  // One that nobody ended took no days.
  store().begin(easyRun);
  store().play();
  const { startedAt = 0 } = run();
  // Past the 12 hours a run may last, so loading gives it its planned 1800 s. The 35 minutes above
  // were well within them.
  await pass(3 * 86_400);
  await restart();
  expect(run()).toMatchObject({ banked: 1800, stoppedAt: startedAt + 1_800_000 });
  store().clear();
  await restart();
  expect([store().loaded, store().run]).toEqual([true, undefined]);
});

test('another plan takes the place of a run only when its user says so', async () => {
  store().begin(fourByFour);
  store().play();
  await pass(60);
  startRun({ plan: easyRun, banked: 0, skipped: 0 });
  expect(run().plan).toBe(fourByFour);
  const question = useDialogs.getState().queue[0] as AlertRequest;
  expect(question.title).toBe('Norwegian 4×4 is still going');
  question.buttons.find(({ text }) => text === 'Start Easy run')?.onPress?.();
  // The fake clock stands still between the press and this check, so the start equals the present.
  expect(run()).toMatchObject({ plan: easyRun, startedAt: Date.now() });
});

test('what is still to come is announced while the run runs', async () => {
  // Hard 4 begins at 1860 s and the cool-down at 2100 s, which is 80 and 320 s from here.
  expect(cuesFrom(fourByFour, 1780).slice(0, 2)).toEqual([
    { inSec: 80, title: 'Hard 4 of 4', body: '4:00 · Norwegian 4×4' },
    { inSec: 320, title: 'Cool-down', body: '5:00 · Norwegian 4×4' },
  ]);
  expect(cuesFrom(easyRun, 0).map(({ title }) => title)).toEqual(['Done']);

  const announced = async () => {
    await pass(0);
    return scheduled.mock.lastCall?.[0];
  };
  store().begin(fourByFour);
  store().skip();
  // Skipping moves a run that isn't running, so nothing may be announced yet.
  expect(await announced()).toBe(0);
  store().play();
  // Hard 1 is under way, so seven more phases and the end are to come.
  expect(await announced()).toBe(8);
  store().pause();
  expect(await announced()).toBe(0);
});

test('the cardio of a lifting workout goes with it', async () => {
  const session = { date: '2026-03-09', title: 'Push', startedAt: 1, current: 0, savedAt: 0, exercises: [] };
  const block = (placement: 'warmup' | 'finisher') => ({ plan: easyRun, placement });
  useLive.getState().start({ ...session, cardio: [block('warmup'), block('finisher')] });
  store().begin(easyRun, 1);
  store().play();
  const { startedAt } = run();
  // Changes the session but not its cardio, and must leave the run alone.
  useLive.getState().setCurrent(0);
  // Takes out the warm-up before it: the run moves from place 1 to 0 and keeps its start, also on
  // the device.
  useLive.getState().removeCardio(0);
  await restart();
  expect(run()).toMatchObject({ startedAt, block: 0 });
  // Now its own part goes, and the run with it.
  useLive.getState().removeCardio(0);
  expect(store().run).toBeUndefined();
});
