import { NotBuiltYet } from '@/ui';

export const AlarmEmergencySheet = () => <NotBuiltYet title="Emergency stop" icon="shield" />;
