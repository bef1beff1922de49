import { NotBuiltYet } from '@/ui';

export const GymScreen = () => <NotBuiltYet title="Gym" icon="dumbbell" />;
