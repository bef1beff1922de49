import type { ReactNode } from 'react';

import { Page } from '@/ui';

/** The frame of a sheet that scrolls. */
export const TallSheet = ({ children }: { children: ReactNode }) => (
  <Page headerShown={false} contentStyle={{ paddingTop: 28 }}>
    {children}
  </Page>
);
