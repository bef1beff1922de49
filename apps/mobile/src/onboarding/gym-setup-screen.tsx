import { NotBuiltYet } from '@/ui';

export const GymSetupScreen = () => <NotBuiltYet title="Set up for the gym" icon="dumbbell" />;
