import { NotBuiltYet } from '@/ui';

export const ChangeWeekScreen = () => <NotBuiltYet title="Change this week" icon="comment" />;
