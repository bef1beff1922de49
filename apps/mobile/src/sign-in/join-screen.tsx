import { NotBuiltYet } from '@/ui';

export const JoinScreen = () => <NotBuiltYet title="Joining" icon="users" />;
