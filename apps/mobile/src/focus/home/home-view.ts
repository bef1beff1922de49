import type {
  LockMode,
  LockSchedule,
  LockSettings,
  LockState,
  LockTimer,
  RoutineWindow,
} from '@brovik/shared';

import { nextMode } from '@/focus/modes/mode';

export interface HomeRecords {
  lockSettings: LockSettings | null;
  lockState: LockState | null;
  locked: boolean;
  manualLock: boolean;
  routineWindow?: RoutineWindow;
}

/** The mode that the home shows: the one that locks now, else the one that the next lock-in takes. */
export function shownMode({ lockSettings, lockState, locked }: HomeRecords): LockMode | undefined {
  const locking = locked && lockSettings?.modes.find(({ id }) => id === lockState?.activeModeId);
  return locking || nextMode(lockSettings, lockState);
}

/** The routine that holds the lock. */
export const holdingRoutine = ({
  lockSettings,
  lockState,
  routineWindow,
}: HomeRecords): LockSchedule | undefined =>
  lockSettings?.schedules.find((schedule) => schedule.id === lockState?.routineId) ?? routineWindow?.routine;

/** The lock-in has an End button, here and on the computer. */
export const endsAnytime = ({ lockSettings, manualLock, routineWindow }: HomeRecords) =>
  manualLock && !!lockSettings?.manualLockAnytime && !routineWindow;

/** When the running lock ends by itself. A pause holds that back, until the end time is read anew after it. */
export const endOfLock = (
  { paused, lockState }: { paused: boolean; lockState: LockState | null },
  timer: LockTimer | null,
) => (paused || timer?.pausedRemainingMs !== undefined ? undefined : (timer?.endsAt ?? lockState?.endsAt));

/** Up to four tools stand in one row; more stand in rows of three. */
export function toolRows<Tool>(tools: readonly Tool[]): Tool[][] {
  const width = tools.length <= 4 ? 4 : 3;
  const rows: Tool[][] = [];
  for (let at = 0; at < tools.length; at += width) rows.push(tools.slice(at, at + width));
  return rows;
}
