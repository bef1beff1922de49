/*
 * Turns a lock into the flat snapshot that clients get, leaving the lock itself unchanged. The
 * run, if there is one, supplies start, end and routine; the settings supply most of the rest, and
 * `reasonOf` words the reason.
 */
import { clockOf, type LockState, minuteLabel } from '@brovik/shared';
import { type Lock, modeOf, optionsOf, timerEnd } from './lock';

/** What the lock means for every client until time or somebody changes it. */
export function stateOf(
  lock: Lock,
  desktop: { linked: boolean; active: boolean; blocking?: boolean },
): LockState {
  const { settings, run } = lock;
  // The run's own mode comes first, so changing the active mode doesn't alter what a running lock
  // reports.
  const mode = modeOf(settings, run?.modeId ?? settings.activeModeId);
  return {
    enabled: settings.enabled,
    shouldLock: run !== undefined,
    manualLock: settings.manualLock,
    reason: reasonOf(lock),
    emergencyUnlocksRemaining: settings.emergencyUnlocksRemaining,
    activeUnlockUntil: settings.activeUnlockUntil,
    activeModeId: mode.id,
    blockMode: mode.blockMode,
    scheduledOn: settings.scheduledOn,
    lockedSince: run?.since,
    endsAt: run?.endsAt ?? timerEnd(lock),
    desktopLinked: desktop.linked,
    desktopActive: desktop.active,
    desktopBlocking: desktop.blocking,
    scheduleSnoozeUntil: settings.scheduleSnoozeUntil,
    scheduleSnoozeIds: settings.scheduleSnoozeIds,
    routineId: run?.routineId,
    strict: run && optionsOf(lock, mode.id).strict,
  };
}

function reasonOf({ settings, run }: Lock): string {
  if (!run) return '';
  // A lock-in that a routine has taken over carries a `routineId` too; checking `manualLock` first
  // keeps it out of this branch.
  if (!settings.manualLock) {
    const routine = settings.schedules.find(({ id }) => id === run.routineId);
    // `||` also catches a name of only spaces, which trims to an empty string.
    const name = routine?.name?.trim() || 'Your routine';
    if (!run.endsAt) return `${name} locks now.`;
    return `${name} locks until ${minuteLabel(clockOf(settings).minuteOfDay(Date.parse(run.endsAt)))}.`;
  }
  if (settings.manualLockPausedAt) return 'Paused. What is blocked stays blocked.';
  return settings.manualLockAnytime ? 'Locked until you end it.' : 'Locked until you tap your Block.';
}
