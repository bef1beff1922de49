export {
  type CardioCue,
  cancelCardioCues,
  cancelRestAlerts,
  scheduleCardioCues,
  scheduleRestAlerts,
} from './gym-alerts';
export { GymEditUnavailable, gymApi } from './gym-api';
export {
  defaultPrivate,
  gymLifts,
  gymRecords,
  isPrivate,
  recordsOf,
  useGymKnown,
  useGymLoad,
  useGymRefresh,
  useLifts,
  useRecords,
} from './gym-hooks';
export { useGymData } from './gym-store';
export { clearLiveDraft, loadLiveDraft, saveLiveDraft } from './live-draft';
export {
  type MachineRecords,
  machineName,
  machineRecords,
  machineShort,
  machinesOf,
  nextMachine,
  useMachineRecords,
} from './machine-names';
