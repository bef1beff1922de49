import { type CardioPlan, findCardioPlan } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';

import { useGymData, useGymKnown, useGymLoad } from '@/gym/data';
import { useLive } from '@/gym/live/live-store';
import type { LiveCardio } from '@/gym/session';

import { useCardioRun } from './run-store';
import type { CardioRun } from './timeline';

export type CardioParams = { plan?: string; block?: string };

export type ShownPlan = {
  plan?: CardioPlan;
  /** The part of the lifting workout that it is, and its place there. */
  block?: LiveCardio;
  index?: number;
  /** Whether there is such a plan is known. */
  known: boolean;
  /** Otherwise it is the run under way. */
  isNamed: boolean;
};

/** The plan that the route names. A notification names none: it means the run under way. */
export function useCardioPlan(): ShownPlan {
  const params = useLocalSearchParams<CardioParams>();
  const { run, loaded: isRunKnown } = useCardioRun();
  // It stays while its saved workout opens.
  const [running, setRunning] = useState(run);
  if (run && !running) setRunning(run);
  const prefs = useGymData((gym) => gym.prefs);
  const isKnown = useGymKnown();
  const { hydrated, session, hydrate } = useLive();
  useGymLoad();
  useEffect(() => {
    if (!hydrated) void hydrate();
  }, [hydrated, hydrate]);

  const isNamed = params.plan !== undefined || params.block !== undefined;
  const index = isNamed ? params.block && Number(params.block) : running?.block;
  if (typeof index === 'number') {
    const block = session?.cardio?.[index];
    return { plan: block?.plan, block, index, known: hydrated, isNamed };
  }
  const plan = isNamed ? findCardioPlan(params.plan, prefs.customCardio) : running?.plan;
  return { plan, known: (isNamed ? isKnown : isRunKnown) || plan !== undefined, isNamed };
}

/** The run of a plan: the one under way if it is that plan's, else one that is yet to start. */
export function useRunOf(plan: CardioPlan, block?: number): CardioRun {
  const run = useCardioRun((cardio) => cardio.run);
  return run?.plan.id === plan.id && run.block === block ? run : { plan, block, banked: 0, skipped: 0 };
}
