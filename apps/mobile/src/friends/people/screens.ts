export { FriendPostsScreen as FriendScreen } from '../post/friend-posts-screen';
export { FindScreen } from './find-screen';
export { HandleScreen } from './handle-screen';
export { InviteScreen } from './invite-screen';
export { ScreenTimeAskSheet } from './screen-time-ask-sheet';
