export { ScreenTimeAskSheet } from './screen-time-ask-sheet';
