import { NotBuiltYet } from '@/ui';

export const PrepDayScreen = () => <NotBuiltYet title="Prep steps" icon="chef" />;
