import { Empty, Page } from '@/ui';

import { LockLoading } from './lock-loading';

/** A screen of a mode that still loads (`null`) or was deleted. */
export const NoMode = ({ title, mode }: { title: string; mode: null | undefined }) => (
  <Page title={title}>
    {mode === null ? (
      <LockLoading height={200} />
    ) : (
      <Empty icon="verav" title="This mode is gone" sub="It was deleted on another device." />
    )}
  </Page>
);
