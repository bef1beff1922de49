import { optionalModule } from './optional-module';

export type Quantity = { quantity: number; unit: string };

/** A workout as the phone's health store keeps it. */
export type PhoneWorkout = {
  id: string;
  /** The store's own name of its kind, such as "traditionalStrengthTraining". */
  activity: string;
  /** Epoch milliseconds. */
  startAt: number;
  endAt: number;
  distance?: Quantity;
  energy?: Quantity;
  sourceName?: string;
  /** The app that saved it. */
  sourceBundleId?: string;
  metadata?: Record<string, unknown>;
};

/** The phone's health store (Apple Health). */
export type HealthModule = {
  isAvailable(): boolean;
  /** Puts the system's question; the answer stays with the system. */
  requestAccess(read: readonly string[], write: readonly string[]): Promise<void>;
  /** Oldest first. */
  workoutsSince(epochMs: number): Promise<PhoneWorkout[]>;
  /** The sum of a type's samples in that time, as the store itself merges its sources; null without any. */
  total(type: string, unit: string, from: number, to: number): Promise<number | null>;
  /** The newest sample of a type. */
  latest(type: string, unit: string): Promise<{ value: number; at: number } | null>;
  saveWorkout(workout: SavedWorkout): Promise<void>;
};

/** A workout as this app saves it. */
export type SavedWorkout = Pick<PhoneWorkout, 'activity' | 'startAt' | 'endAt' | 'metadata'> & {
  kcal?: number;
};

const native = optionalModule<HealthModule>('HealthStore');

/** The one way to the health store: none where the phone has none, or no health data. */
export function healthStore(): HealthModule | undefined {
  try {
    return native?.isAvailable() ? native : undefined;
  } catch {
    return undefined;
  }
}
