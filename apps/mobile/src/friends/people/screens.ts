export { HandleScreen } from './handle-screen';
export { ScreenTimeAskSheet } from './screen-time-ask-sheet';
