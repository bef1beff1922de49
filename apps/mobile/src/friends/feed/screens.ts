export { SquadHome } from './squad-home';
export { warmFriends } from './warm-friends';
