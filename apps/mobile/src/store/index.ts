export { onAccountChange, sameSession } from './account-change';
export type { ActionResult } from './action-result';
export {
  alarmDays,
  alarmRequest,
  alarmStopped,
  clearAlarmStopped,
  isArmedHere,
  markAlarmStopped,
  nextFireEpochMs,
  RINGING_NOTE,
  rearmAlarms,
  SOUND_LABELS,
  scheduleNative,
} from './alarm-schedule';
export { sendAlarmStops } from './alarm-stops';
export { useStore } from './app-store';
export { computeAndroidPackages } from './blocked-packages';
export { eraseDeleted } from './deleted-accounts';
export { sendGoodbye } from './goodbye';
export { hasGuestLeft } from './guest';
export { changeLockIn, endLockInAfter, ifBegun } from './lock';
export {
  copyFor,
  createFor,
  forEachUser,
  type Owner,
  type StoredRecord,
  sameUser,
  storedFor,
  storedTextFor,
} from './owner';
export { usePhoneBlock } from './phone-block';
export { readAgain } from './read-again';
export { isAccountSaved, markAccountSaved } from './session';
export { requireUser, whenSignedIn } from './state';
export { beginLockIn } from './untold-lock';
export { withActions } from './with-actions';
