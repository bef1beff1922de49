import { NotBuiltYet } from '@/ui';

export const LoginScreen = () => <NotBuiltYet title="Sign in" icon="user" />;
