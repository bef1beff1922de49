import { useCallback } from 'react';

import { useLoad } from '@/store/use-load';
import { LoadError, Page, Skeleton } from '@/ui';

interface SettingsUnreadProps {
  title: string;
  what: string;
  /** Answers nothing when the backend doesn't tell. */
  load: () => Promise<unknown>;
}

/** In place of switches of which nobody knows yet how they stand. */
export function SettingsUnread({ title, what, load }: SettingsUnreadProps) {
  const read = useCallback(async () => {
    if (!(await load())) throw new Error('The backend told nothing.');
  }, [load]);
  const [failed, retry] = useLoad(read);
  return (
    <Page title={title}>
      {failed ? <LoadError what={what} onRetry={retry} /> : <Skeleton height={430} />}
    </Page>
  );
}
