/*
 * Shows the shared not-built-yet notice under the title "Gym lock".
 */
import { NotBuiltYet } from '@/ui';

export const GymLockScreen = () => <NotBuiltYet title="Gym lock" icon="lock" />;
