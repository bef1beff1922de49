import { NotBuiltYet } from '@/ui';

export const EmergencySheet = () => <NotBuiltYet title="Emergency unlock" icon="shield" />;
