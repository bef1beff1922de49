/*
 * Fills the activity screen with the shared placeholder, which needs only a title and an icon.
 */
import { NotBuiltYet } from '@/ui';

export const ActivityScreen = () => <NotBuiltYet title="Activity" icon="chart" />;
