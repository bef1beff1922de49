import { Empty } from '@/ui';

import { TallSheet } from './tall-sheet';

/** In place of a sheet whose exercise was removed, or whose workout has ended. */
export const Gone = () => (
  <TallSheet>
    <Empty icon="dumbbell" title="That lift isn't in this workout" />
  </TallSheet>
);
