/*
 * Stacks the section on screen time above the one on this month's locks.
 */
import { Page } from '@/ui';

import { LockedIn } from './locked-in';
import { ScreenTimeSection } from './screen-time';

export const ActivityScreen = () => (
  <Page title="Activity" gap={24}>
    <ScreenTimeSection />
    <LockedIn />
  </Page>
);
