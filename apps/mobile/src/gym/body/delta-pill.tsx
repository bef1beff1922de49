import { Pill } from '@/ui';

import { signed } from './scores';

/** How much a score has changed. */
export const DeltaPill = ({ delta, suffix = '' }: { delta: number; suffix?: string }) => (
  <Pill kind={delta > 0 ? 'ok' : 'muted'} label={signed(delta) + suffix} />
);
