import { sumOf } from '@brovik/shared';
/** A reading that was kept: epoch milliseconds and beats per minute. */
export type HeartPoint = readonly [at: number, bpm: number];

type Step = { done?: boolean; doneAt?: number };

/** What heart-rate averages need to know of a live lifting session. */
export type HeartSession = {
  startedAt: number;
  exercises: readonly { sets: readonly Step[] }[];
  cardio?: readonly Step[];
};

/** A set's heart rate is taken from this long before it was ticked. */
const LIFT_WINDOW_MS = 5 * 60_000;

const average = (values: readonly number[]): number | undefined =>
  values.length > 0 ? Math.round(sumOf(values) / values.length) : undefined;

const bpmOf = (samples: readonly HeartPoint[]) => samples.map(([, bpm]) => bpm);

/** The session's ticked sets and cardio blocks in the order of time; a cardio block belongs to no lift. */
function completions({ exercises, cardio = [] }: HeartSession) {
  const ended = (steps: readonly Step[], lift?: number) =>
    steps.flatMap(({ done, doneAt }) => (done && doneAt !== undefined ? [{ at: doneAt, lift }] : []));
  return [...exercises.flatMap(({ sets }, lift) => ended(sets, lift)), ...ended(cardio)].sort(
    (a, b) => a.at - b.at,
  );
}

/** The readings of each lift: those shortly before each of its sets, never from before the last completion. */
function readingsByLift(session: HeartSession, samples: readonly HeartPoint[]): Map<number, number[]> {
  const readings = new Map<number, number[]>();
  let next = 0;
  let bound = session.startedAt;
  for (const { at, lift } of completions(session)) {
    const from = Math.max(bound, at - LIFT_WINDOW_MS);
    const own = lift === undefined ? [] : (readings.get(lift) ?? []);
    for (let sample = samples[next]; sample && sample[0] <= at; sample = samples[++next]) {
      if (sample[0] > from) own.push(sample[1]);
    }
    if (lift !== undefined && own.length > 0) readings.set(lift, own);
    bound = Math.max(bound, at);
  }
  return readings;
}

/** The average heart rate of each lift, by the index of its exercise; a lift without readings has none. */
export function liftAverages(session: HeartSession, samples: readonly HeartPoint[]): Map<number, number> {
  const averages = new Map<number, number>();
  for (const [lift, readings] of readingsByLift(session, samples)) {
    const value = average(readings);
    if (value !== undefined) averages.set(lift, value);
  }
  return averages;
}

/** The average of one lift over its sets done so far. */
export const liftAverageSoFar = (session: HeartSession, samples: readonly HeartPoint[], lift: number) =>
  liftAverages(session, samples).get(lift);

/** The whole session's figures; an empty record without readings. */
export const sessionHeartRate = (samples: readonly HeartPoint[]): { avgHr?: number; maxHr?: number } =>
  samples.length > 0
    ? {
        avgHr: average(bpmOf(samples)),
        maxHr: samples.reduce((most, [, bpm]) => Math.max(most, bpm), 0),
      }
    : {};

export const averageSince = (
  samples: readonly HeartPoint[],
  since: number,
  until = Number.POSITIVE_INFINITY,
) => average(bpmOf(samples.filter(([at]) => at >= since && at <= until)));
