import {
  CARDIO_ACTIVITY,
  CARDIO_LIMITS,
  type CardioBlock,
  cardioPlanMinutes,
  fitCardioBlock,
  type GymWorkout,
  joinAnd,
  localDay,
  roundTo,
} from '@brovik/shared';

import { defaultPrivate, gymApi, useGymData } from '@/gym/data';
import { averageSince } from '@/gym/heart/averages';
import { useHeartRate } from '@/gym/heart/heart-rate';
import { type LiveCardio, typedNumber } from '@/gym/session';
import { sameSession } from '@/store';
import { knownPrivacy } from '@/store/settings';

import { activeSec, type CardioRun, elapsedSec, roundsDone } from './timeline';

/** What the log's fields say. */
export type TypedLog = { minutes: string; distance: string; heartRate: string };

const text = (value?: number) => (value ? String(value) : '');

/** As many as the plan has where none were timed. */
const likelyMinutes = (run: CardioRun) => {
  const minutes = run.startedAt === undefined ? cardioPlanMinutes(run.plan) : activeSec(run) / 60;
  return Math.min(CARDIO_LIMITS.minutes, Math.max(1, Math.round(minutes)));
};

/** What the fields start with: what was logged before, else what was measured. */
export function measuredLog(run: CardioRun, block?: LiveCardio): TypedLog {
  const { samples } = useHeartRate.getState();
  const heartRate =
    run.startedAt === undefined ? undefined : averageSince(samples, run.startedAt, run.stoppedAt);
  return {
    minutes: text(block?.minutes ?? likelyMinutes(run)),
    distance: text(block?.distanceMi),
    heartRate: text(block?.avgHr ?? heartRate),
  };
}

/** The hard parts done; unknown of intervals that were done without the timer. */
export const countedRounds = (run: CardioRun): number | undefined =>
  run.plan.intervals && run.startedAt !== undefined ? roundsDone(run.plan, elapsedSec(run)) : undefined;

/** Also as a watch shows them: "22:30", "1:13:00". */
function typedMinutes(typed: string): number {
  if (!typed.includes(':')) return typedNumber(typed);
  const seconds = typed.split(':').reduce((sum, part) => sum * 60 + typedNumber(part), 0);
  return roundTo(seconds / 60, 2);
}

/** The run as it is saved. Numbers that can't be don't count; nothing without minutes, typed or timed. */
export function cardioBlock(run: CardioRun, typed: TypedLog, block?: LiveCardio): CardioBlock | undefined {
  const { id: planId, name, type } = run.plan;
  const minutes = typedMinutes(typed.minutes);
  const isPossible = minutes > 0 && minutes <= CARDIO_LIMITS.minutes;
  if (!isPossible && run.startedAt === undefined) return undefined;
  const rounds = countedRounds(run) ?? block?.rounds;
  return fitCardioBlock({
    planId,
    name,
    type,
    placement: block?.placement ?? 'session',
    minutes: isPossible ? minutes : likelyMinutes(run),
    distanceMi: typedNumber(typed.distance) || undefined,
    avgHr: typedNumber(typed.heartRate) || undefined,
    ...(rounds !== undefined && { rounds }),
  });
}

/** What was typed and isn't saved: it can't be. */
export function leftOut(typed: TypedLog, { distanceMi, avgHr }: CardioBlock): string | undefined {
  const missing = [
    typed.distance.trim() !== '' && distanceMi === undefined && `the distance of ${typed.distance.trim()}`,
    typed.heartRate.trim() !== '' && avgHr === undefined && `the heart rate of ${typed.heartRate.trim()}`,
  ];
  return joinAnd(missing.filter((text) => text !== false)) || undefined;
}

/** Saves a run of its own; `startedAt` is for one that was never timed. Answers nothing when the user has left meanwhile. */
export async function saveRun(
  run: CardioRun,
  block: CardioBlock,
  startedAt: number,
): Promise<GymWorkout | undefined> {
  const still = sameSession();
  const start = run.startedAt ?? startedAt;
  const { minutes, distanceMi, avgHr } = block;
  const privacy = await knownPrivacy();
  const saved = await gymApi.create({
    // It may be logged only the next morning.
    date: localDay(new Date(start)),
    title: run.plan.name,
    exercises: [],
    activity: CARDIO_ACTIVITY[run.plan.type],
    startedAt: new Date(start).toISOString(),
    endedAt: new Date(run.stoppedAt ?? Date.now()).toISOString(),
    durationMin: minutes,
    ...(distanceMi !== undefined && { distanceMi }),
    ...(avgHr !== undefined && { avgHr }),
    cardio: [block],
    // Unless the backend told who may see it, the backend decides.
    ...(privacy && { private: defaultPrivate(privacy, 'cardio') }),
  });
  if (!still()) return undefined;
  useGymData.getState().upsertLocal(saved);
  return saved;
}
