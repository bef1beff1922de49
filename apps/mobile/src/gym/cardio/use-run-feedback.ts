import { useEffect, useRef } from 'react';

import { haptic } from '@/ui';

import type { PhaseKind, ZoneState } from './zones';

type Felt = { index: number; state?: ZoneState; warned: boolean };

/** What the hand feels while the eyes are on the road: another phase, the zone reached, or too much of it. */
export function useRunFeedback(running: boolean, index: number, kind?: PhaseKind, state?: ZoneState) {
  const last = useRef<Felt>(undefined);
  useEffect(() => {
    if (!running) return;
    const before = last.current;
    const inPhase = before?.index === index ? before : undefined;
    if (before && !inPhase) haptic[kind === 'work' ? 'heavy' : 'medium']();
    const isFirstTooMuch = state === 'over' && !inPhase?.warned;
    if (isFirstTooMuch) haptic.warning();
    if (state === 'in' && inPhase?.state && inPhase.state !== 'in') haptic.tick();
    last.current = { index, state, warned: isFirstTooMuch || !!inPhase?.warned };
  }, [running, index, kind, state]);
}
