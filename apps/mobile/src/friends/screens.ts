export { FriendsScreen } from './friends-screen';
export { ScreenTimeAskSheet } from './screen-time-ask-sheet';
