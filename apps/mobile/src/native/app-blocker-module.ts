/*
 * Describes the calls of the native app blocker and the records it answers with; nothing here
 * runs. The wrapper built on these types tests the optional calls for presence and turns missing
 * answers into neutral ones. Blocks are set per mode, per place or for the gym alone, and screen
 * time is counted through calls of its own.
 */
import type { LockSchedule } from '@brovik/shared';

/** What the phone's native app blocker offers. Calls that an older blocker may lack are optional. */
export type AppBlockerModule = {
  isSupported(): boolean;
  getAuthorizationStatus(): Promise<string>;
  requestAuthorization(): Promise<string>;
  presentAppPicker(id: string): Promise<{ count?: number } | undefined>;
  presentAppPickerAddOnly?(id: string): Promise<{ count?: number; keptBack?: number } | undefined>;
  getInstalledApps(): Promise<InstalledApp[]>;
  setBlockedApps(packageNames: string[]): Promise<void>;
  getSelectionCount(id: string): Promise<number>;

  applyBlock(modeId: string, allowlist: boolean): Promise<boolean>;
  clearBlock(): Promise<boolean>;
  isBlocking(): Promise<boolean>;
  /**
   * The wrapper sends only lists with at least one schedule here; an empty one goes to
   * `clearSchedules`.
   */
  setSchedules(schedules: LockSchedule[]): Promise<boolean>;
  clearSchedules(): Promise<boolean>;
  setManualSessionActive?(on: boolean): Promise<void>;
  /**
   * `untilMs` is epoch milliseconds. The wrapper passes 0 when it is given no end, and null when
   * no ids are named.
   */
  setScheduleSnooze?(untilMs: number, ids: string[] | null): Promise<void>;

  applyPlaceBlock?(placeId: string): Promise<boolean>;
  clearPlaceBlock?(placeId: string): Promise<boolean>;
  isPlaceBlocking?(placeId: string): Promise<boolean>;
  /**
   * The wrapper falls back on the gym calls when the matching place call is missing, and then only
   * for the place id 'gym'.
   */
  applyGymBlock?(): Promise<boolean | undefined>;
  clearGymBlock?(): Promise<boolean | undefined>;
  isGymBlocking?(): Promise<boolean | undefined>;

  getHideBlockedApps?(): boolean;
  setHideBlockedApps?(on: boolean): Promise<boolean>;
  getModeHidesApps?(modeId: string): boolean;
  setModeHidesApps?(modeId: string, on: boolean): Promise<boolean>;

  pickScreenTimeApps?(): Promise<boolean>;
  startScreenTimeCounting?(): Promise<boolean>;
  isScreenTimeCounting?(): Promise<boolean>;
  getScreenTimeCoverage?(): Promise<ScreenTimeCoverage | null>;
  getScreenTimeMinutes?(day: string): Promise<number | null>;
  setScreenTimeReporter?(url: string | null, token: string | null): Promise<void>;
  startBlockedTimeCounting?(modeIds: string[]): Promise<boolean>;
  getBlockedTimeMinutes?(day: string): Promise<number | null>;
};

export type InstalledApp = { label: string; packageName: string };

/** How many app categories the user's screen-time pick covers. */
export type ScreenTimeCoverage = { categories: number };
