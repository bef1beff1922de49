/*
 * Shows a skeleton until the gym data has loaded, then the list of recent sets. A load error is
 * shown only when there are no lifts, so a failed refresh doesn't hide what is already here.
 */
import { LoadError, Page, Skeleton, useToday } from '@/ui';

import { useGymData, useGymRefresh, useLifts } from '../data';
import { RecentSetsList } from '../widgets';

/** The sets of the last seven days, muscle by muscle. */
export function RecentScreen() {
  useGymRefresh();
  const { loaded, error, refresh } = useGymData();
  const lifts = useLifts();
  const today = useToday();
  return (
    <Page title="Last 7 days">
      {!loaded ? (
        <Skeleton height={496} />
      ) : error && lifts.length === 0 ? (
        <LoadError what="your workouts" onRetry={refresh} />
      ) : (
        <RecentSetsList lifts={lifts} today={today} />
      )}
    </Page>
  );
}
