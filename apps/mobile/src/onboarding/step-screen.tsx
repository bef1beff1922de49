import { NotBuiltYet } from '@/ui';

export const StepScreen = () => <NotBuiltYet title="Welcome" icon="verav" />;
