import { track } from '@/api/analytics';
import { useLive } from '@/gym/live/live-store';
import { runWorkoutCommand } from '@/gym/live/workout-command';
import type { LiveSession } from '@/gym/session';
import { healthConnectedHere, healthHeartRateAsked, healthReadsHeartRate } from '@/health/access';
import { askHeartRateWithPrompt } from '@/health/ask-to-connect';
import { type WatchWorkoutState, Workout } from '@/native/workout';
import { showToast } from '@/ui';

import { beginHeartRate, clearHeartRate, listenHeartRate } from './heart-rate';
import { watchState } from './watch-state';

/** A change of the workout is often followed by others. */
const SETTLE_MS = 250;

/** What the phone's or the watch's workout runs for: one thing at a time. */
type Holder = {
  kind: 'lifting' | 'cardio';
  startedAt: number;
  /** The watch has taken it. */
  onWatch?: boolean;
  /** What the watch shows of a cardio run. */
  shown?: WatchWorkoutState;
};
let holder: Holder | undefined;

const isHeldBy = (kind: Holder['kind'], startedAt?: number) =>
  holder?.kind === kind && holder.startedAt === startedAt;

let isListening = false;

function listen() {
  listenHeartRate();
  if (isListening) return;
  isListening = true;
  Workout.onWatchCommand(runWorkoutCommand);
  Workout.onState(({ state, source, error }) => {
    if (state === 'failed' && source === 'watch') track('watch_heart_rate_failed', { error });
    if (state !== 'running' || source !== 'phone' || !holder?.onWatch) return;
    holder.onWatch = false;
    track('watch_heart_rate_missed');
    if (Workout.status().watchAsksHealth)
      showToast({ text: 'Open Brovik on your Watch to see your heart rate' });
  });
}

/** Takes the measuring over. Answers whether it runs, and still for this. */
async function hold(mine: Holder): Promise<boolean> {
  holder = mine;
  const isMine = () => holder === mine;
  listen();
  if ((await healthConnectedHere()) && !(await healthHeartRateAsked())) await askHeartRateWithPrompt();
  if (!(await healthReadsHeartRate()) || !isMine()) return false;
  await beginHeartRate(mine.startedAt);
  if (!isMine()) return false;
  const source = await Workout.start();
  track('live_heart_rate_started', { source });
  mine.onWatch = source === 'watch';
  // It ended while the workout was starting.
  if (!holder) void Workout.end(false);
  return isMine();
}

async function end(save: boolean): Promise<boolean> {
  holder = undefined;
  const kept = await Workout.end(save);
  if (!holder) clearHeartRate();
  return kept;
}

/** Lets the phone or the watch measure along with a lifting session, if the user allows it. */
export async function startLive({ startedAt }: Pick<LiveSession, 'startedAt'>) {
  if (!Workout.available() || isHeldBy('lifting', startedAt)) return;
  if (await hold({ kind: 'lifting', startedAt })) showLiftingSoon();
}

/** Answers whether the phone or the watch has kept the workout. */
export const endLive = async (save: boolean): Promise<boolean> =>
  holder?.kind === 'cardio' ? false : end(save);

/** The same for a cardio run of its own; one inside a lifting session is measured with that. */
export async function startCardioLive(startedAt: number) {
  if (!Workout.available() || holder?.kind === 'lifting' || isHeldBy('cardio', startedAt)) return;
  const mine: Holder = { kind: 'cardio', startedAt };
  if ((await hold(mine)) && mine.shown) Workout.sendWorkoutState(mine.shown);
}

export async function endCardioLive() {
  if (holder?.kind === 'cardio') await end(false);
}

/** Shows cardio on the watch; nothing puts the lifting workout back there. */
export function sendCardioWatch(state?: Omit<WatchWorkoutState, 'startedAt'>) {
  const { session } = useLive.getState();
  if (holder?.kind === 'cardio' && state) {
    holder.shown = { ...state, startedAt: holder.startedAt };
    Workout.sendWorkoutState(holder.shown);
  } else if (session && isHeldBy('lifting', session.startedAt)) {
    Workout.sendWorkoutState(state ? { ...state, startedAt: session.startedAt } : watchState(session));
  }
}

let settling: ReturnType<typeof setTimeout> | undefined;

function showLiftingSoon() {
  clearTimeout(settling);
  settling = setTimeout(() => {
    const { session } = useLive.getState();
    if (session && isHeldBy('lifting', session.startedAt)) Workout.sendWorkoutState(watchState(session));
  }, SETTLE_MS);
}

useLive.subscribe(({ session }, { session: before }) => {
  if (session === before || !isHeldBy('lifting', before?.startedAt)) return;
  if (session) showLiftingSoon();
  // A session that was discarded leaves nothing behind.
  else void endLive(false);
});
