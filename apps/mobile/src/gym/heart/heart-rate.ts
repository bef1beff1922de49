import { type HeartRateSample, Workout } from '@/native/workout';
import { createFor, storedFor } from '@/store';

import type { HeartPoint } from './averages';

const SPACING_MS = 5000;
const SAVE_DELAY_MS = 10_000;
/** A latest reading younger than this counts as live. */
export const FRESH_MS = 30_000;

type HeartRate = {
  /** Start of the session whose readings are collected, in epoch milliseconds; absent while idle. */
  startedAt?: number;
  /** Oldest first, at most one every 5 s. */
  samples: HeartPoint[];
  /** The last reading, also when it was not kept as a sample. */
  latest?: { bpm: number; at: number };
  /** The sensor last named. */
  device?: string;
};

const idle: HeartRate = { samples: [] };

/** The heart rate of the workout in progress. */
export const useHeartRate = createFor<HeartRate>('account', () => idle);

/** The readings of the session in progress, for an app that is ended and started again meanwhile. */
const saved = storedFor<Required<Pick<HeartRate, 'startedAt' | 'samples'>>>('account', 'brovik.gymHr.v1');

let saving: ReturnType<typeof setTimeout> | undefined;

function save() {
  saving = undefined;
  const { startedAt, samples } = useHeartRate.getState();
  if (startedAt !== undefined) void saved.write({ startedAt, samples });
}

export function addSample({ bpm, at, device }: HeartRateSample) {
  const { startedAt, samples } = useHeartRate.getState();
  if (!(bpm >= 30 && bpm <= 250) || startedAt === undefined || !(at >= startedAt)) return;
  const whole = Math.round(bpm);
  const last = samples.at(-1);
  const isKept = !last || at - last[0] >= SPACING_MS;
  useHeartRate.setState({
    latest: { bpm: whole, at },
    ...(device && { device }),
    ...(isKept && { samples: [...samples, [at, whole] as const] }),
  });
  if (isKept) saving ??= setTimeout(save, SAVE_DELAY_MS);
}

/** The session last asked for: an answer of the storage for an earlier one comes too late. */
let wanted: number | undefined;

/** Collects readings for the session that started then, and takes up those it has already. */
export async function beginHeartRate(startedAt: number) {
  if (useHeartRate.getState().startedAt === startedAt) return;
  wanted = startedAt;
  const kept = await saved.read();
  if (wanted !== startedAt || useHeartRate.getState().startedAt === startedAt) return;
  const isSame = kept?.startedAt === startedAt && Array.isArray(kept.samples);
  useHeartRate.setState({ startedAt, samples: isSame ? kept.samples : [] }, true);
}

/** Ends the collecting and forgets the readings. */
export function clearHeartRate() {
  wanted = undefined;
  clearTimeout(saving);
  saving = undefined;
  useHeartRate.setState(idle, true);
  void saved.remove();
}

let isListening = false;

/** Takes the module's readings from now on, for as long as the app runs. */
export function listenHeartRate() {
  if (isListening || !Workout.available()) return;
  isListening = true;
  Workout.onHeartRate(addSample);
}

/** The last reading, while it counts as live. */
export function liveBpm(now: number): number | undefined {
  const { latest } = useHeartRate.getState();
  return latest && now - latest.at < FRESH_MS ? latest.bpm : undefined;
}
