import { optionalModule } from './optional-module';

/** Where a workout session runs. */
export type WorkoutSource = 'watch' | 'phone';

export type WorkoutStatus = {
  /** The phone can run a session itself. */
  phoneSessions: boolean;
  watchPaired: boolean;
  /** The app is installed on the watch. */
  watchApp: boolean;
  running: boolean;
  source: WorkoutSource | null;
  /** The watch app still waits for Health access. */
  watchAsksHealth?: boolean;
};

export type HeartRateSample = {
  bpm: number;
  /** Epoch milliseconds. */
  at: number;
  /** Name of the sensor that measured it. */
  device?: string;
};

export type WorkoutState = { state: string; source: WorkoutSource; error?: string };

/** A button pressed on the watch or on a live card. `ei` and `si` are the indexes of the exercise and its set. */
export type WatchCommand =
  { cmd: 'done'; ei: number; si: number } | { cmd: 'addRest'; sec: number } | { cmd: 'skipRest' };

/** What the watch shows of the workout in progress. Times are epoch milliseconds. */
export type WatchWorkoutState = {
  title: string;
  startedAt: number;
  lift?: string;
  ei?: number;
  si?: number;
  set?: string;
  done?: boolean;
  restEndsAt?: number;
  restTotal?: number;
  next?: string;
};

/** What the watch shows outside a workout. */
export type WatchContext = {
  gym: { today?: string; sub?: string };
  focus: { locked: boolean; since?: number; until?: number; mode?: string; apps?: number };
};

export type Subscription = { remove(): void };

/** The phone's module for workout sessions, on itself or on a paired watch. */
export type WorkoutModule = {
  status(): WorkoutStatus;
  start(): Promise<WorkoutSource | 'none'>;
  end(save: boolean): Promise<boolean>;
  sendWorkoutState(json: string): void;
  setWatchContext(json: string): void;
  addListener(event: 'heartRate', listener: (sample: HeartRateSample) => void): Subscription;
  addListener(event: 'state', listener: (state: WorkoutState) => void): Subscription;
  addListener(event: 'watchCommand', listener: (command: WatchCommand) => void): Subscription;
};

const noStatus: WorkoutStatus = {
  phoneSessions: false,
  watchPaired: false,
  watchApp: false,
  running: false,
  source: null,
};
const noSubscription: Subscription = { remove() {} };

/** The one way to the workout module. Without one, or when it fails, each member gives its neutral answer. */
export function createWorkout(native: WorkoutModule | undefined) {
  function attempt<T>(what: string, call: (module: WorkoutModule) => T, otherwise: T): T {
    if (!native) return otherwise;
    try {
      return call(native);
    } catch (error) {
      console.warn(`[workout] ${what} failed:`, error);
      return otherwise;
    }
  }
  const late =
    <T>(what: string, otherwise: T) =>
    (error: unknown): T => {
      console.warn(`[workout] ${what} failed:`, error);
      return otherwise;
    };

  return {
    available: () => native !== undefined,
    status: () => attempt('status', (module) => module.status(), noStatus),
    /** Starts a session and tells where it runs. */
    start: async () => (await native?.start().catch(late('start', 'none' as const))) ?? 'none',
    /** Ends it; answers whether the module kept the workout. */
    end: async (save: boolean) => (await native?.end(save).catch(late('end', false))) ?? false,
    sendWorkoutState: (state: WatchWorkoutState) =>
      attempt('sendWorkoutState', (module) => module.sendWorkoutState(JSON.stringify(state)), undefined),
    setWatchContext: (context: WatchContext) =>
      attempt('setWatchContext', (module) => module.setWatchContext(JSON.stringify(context)), undefined),
    onHeartRate: (listener: (sample: HeartRateSample) => void) =>
      attempt('onHeartRate', (module) => module.addListener('heartRate', listener), noSubscription),
    onState: (listener: (state: WorkoutState) => void) =>
      attempt('onState', (module) => module.addListener('state', listener), noSubscription),
    onWatchCommand: (listener: (command: WatchCommand) => void) =>
      attempt('onWatchCommand', (module) => module.addListener('watchCommand', listener), noSubscription),
  };
}

export const Workout = createWorkout(optionalModule<WorkoutModule>('BrovikWorkout'));
