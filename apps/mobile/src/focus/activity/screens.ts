export { ActivityScreen } from './activity-screen';
export { ScreenTimeSetup } from './screen-time-setup';
