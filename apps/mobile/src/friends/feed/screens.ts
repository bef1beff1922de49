export { SquadHome } from './squad-home';
