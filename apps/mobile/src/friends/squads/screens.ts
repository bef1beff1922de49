export { SquadEditSheet } from './squad-edit-sheet';
export { SquadInviteSheet } from './squad-invite-sheet';
