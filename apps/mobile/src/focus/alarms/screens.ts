export { AlarmEmergencySheet } from './alarm-emergency-sheet';
export { AlarmScreen } from './alarm-screen';
export { RingingScreen } from './ringing-screen';
