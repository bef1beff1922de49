import type { HealthModule, PhoneWorkout, SavedWorkout } from '../src/native/health-store';

/*
 * A phone's health store, in place of its facade:
 * `vi.mock('@/native/health-store', () => import('../../test/fake-health'))`.
 */

const MINUTE = 60_000;

const newHealth = () => ({
  workouts: [] as PhoneWorkout[],
  saved: [] as SavedWorkout[],
  /** What a type's samples add up to, and its newest one. */
  totals: {} as Record<string, number>,
  latest: {} as Record<string, { value: number; at: number }>,
  isMissing: false,
  /** The system's answer to a question for access. */
  answer: async () => {},
});

export const health = newHealth();
export const resetHealth = () => void Object.assign(health, newHealth());

const store: HealthModule = {
  isAvailable: () => true,
  requestAccess: () => health.answer(),
  workoutsSince: async (from) => health.workouts.filter(({ startAt }) => startAt >= from),
  total: async (type) => health.totals[type] ?? null,
  latest: async (type) => health.latest[type] ?? null,
  saveWorkout: async (workout) => void health.saved.push(workout),
};

export const healthStore = () => (health.isMissing ? undefined : store);

/** Half an hour's run, unless it says otherwise. */
export const phoneWorkout = (startAt: number, fields: Partial<PhoneWorkout> = {}): PhoneWorkout => ({
  id: `run ${startAt}`,
  activity: 'running',
  startAt,
  endAt: startAt + 30 * MINUTE,
  ...fields,
});
