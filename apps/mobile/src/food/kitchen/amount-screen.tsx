import { NotBuiltYet } from '@/ui';

export const AmountScreen = () => <NotBuiltYet title="Amount" icon="chef" />;
