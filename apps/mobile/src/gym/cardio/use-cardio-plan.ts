import { type CardioPlan, findCardioPlan } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';

import { useGymData, useGymLoad } from '@/gym/data';
import { useLive } from '@/gym/live/live-store';
import type { LiveCardio } from '@/gym/session';

import { useCardioRun } from './run-store';

export type CardioParams = { plan?: string; block?: string };

export type ShownPlan = {
  plan?: CardioPlan;
  /** The part of the lifting workout that it is, and its place there. */
  block?: LiveCardio;
  index?: number;
  /** Whether there is such a plan is known. */
  known: boolean;
};

/** The plan that the route names. A notification names none: it means the run under way. */
export function useCardioPlan(): ShownPlan {
  const params = useLocalSearchParams<CardioParams>();
  const [running] = useState(() => useCardioRun.getState().run);
  const { loaded, prefs } = useGymData();
  const { hydrated, session, hydrate } = useLive();
  useGymLoad();
  useEffect(() => {
    if (!hydrated) void hydrate();
  }, [hydrated, hydrate]);

  const isNamed = params.plan !== undefined || params.block !== undefined;
  const index = isNamed ? params.block && Number(params.block) : running?.block;
  if (typeof index === 'number') {
    const block = session?.cardio?.[index];
    return { plan: block?.plan, block, index, known: hydrated };
  }
  const plan = isNamed ? findCardioPlan(params.plan, prefs.customCardio) : running?.plan;
  return { plan, known: loaded || plan !== undefined };
}

/** The run of a plan: the one under way if it is that plan's, else one that is yet to start. */
export function useRunOf(plan?: CardioPlan, index?: number) {
  const run = useCardioRun((cardio) => cardio.run);
  const isThis = plan !== undefined && run?.plan.id === plan.id && run.block === index;
  useEffect(() => {
    if (plan && !isThis) useCardioRun.getState().begin(plan, index);
  }, [plan, index, isThis]);
  return isThis ? run : undefined;
}
