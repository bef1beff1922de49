import { type CardioPhase, type CardioPlan, cardioPhases } from '@brovik/shared';

/** The cardio that is being done, or about to be. Times are epoch milliseconds. */
export type CardioRun = {
  plan: CardioPlan;
  /** Its place among the cardio of the lifting workout that it belongs to. */
  block?: number;
  /** The first start. */
  startedAt?: number;
  /** The last start; none while paused. */
  runningSince?: number;
  /** When it was last stopped. */
  stoppedAt?: number;
  /** Seconds of the plan passed before the last start. */
  banked: number;
  /** Those of them that were jumped over. */
  skipped: number;
};

export type Position = {
  phases: CardioPhase[];
  /** The phase under way; the last one once the plan has ended. */
  index: number;
  /** Seconds until it ends. */
  left: number;
  total: number;
  ended: boolean;
};

/** Where a plan stands after so many seconds. */
export function phaseAt(plan: CardioPlan, seconds: number): Position {
  const phases = cardioPhases(plan);
  let end = 0;
  let current: Pick<Position, 'index' | 'left'> | undefined;
  phases.forEach(({ sec }, index) => {
    end += sec;
    if (!current && end > seconds) current = { index, left: end - seconds };
  });
  return {
    phases,
    total: end,
    ended: !current,
    ...(current ?? { index: Math.max(0, phases.length - 1), left: 0 }),
  };
}

/** Seconds into the plan. Intervals stop at their end, whenever the user comes back. */
export function elapsedSec({ plan, banked, runningSince }: CardioRun, now = Date.now()): number {
  const seconds = runningSince === undefined ? banked : banked + Math.max(0, now - runningSince) / 1000;
  return plan.intervals ? Math.min(seconds, phaseAt(plan, 0).total) : seconds;
}

/** The time really spent moving. */
export const activeSec = (run: CardioRun, now = Date.now()): number =>
  Math.max(0, elapsedSec(run, now) - run.skipped);

/** The hard parts that are over. */
export function roundsDone(plan: CardioPlan, seconds: number): number {
  let end = 0;
  return cardioPhases(plan).filter(({ kind, sec }) => {
    end += sec;
    return kind === 'work' && end <= seconds;
  }).length;
}
