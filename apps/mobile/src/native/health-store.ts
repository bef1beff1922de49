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
