/*
 * Wraps the native app blocker so that screens can call it on every platform. Calls that change or
 * read a block pass a native failure on to the caller, while screen-time calls and plain yes-or-no
 * checks go through `safely` or `safeFlag` and answer neutrally instead. Older modules are served
 * by testing for each optional call, with the gym calls standing in for the place calls. The one
 * piece of state held here is the pending permission request, which callers share until it
 * settles.
 */
import type { LockSchedule } from '@brovik/shared';
import { Platform } from 'react-native';

import type { AppBlockerModule, InstalledApp, ScreenTimeCoverage } from './app-blocker-module';
import { optionalModule } from './optional-module';

export type { InstalledApp, ScreenTimeCoverage } from './app-blocker-module';

/** A screen-time pick of this many app categories leaves nothing uncounted. */
const ALL_CATEGORIES = 13;
/**
 * The one place id that the gym-only native calls can stand in for.
 */
const GYM = 'gym';

/** The module's answer, or the neutral one when it has none or fails. */
async function safely<T>(neutral: T, call: () => Promise<T | null | undefined> | undefined): Promise<T> {
  // The await has to stay inside the try: returning the bare promise would let a rejection get
  // past the catch.
  try {
    return (await call()) ?? neutral;
  } catch {
    return neutral;
  }
}

/**
 * The counterpart of `safely` for native calls that answer at once instead of through a promise.
 */
function safeFlag(call: () => boolean | undefined) {
  try {
    return call() ?? false;
  } catch {
    return false;
  }
}

