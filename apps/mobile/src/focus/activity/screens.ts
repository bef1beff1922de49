export { ActivityScreen } from './activity-screen';
export { ScreenTimeSheet } from './screen-time-sheet';
