import { LoadError, Skeleton } from '@/ui';

import { useAskedPlan } from './use-asked-plan';

/** Stands for the asked week's plan where the page was loaded anew, and no screen below has read it. */
export function PlanUnread({ height }: { height: number }) {
  const { failed, retry } = useAskedPlan();
  return failed ? <LoadError what="this week" onRetry={retry} /> : <Skeleton height={height} />;
}
