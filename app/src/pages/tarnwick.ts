import type {
  ProductivityChoicesResponse,
  ProductivityReport,
  ProductivitySettings,
  ProductivitySettingsResponse,
  ProductivityToday,
  Timelapse,
} from '@brovik/shared';
import type { LockPollResult } from '../lock/lock-result';
import type { DesktopConfig } from '../store';

export type Outcome = { ok: true } | { ok: false; error: string };
export type Linked = { ok: true; userId: string } | { ok: false; error: string };
export type DeviceLink =
  | { ok: true; code: string; expiresInSeconds: number }
  /** `locked`: the computer is linked, and stays so until its lock is over. */
  | { ok: false; error: string; locked?: true };
export interface DeviceLinkPoll {
  status: string;
  userId?: string;
  error?: string;
}

export interface ServiceStatus {
  supported: boolean;
  installed: boolean;
  /** It blocks for this user. Else the app does, while it is open. */
  managed: boolean;
  /** Why an installed service doesn't. */
  trouble?: 'stopped' | 'of another user' | 'of a former user';
  /** The app has been updated since it was turned on. */
  needsUpdate?: true;
}

export interface TimelapseChoice {
  screen: boolean;
  camera: boolean;
}

/** The poster as a data address: the page cannot load it itself, since the backend wants the bearer. */
export type TimelapseListItem = Timelapse & { posterUrl?: string };

export interface WeekChoice {
  week: string;
  label: string;
  dishes: string;
  items: number;
  left: number;
  totalUsd: number;
  store: string;
  createdAt: string;
}

export interface GroceryWeeks {
  weeks: WeekChoice[];
  pick?: string;
}

export interface Failure {
  error: string;
}

/** The backend's answer, handed through as it stands. */
export type Answered<T> = Promise<Partial<T> & Partial<Failure>>;

/** The one object through which the dashboard and settings pages reach the main process. */
export interface Tarnwick {
  getConfig(): Promise<DesktopConfig>;
  saveConfig(cfg: DesktopConfig): Promise<DesktopConfig>;
  linkDesktop(code: string): Promise<Linked>;
  startDeviceLink(): Promise<DeviceLink>;
  pollDeviceLink(code: string): Promise<DeviceLinkPoll>;
  getLock(): Promise<LockPollResult>;
  emergencyUnlock(): Promise<Outcome>;
  startLockIn(minutes?: number | string, anytime?: boolean, title?: string): Promise<Outcome>;
  pauseLockIn(on: boolean): Promise<Outcome>;
  setLockTitle(title?: string): Promise<Outcome>;
  endLockIn(): Promise<Outcome>;
  setLockAnytime(anytime: boolean): Promise<{ ok: true }>;
  setTimelapse(film?: Partial<TimelapseChoice>): Promise<{ ok: true }>;
  timelapses(): Promise<{ items: TimelapseListItem[] } | Failure>;
  postTimelapse(tl: string): Promise<{ ok: true } | Failure>;
  discardTimelapse(tl: string, posted: boolean): Promise<{ ok: true } | { cancelled: true } | Failure>;
  onTimelapsesChanged(callback: () => void): void;
  daemonStatus(): Promise<ServiceStatus>;
  unlinkComputer(): Promise<Outcome>;
  enableDaemon(): Promise<ServiceStatus>;
  disableDaemon(): Promise<ServiceStatus>;
  onUpdate(callback: (result: LockPollResult) => void): void;
  openSettings(): Promise<void>;
  openFullApp(): Promise<void>;
  mealWeeks(): Promise<GroceryWeeks | Failure>;
  openGroceryList(week?: string): Promise<void>;
  activityToday(day?: string): Answered<ProductivityToday>;
  activityReport(from?: string, to?: string): Answered<ProductivityReport>;
  activitySettings(): Answered<ProductivityChoicesResponse>;
  setActivitySettings(patch?: Partial<ProductivitySettings>): Answered<ProductivitySettingsResponse>;
  exportReport(
    format: string,
    from?: string,
    to?: string,
  ): Promise<{ ok: true; filePath: string } | { ok: false; error?: string }>;
  openExternal(url: string): Promise<void>;
}

/** The methods by which the main process speaks; each takes a callback. */
export const PUSHES = ['onUpdate', 'onTimelapsesChanged'] as const;
export type Push = (typeof PUSHES)[number];

/**
 * What the pages and the tray can ask of the main process. A page's arguments arrive as they were given:
 * the action checks them.
 */
export type Actions = {
  [M in Exclude<keyof Tarnwick, Push>]: (
    ...args: Parameters<Tarnwick[M]>
  ) => ReturnType<Tarnwick[M]> | Awaited<ReturnType<Tarnwick[M]>>;
};
