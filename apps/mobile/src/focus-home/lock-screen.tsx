/*
 * Shows the shared not-built-yet page under the title "Focus".
 */
import { NotBuiltYet } from '@/ui';

export const LockScreen = () => <NotBuiltYet title="Focus" icon="verav" />;