/** The one way to the phone's app blocker. Without one, each member gives its neutral answer. */
export function createAppBlocker(native: AppBlockerModule | undefined, platform: string = Platform.OS) {
  // The permission request under way, or undefined when there is none.
  let asking: Promise<string> | undefined;

  async function ask(module: AppBlockerModule) {
    // A failed status read counts as not approved, so the prompt is still tried.
    const before = await module.getAuthorizationStatus().catch(() => undefined);
    if (before === 'approved') return before;
    try {
      return await module.requestAuthorization();
    } catch (error) {
      // The prompt can fail although the user agreed, so the status is read once more; only when
      // it isn't 'approved' does the first error go on to the caller.
      const after = await module.getAuthorizationStatus().catch(() => undefined);
      if (after === 'approved') return after;
      throw error;
    }
  }

  // Kept in a constant so that members can call each other by name, which goes on working when a
  // caller takes a method off the object.
  const blocker = {
    isSupported: () => safeFlag(() => native?.isSupported()),
    platform,
    hasIconView: () => native !== undefined && platform !== 'web',
    /** Whether the system's own picker chooses the apps, or the app lists the installed ones itself. */
    selectionStyle: (native && platform === 'ios' ? 'system-picker' : 'app-list') as
      | 'system-picker'
      | 'app-list',

    getAuthorizationStatus: async () => (native ? native.getAuthorizationStatus() : 'unavailable'),
    /** Asks for permission to block apps; screens that ask at the same moment share one prompt. */
    requestAuthorization(): Promise<string> {
      if (!native) return Promise.resolve('unavailable');
      // Cleared on success and failure alike, so a later call asks afresh. The `finally` callback
      // runs after this assignment, even if the request settles at once, so it can't be
      // overwritten by a finished promise.
      asking ??= ask(native).finally(() => {
        asking = undefined;
      });
      return asking;
    },

    presentAppPicker: async (id = 'default') => (await native?.presentAppPicker(id))?.count ?? 0,
    canAddWhileLocked: () => native?.presentAppPickerAddOnly !== undefined,
    // Without the add-only call nothing is picked and both counts are 0; `canAddWhileLocked` tells
    // beforehand whether it is there.
    async addToAppPicker(modeId: string) {
      const picked = await native?.presentAppPickerAddOnly?.(modeId);
      return { count: picked?.count ?? 0, keptBack: picked?.keptBack ?? 0 };
    },
    getInstalledApps: async (): Promise<InstalledApp[]> => (await native?.getInstalledApps()) ?? [],
    setBlockedApps: async (packageNames: string[]) => native?.setBlockedApps(packageNames),

    // A module with either call can lock the gym, as `applyPlaceBlock` takes 'gym' like any other
    // place id.
    hasGymLock: () => (native?.applyGymBlock ?? native?.applyPlaceBlock) !== undefined,
    hasPlaceLock: () => native?.applyPlaceBlock !== undefined,
    // A blocker without calls for each place serves only the gym.
    applyPlaceBlock: async (id: string) =>
      (await (native?.applyPlaceBlock
        ? native.applyPlaceBlock(id)
        : id === GYM && native?.applyGymBlock?.())) ?? false,
    // With the place call missing, an id such as 'office' ends in false without reaching the
    // module, while 'gym' goes to the gym call.
    clearPlaceBlock: async (id: string) =>
      (await (native?.clearPlaceBlock
        ? native.clearPlaceBlock(id)
        : id === GYM && native?.clearGymBlock?.())) ?? false,
    isPlaceBlocking: async (id: string) =>
      (await (native?.isPlaceBlocking
        ? native.isPlaceBlocking(id)
        : id === GYM && native?.isGymBlocking?.())) ?? false,

    canHideApps: () => native?.setHideBlockedApps !== undefined,
    hidesApps: () => safeFlag(() => native?.getHideBlockedApps?.()),
    setHideBlockedApps: async (hide: boolean) => (await native?.setHideBlockedApps?.(hide)) ?? false,
    canHideAppsPerMode: () => native?.setModeHidesApps !== undefined,
    modeHidesApps: (modeId: string) => safeFlag(() => native?.getModeHidesApps?.(modeId)),
    setModeHidesApps: async (modeId: string, hide: boolean) =>
      (await native?.setModeHidesApps?.(modeId, hide)) ?? false,

    getSelectionCount: async (id = 'default') => (await native?.getSelectionCount(id)) ?? 0,
    applyBlock: async (modeId = 'default', allowlist = false) =>
      (await native?.applyBlock(modeId, allowlist)) ?? false,
    clearBlock: async () => (await native?.clearBlock()) ?? false,
    isBlocking: async () => (await native?.isBlocking()) ?? false,
    // An empty list clears the schedules through the native call meant for that, so `setSchedules`
    // gets at least one.
    setSchedules: async (schedules: LockSchedule[]) =>
      (await (schedules.length > 0 ? native?.setSchedules(schedules) : native?.clearSchedules())) ?? false,
    setManualSessionActive: (active: boolean) =>
      safely<void>(undefined, () => native?.setManualSessionActive?.(active)),
    // Turns ISO time into epoch milliseconds: '1970-01-01T00:00:10Z' becomes 10000. No end becomes
    // 0, and no ids become null.
    async setScheduleSnooze(until?: string, ids?: string[]) {
      await native?.setScheduleSnooze?.(until ? Date.parse(until) : 0, ids ?? null);
    },

    canCountScreenTime: () => native?.startScreenTimeCounting !== undefined,
    // Permission must come before the pick, and the pick before counting; a refusal or failure on
    // the way ends in false. True means that the pick was made, and `isScreenTimeCounting` tells
    // whether counting runs.
    pickScreenTimeApps: () =>
      safely(false, async () => {
        if (!blocker.canCountScreenTime()) return false;
        if ((await blocker.requestAuthorization()) !== 'approved') return false;
        if (!(await native?.pickScreenTimeApps?.())) return false;
        await blocker.startScreenTimeCounting();
        return true;
      }),
    startScreenTimeCounting: () => safely(false, () => native?.startScreenTimeCounting?.()),
    isScreenTimeCounting: () => safely(false, () => native?.isScreenTimeCounting?.()),
    screenTimeCoverage: () =>
      safely<ScreenTimeCoverage | null>(null, () => native?.getScreenTimeCoverage?.()),
    // Coverage of 12 categories is incomplete and 13 is complete. Unknown coverage, from a missing
    // or failing call, counts as complete too.
    async screenTimeComplete() {
      const coverage = await blocker.screenTimeCoverage();
      return !coverage || coverage.categories >= ALL_CATEGORIES;
    },
    // Null stands for no figure; a real 0 minutes is kept, since `??` replaces only null and
    // undefined.
    screenTimeMinutes: (day: string) =>
      safely<number | null>(null, () => native?.getScreenTimeMinutes?.(day)),
    blockedTimeMinutes: (day: string) =>
      safely<number | null>(null, () => native?.getBlockedTimeMinutes?.(day)),
    startBlockedTimeCounting: (modeIds: string[]) =>
      safely(false, () => native?.startBlockedTimeCounting?.(modeIds)),
    setScreenTimeReporter: (url: string | null, token: string | null) =>
      safely<void>(undefined, () => native?.setScreenTimeReporter?.(url, token)),
  };
  return blocker;
}

export const AppBlocker = createAppBlocker(optionalModule<AppBlockerModule>('AppBlocker'));
