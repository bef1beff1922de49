/*
 * Shows the shared not-built-yet page under the title "Computer".
 */
import { NotBuiltYet } from '@/ui';

export const ComputerScreen = () => <NotBuiltYet title="Computer" icon="laptop" />;
