import { type GymWorkout, type GymWorkoutInput, within } from '@brovik/shared';

import { defaultPrivate, gymApi, useGymData } from '@/gym/data';
import { endLive } from '@/gym/heart/live-workout';
import type { LiveSession } from '@/gym/session';
import { saveWorkoutToHealth } from '@/health/readings';
import { askForLifting, spotNow } from '@/location/workout-spot';
import { sameSession } from '@/store';
import { knownPrivacy } from '@/store/settings';

import { useLive } from './live-store';
import { endOf } from './session-reading';
import { liveWorkoutInput } from './workout-input';

const SPOT_LIMIT_MS = 3000;
/** Where location was allowed just now, the phone has yet to look for itself. */
const FIRST_SPOT_LIMIT_MS = 8000;
/** In a cellar gym an answer may never come: the sets are safe, and the user can go on. */
const ANSWER_LIMIT_MS = 20_000;

async function finishSpot() {
  const allowed = await askForLifting().catch(() => false);
  return spotNow(allowed ? FIRST_SPOT_LIMIT_MS : SPOT_LIMIT_MS).catch(() => undefined);
}

/**
 * Saves the workout and ends it. Only a save that failed throws; then nothing has changed, and the workout can be sent
 * again: the backend keeps one for each start. Answers nothing when the user has left meanwhile.
 */
export async function saveWorkout(session: LiveSession): Promise<GymWorkout | undefined> {
  const still = sameSession();
  const now = Date.now();
  const [privacy, spot] = await Promise.all([
    knownPrivacy(),
    // Who forgot to finish is somewhere else by now.
    endOf(session, now) === now ? finishSpot() : undefined,
  ]);
  const spots = [session.spot, spot].filter((each) => each !== undefined);
  const input: GymWorkoutInput = {
    ...liveWorkoutInput(session),
    // Unless the backend told it, the backend decides.
    ...(privacy && { private: defaultPrivate(privacy) }),
    ...(spots.length > 0 && { spots }),
  };
  if (!still()) return undefined;
  const { startedAt: startAt = '', endedAt: endAt = '' } = input;
  useLive.getState().setFinished(Date.parse(endAt));
  const saved = await within(ANSWER_LIMIT_MS, gymApi.create(input));
  if (!saved) throw new Error('no answer');
  if (!still()) return undefined;

  useGymData.getState().upsertLocal(saved);
  const inHealth = { id: saved.id, startAt, endAt };
  void endLive(true).then((kept) => kept || saveWorkoutToHealth(inHealth));
  await useLive.getState().discard();
  return saved;
}
