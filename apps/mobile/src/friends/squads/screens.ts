export { SquadEditSheet, SquadInviteSheet } from './squad-sheets';
