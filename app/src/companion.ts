import { type Blocking, FREE } from './enforcement/blocking';
import { type CurrentLock, createCurrentLock } from './lock/current-lock';
import type { LockPollResult } from './lock/lock-result';
import type { Failure, GroceryWeeks, Push, ServiceStatus } from './pages/tarnwick';
import { createRequests, type Requests } from './requests';
import type { Shell, ShellWindow } from './shell/shell';
import { createStore, type Store } from './store';
import type { Filming } from './timelapse/film';

/**
 * The main process as its features see each other. Each `setup…` of main.ts puts its own feature in place;
 * until then a stand-in that does nothing holds the place, so that no feature asks whether another exists.
 * Read a member when you use it, not at set-up.
 */
export interface Companion {
  readonly shell: Shell;
  readonly store: Store;
  readonly requests: Requests;
  readonly lock: CurrentLock;
  enforcement: Enforcement;
  recorder: Recorder;
  tracker: Tracker;
  tray: TrayItem;
  mealWeeks: MealWeeks;
  windows: Windows;
  updates: Updates;
}

export interface Enforcement {
  /** What this computer blocks, once this word of the account's lock has come. */
  blocking(result: LockPollResult): Blocking;
  /** Who enforces it: the system service, or this app. */
  readonly service: ServiceStatus;
  /** Chooses who enforces, and starts it. */
  setupMode(): void;
  /** The account or the settings changed: whoever enforces learns of it now. */
  configChanged(): void;
  /** Reads the lock and enforces it at once; the result reaches `lock`. */
  refresh(): Promise<void>;
  /** A change that the user did not allow is asked for again at the next poll. */
  askAgain(): void;
  /** A lock holds on this computer, as the backend says now. */
  isLocked(): Promise<boolean>;
  /** Quitting now would ask for a password, to take back what this app blocks itself. */
  readonly asksAtQuit: boolean;
  /** Offers the system service, once per computer. */
  offerDaemonSetup(): Promise<void>;
  /** Before the app quits: takes back what this app enforces itself. */
  stop(): Promise<void>;
}

export interface Recorder {
  /** What is being filmed, as a tray line; null when nothing is. */
  status(): string | null;
  readonly state: Filming;
  /** The user has chosen at this computer what it films: an earlier no is forgotten. */
  reconsider(): void;
  sync(result: LockPollResult): void;
  /** The film of that lock-in isn't wanted: where it is still being made, nothing more is filmed. */
  discard(key: string): void;
  /** Deletes the films of an account that is no more. */
  forget(userId: string): Promise<void>;
  resumeLeftovers(liveKey: string | null): void;
}

export interface Tracker {
  /** Starts it when the computer is linked, stops it otherwise. */
  sync(): void;
  /** Resolves when the last batch was sent or has failed. */
  stop(): Promise<void>;
}

export interface TrayItem {
  /** Draws the tray item anew. */
  render(): void;
  refreshTask(): Promise<void>;
}

export interface MealWeeks {
  /** The saved weeks as last read, and the week that opens by default. */
  readonly choices: GroceryWeeks;
  refresh(): Promise<GroceryWeeks | Failure>;
  /** Makes a week the one that opens by default here. */
  pick(week: string): void;
}

export interface Windows {
  /** The dashboard's window while it is open, for boxes over it. */
  readonly dashboard: ShellWindow | undefined;
  /** The dashboard when the computer is linked, else the settings window. */
  openPrimary(): void;
  openSettings(): void;
  openDashboard(): void;
  openMainWindow(route?: string): Promise<void>;
  /** Speaks to the open pages that have the bridge. */
  push(name: Push, ...args: unknown[]): void;
  /** After a new link: the full app's page reads the new session. */
  reloadFullApp(): void;
  /** The full app's page forgets the account that has left; `forGood`: also what would wait for it. */
  signOutFullApp(forGood?: boolean): Promise<void>;
}

export interface Updates {
  readonly state: 'none' | 'can check' | 'ready';
  check(): void;
  /** Restarts into the downloaded update. */
  install(): void;
}

const nothing = () => {};
const nothingAsync = async () => {};

export function createCompanion(shell: Shell): Companion {
  const store = createStore(shell.userData);
  const features = {
    enforcement: {
      blocking: () => FREE,
      service: { supported: false, installed: false, managed: false },
      setupMode: nothing,
      configChanged: nothing,
      refresh: nothingAsync,
      askAgain: nothing,
      isLocked: async () => false,
      asksAtQuit: false,
      offerDaemonSetup: nothingAsync,
      stop: nothingAsync,
    },
    recorder: {
      status: () => null,
      state: 'off',
      reconsider: nothing,
      sync: nothing,
      discard: nothing,
      forget: nothingAsync,
      resumeLeftovers: nothing,
    },
    tracker: { sync: nothing, stop: nothingAsync },
    tray: { render: nothing, refreshTask: nothingAsync },
    mealWeeks: { choices: { weeks: [] }, refresh: async () => ({ weeks: [] }), pick: nothing },
    windows: {
      dashboard: undefined,
      openPrimary: nothing,
      openSettings: nothing,
      openDashboard: nothing,
      openMainWindow: nothingAsync,
      push: nothing,
      reloadFullApp: nothing,
      signOutFullApp: nothingAsync,
    },
    updates: { state: 'none', check: nothing, install: nothing },
  } satisfies Partial<Companion>;
  const app = { ...features, shell, store, requests: createRequests(store) };
  return Object.assign(app, { lock: createCurrentLock(app) });
}
