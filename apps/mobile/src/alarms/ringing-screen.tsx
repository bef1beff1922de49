/*
 * Fills the ringing screen with the shared placeholder, titled like the alarm screen.
 */
import { NotBuiltYet } from '@/ui';

export const RingingScreen = () => <NotBuiltYet title="Alarm" icon="alarm" />;
