/*
 * Fills the Friends screen with the shared placeholder and loads nothing.
 */
import { NotBuiltYet } from '@/ui';

export const FriendsScreen = () => <NotBuiltYet title="Friends" icon="users" />;
