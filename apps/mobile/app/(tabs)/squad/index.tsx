export { FriendsScreen as default } from '@/friends/friends-screen';
