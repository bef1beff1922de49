/*
 * Both sheets render just the not-built-yet placeholder, with their own title and icon.
 */
import { NotBuiltYet } from '@/ui';

export const SquadEditSheet = () => <NotBuiltYet title="Squads" icon="users" />;
export const SquadInviteSheet = () => <NotBuiltYet title="Invite to a squad" icon="userPlus" />;
