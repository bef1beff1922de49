import { LoadError, Page } from '@/ui';

import { useScans } from './scan-store';

/** In place of a screen whose check-ins couldn't be read: it can't tell whether there are any. */
export const ScansFailed = ({ title }: { title: string }) => (
  <Page title={title}>
    <LoadError what="your scans" onRetry={() => useScans.getState().refresh()} />
  </Page>
);
