/*
 * Shows the placeholder for an unbuilt page under the title "Profile".
 */
import { NotBuiltYet } from '@/ui';

export const ProfileScreen = () => <NotBuiltYet title="Profile" icon="user" />;
