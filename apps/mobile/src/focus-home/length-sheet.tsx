/*
 * Shows the shared not-built-yet page under the title "Lock length".
 */
import { NotBuiltYet } from '@/ui';

export const LengthSheet = () => <NotBuiltYet title="Lock length" icon="timer" />;
