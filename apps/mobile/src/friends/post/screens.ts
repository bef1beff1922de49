export { FriendPostsScreen } from './friend-posts-screen';
export { MealEditScreen } from './meal-edit-screen';
export { PhotoViewer } from './photo-viewer';
export { PostScreen } from './post-screen';
