import { NotBuiltYet } from '@/ui';

export const InviteScreen = () => <NotBuiltYet title="Invite friends" icon="share" />;
