import {
  DEFAULT_MODE_ID,
  heldWindowDay,
  type LockMode,
  type LockSchedule,
  type LockSettings,
  type LockState,
  lockingRoutines,
} from '@brovik/shared';

import { makeQueue } from '@/api/queue';
import { AppBlocker } from '@/native/app-blocker';

import { onAccountChange } from './account-change';
import { nextFireEpochMs } from './alarm-schedule';
import { computeAndroidPackages } from './blocked-packages';
import { createFor, storedFor } from './owner';
import { routineInForce } from './routine-in-force';
import { appState } from './state';

/** What keeps this phone's apps closed: it holds also when its user has signed out. */
type PhoneBlock = {
  /** Absent when only its user can end it. */
  endsAt?: string;
  /** The routine that holds it, on the one weekday. */
  routine?: LockSchedule;
};

const blockRecord = storedFor<PhoneBlock>('device', 'brovik.phoneBlock');

export const usePhoneBlock = createFor<{ block: PhoneBlock | null }>('device', () => ({ block: null }));

async function note(block: PhoneBlock | null) {
  usePhoneBlock.setState({ block });
  await (block ? blockRecord.write(block) : blockRecord.remove());
}

/** One after another: the phone must end up as the last answer says. */
const inTurn = makeQueue();

/** Calls with a list only when it has changed: the system plans its routines anew each time. */
function whenChanged<T>(hand: (list: T[]) => Promise<unknown>) {
  let handed: string | undefined;
  return async (list: T[]) => {
    const text = JSON.stringify(list);
    if (text === handed) return;
    await hand(list);
    handed = text;
  };
}
const handSchedules = whenChanged(AppBlocker.setSchedules);
const handApps = whenChanged(AppBlocker.setBlockedApps);

/** The system locks by itself when a routine begins while the app is closed: it needs the apps of the next one. */
function modeOfNextRoutine(settings: LockSettings | null): LockMode | undefined {
  const startOf = ({ startMinutes, days }: LockSchedule) =>
    nextFireEpochMs(Math.floor(startMinutes / 60), startMinutes % 60, days);
  const [next] = (settings?.schedules ?? [])
    .filter(({ enabled }) => enabled)
    .sort((a, b) => startOf(a) - startOf(b));
  return settings?.modes.find(({ id }) => id === next?.modeId) ?? routineInForce(settings).mode;
}

type Lock = Pick<LockState, 'shouldLock' | 'manualLock'> & Partial<LockState>;
const OPEN: Lock = { shouldLock: false, manualLock: false };

/** The routine that locks now, for this one time. */
function holding({ manualLock, routineId, endsAt }: Lock, routines: LockSchedule[]) {
  const schedule = !manualLock && endsAt && routines.find(({ id }) => id === routineId);
  return schedule ? { ...schedule, days: [heldWindowDay({ schedule, until: endsAt })] } : undefined;
}

async function apply(state: Lock, settings: LockSettings | null) {
  const mode = settings?.modes.find(({ id }) => id === state.activeModeId) ?? routineInForce(settings).mode;
  const routines = lockingRoutines(settings).filter(({ enabled }) => enabled);
  try {
    if (AppBlocker.selectionStyle === 'app-list') {
      await handApps(computeAndroidPackages(settings, state.shouldLock ? mode : modeOfNextRoutine(settings)));
    }
    if (state.shouldLock) {
      await AppBlocker.applyBlock(mode?.id ?? DEFAULT_MODE_ID, mode?.blockMode === 'allowlist');
    } else {
      await AppBlocker.clearBlock();
    }
    await note(state.shouldLock ? { endsAt: state.endsAt, routine: holding(state, routines) } : null);
    await AppBlocker.setManualSessionActive(state.manualLock);
    // An emergency unlock holds back the system's own routines too.
    if (state.activeUnlockUntil) {
      const all = routines.map(({ id }) => id);
      await AppBlocker.setScheduleSnooze(state.activeUnlockUntil, all);
    } else await AppBlocker.setScheduleSnooze(state.scheduleSnoozeUntil, state.scheduleSnoozeIds);
    await handSchedules(routines);
  } catch (error) {
    console.warn('[lock] enforce failed:', error);
  }
}

/** Closes and opens this phone's own apps as the lock says, and tells the system of the routines to come. */
export const enforceLock = (state: Lock, settings: LockSettings | null) =>
  inTurn(async () => {
    if (AppBlocker.isSupported()) await apply(state, settings);
  });

/** Opens everything: whose lock it was is no more. */
export const freePhone = () => enforceLock(OPEN, null);

/** With nobody signed in, what is blocked stays so until its end, and no other routine begins. */
export const settleLeftBlock = () =>
  inTurn(async () => {
    if (!AppBlocker.isSupported() || appState.getState().userId !== null) return;
    const block = await blockRecord.read();
    if (block?.endsAt && Date.parse(block.endsAt) <= Date.now()) {
      await apply(OPEN, null);
      return;
    }
    usePhoneBlock.setState({ block });
    await handSchedules(block?.routine ? [block.routine] : []);
  });
onAccountChange((userId) => {
  if (userId === null) void settleLeftBlock();
});
