import { NotBuiltYet } from '@/ui';

export const ScreenTimeAskSheet = () => <NotBuiltYet title="Screen time" icon="clock" />;
