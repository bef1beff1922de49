import { type DayDate, localDay } from '@brovik/shared';
import { useSyncExternalStore } from 'react';

import { whenOutdated } from '@/store/when-outdated';

/** The calendar day. Screens stay open for days, so it goes on while one is shown. */
export const useToday = (): DayDate => useSyncExternalStore(whenOutdated, localDay);
