/*
 * Shows a placeholder titled "Routine" and holds no state.
 */
import { NotBuiltYet } from '@/ui';

export const RoutineScreen = () => <NotBuiltYet title="Routine" icon="clock" />;
