/*
 * Fills the Apps screen with the shared NotBuiltYet view.
 */
import { NotBuiltYet } from '@/ui';

export const AppsScreen = () => <NotBuiltYet title="Apps" icon="phone" />;
