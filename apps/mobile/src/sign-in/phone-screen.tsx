import { NotBuiltYet } from '@/ui';

export const PhoneScreen = () => <NotBuiltYet title="Your phone number" icon="phone" />;
