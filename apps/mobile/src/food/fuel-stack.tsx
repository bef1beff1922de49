import { TabStack } from '@/tabs/tab-stack';

/** The Food tab's screens; those not named here are plain pages. */
export const FuelStack = () => <TabStack />;
