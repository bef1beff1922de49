import { track } from '@/api/analytics';
import { useLive } from '@/gym/live/live-store';
import type { LiveSession } from '@/gym/session';
import {
  askHeartRate,
  healthConnectedHere,
  healthHeartRateAsked,
  healthReadsHeartRate,
} from '@/health/access';
import { showHealthAsk } from '@/health/health-ask';
import { Workout } from '@/native/workout';

import { beginHeartRate, clearHeartRate, listenHeartRate } from './heart-rate';

/** The start of the lifting session that the phone's or the watch's workout runs for. */
let holder: number | undefined;

/** Lets the phone or the watch measure along with a lifting session, if the user allows it. */
export async function startLive({ startedAt }: Pick<LiveSession, 'startedAt'>) {
  if (!Workout.available() || holder === startedAt) return;
  holder = startedAt;
  listenHeartRate();
  if ((await healthConnectedHere()) && !(await healthHeartRateAsked())) {
    await showHealthAsk('heartRate');
    await askHeartRate();
  }
  if (!(await healthReadsHeartRate()) || holder !== startedAt) return;
  await beginHeartRate(startedAt);
  const source = await Workout.start();
  track('live_heart_rate_started', { source });
  // The session ended while the workout was starting.
  if (holder === undefined) void Workout.end(false);
}

/** Answers whether the phone or the watch has kept the workout. */
export async function endLive(save: boolean): Promise<boolean> {
  holder = undefined;
  const kept = await Workout.end(save);
  if (holder === undefined) clearHeartRate();
  return kept;
}

// A session that was discarded leaves nothing behind.
useLive.subscribe(({ session }, { session: before }) => {
  if (!session && before && before.startedAt === holder) void endLive(false);
});
