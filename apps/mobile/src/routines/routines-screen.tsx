/*
 * Shows a placeholder titled "Routines" and holds no state.
 */
import { NotBuiltYet } from '@/ui';

export const RoutinesScreen = () => <NotBuiltYet title="Routines" icon="clock" />;
