/*
 * Turns cardio plans and finished cardio blocks into minutes, timed phases and one-line texts. A
 * plan with `intervals` is worked out from them and its `minutes` ignored; else its `minutes`
 * count, or 0 without any. Rests fall between hard parts only, which the total and the phase list
 * must both respect.
 */
import { clock } from '../date-words';
import { fmtTenths } from '../numbers';
import { dotted } from '../words';
import type { CardioBlock, CardioPlan } from './cardio-records';

/** A timed part of a plan. */
export interface CardioPhase {
  kind: 'steady' | 'warmup' | 'work' | 'rest' | 'cooldown';
  label: string;
  sec: number;
  /** Which hard part this is or, for a rest, follows. */
  rep?: number;
}

export function cardioPlanMinutes({ intervals, minutes = 0 }: CardioPlan): number {
  if (!intervals) return minutes;
  const { warmupMin, reps, workSec, restSec, cooldownMin } = intervals;
  // One rest fewer than hard parts, and rounding comes last: 10 × 60 s and 9 × 60 s are 19 min,
  // plus 5 and 5 makes 29.
  return Math.round(warmupMin + (reps * workSec + Math.max(0, reps - 1) * restSec) / 60 + cooldownMin);
}

/** How long a part is: "4 min", "1:30" or "30 s". */
export function phaseLength(sec: number): string {
  // Whole minutes go first, so 60 gives "1 min" and 120 "2 min"; 90 falls through to the clock
  // form.
  if (sec % 60 === 0) return `${sec / 60} min`;
  if (sec > 60) return clock(sec);
  return `${sec} s`;
}

export function cardioPlanLine({ intervals, minutes = 0 }: CardioPlan): string {
  if (!intervals) return `${minutes} min`;
  const { warmupMin, reps, workSec, restSec, cooldownMin } = intervals;
  const easy = restSec ? `, ${phaseLength(restSec)} easy` : '';
  // A zero warm-up or cool-down stays 0 here, and `dotted` drops it.
  return dotted(
    warmupMin && `${warmupMin} min warm-up`,
    `${reps} × ${phaseLength(workSec)} hard${easy}`,
    cooldownMin && `${cooldownMin} min cool-down`,
  );
}

export function cardioPhases({ intervals, minutes = 0 }: CardioPlan): CardioPhase[] {
  const seconds = (min: number) => Math.round(min * 60);
  if (!intervals) return [{ kind: 'steady', label: 'Go', sec: seconds(minutes) }];

  const { warmupMin, reps, workSec, restSec, cooldownMin } = intervals;
  const phases: CardioPhase[] = [{ kind: 'warmup', label: 'Warm-up', sec: seconds(warmupMin) }];
  for (let rep = 1; rep <= reps; rep++) {
    phases.push({ kind: 'work', label: `Hard ${rep} of ${reps}`, sec: workSec, rep });
    // No rest follows the last hard part, hence "of 7" for 8 hard parts.
    if (rep < reps) phases.push({ kind: 'rest', label: `Easy ${rep} of ${reps - 1}`, sec: restSec, rep });
  }
  phases.push({ kind: 'cooldown', label: 'Cool-down', sec: seconds(cooldownMin) });
  // Takes out parts without length, so a timer never gets a phase of 0 seconds.
  return phases.filter((phase) => phase.sec > 0);
}

export const fmtMiles = (miles: number): string => `${fmtTenths(miles)} mi`;

export function cardioBlockLine({ minutes, distanceMi, avgHr }: CardioBlock): string {
  return dotted(
    minutes && `${Math.round(minutes)} min`,
    distanceMi && fmtMiles(distanceMi),
    avgHr && `${avgHr} bpm`,
  );
}

/** What a workout's cardio is called, when it has any. */
export function cardioTitle(blocks: readonly Pick<CardioBlock, 'name'>[] = []): string | undefined {
  const names = new Set(blocks.map((block) => block.name.trim()).filter(Boolean));
  // Without any names left the Set is empty, and its first item is undefined.
  return names.size > 1 ? 'Cardio' : [...names][0];
}
