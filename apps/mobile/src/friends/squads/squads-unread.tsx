import { useLoad } from '@/store/use-load';
import { LoadError, Skeleton, useCloseTo } from '@/ui';

import { SquadForm } from './squad-form';
import { readSquads } from './squads-store';

/** Stands in a sheet that was opened by its address until the squads are known. */
export function SquadsUnread({ title }: { title: string }) {
  const close = useCloseTo('/squad');
  const [failed, retry] = useLoad(readSquads);
  return (
    <SquadForm title={title} onCancel={close}>
      {failed ? <LoadError what="your squads" onRetry={retry} /> : <Skeleton height={200} />}
    </SquadForm>
  );
}
