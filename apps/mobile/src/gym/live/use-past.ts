import { useMemo } from 'react';

import { recordsOf, useLifts } from '@/gym/data';

import { useLive } from './live-store';

/** What was lifted before this workout. It is saved already itself where the answer of a Finish got lost. */
export function usePast() {
  const startedAt = useLive((live) => live.session?.startedAt);
  const lifts = useLifts();
  return useMemo(() => {
    const earlier = lifts.filter((workout) => Date.parse(workout.startedAt ?? '') !== startedAt);
    const past = earlier.length < lifts.length ? earlier : lifts;
    return { lifts: past, records: recordsOf(past) };
  }, [lifts, startedAt]);
}
