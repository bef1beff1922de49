import { NotBuiltYet } from '@/ui';

export const WelcomeScreen = () => <NotBuiltYet title="Welcome" icon="verav" />;
