export { FindScreen } from './find-screen';
export { FriendScreen } from './friend-screen';
export { HandleScreen } from './handle-screen';
export { InviteScreen } from './invite-screen';
export { ScreenTimeAskSheet } from './screen-time-ask-sheet';
