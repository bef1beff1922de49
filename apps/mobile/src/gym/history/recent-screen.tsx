import { Page } from '@/ui';

import { useGymRefresh, useLifts, useToday } from '../data';
import { RecentSetsList } from '../widgets';

/** The sets of the last seven days, muscle by muscle. */
export function RecentScreen() {
  useGymRefresh();
  const lifts = useLifts();
  const today = useToday();
  return (
    <Page title="Last 7 days">
      <RecentSetsList lifts={lifts} today={today} />
    </Page>
  );
}
