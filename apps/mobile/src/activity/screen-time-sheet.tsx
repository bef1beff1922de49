/*
 * Fills the screen time sheet with the shared placeholder under its own title and icon.
 */
import { NotBuiltYet } from '@/ui';

export const ScreenTimeSheet = () => <NotBuiltYet title="Screen time" icon="clock" />;
