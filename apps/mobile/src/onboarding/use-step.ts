import type { V2Answers } from '@brovik/shared';
import { router, useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';

import { track } from '@/api/analytics';

import { finishOnboarding } from './finish';
import { useOnboarding } from './onboarding-store';
import {
  FLOW_VERSION,
  nextStep,
  type OnboardingFacts,
  prevStep,
  progressOf,
  type StepId,
  stepHref,
} from './spine';

/** Opens a step from the plan's summary, to change one answer. */
export const editHref = (step: StepId) => `${stepHref(step)}?edit=1` as const;

// These steps go on by themselves at the first answer.
const answered: Partial<Record<StepId, (answers: V2Answers) => unknown>> = {
  split: ({ split }) => split,
  'body-goal': ({ bodyGoal }) => bodyGoal,
  verav: ({ hasVerav }) => hasVerav,
};

/** A step's answers and its moves through the flow. */
export function useStep(step: StepId) {
  const { answers, facts, set, setFacts, setStep } = useOnboarding();
  const editing = useLocalSearchParams<{ edit?: string }>().edit === '1';
  const [answeredOnArrival] = useState(() => answered[step]?.(answers) !== undefined);

  useEffect(() => {
    if (!editing) setStep(step);
    track('onboarding_step_viewed', { step, flow_version: FLOW_VERSION, ...(editing && { edit: true }) });
  }, [step, editing, setStep]);

  const next = (patch?: V2Answers, factsPatch?: OnboardingFacts) => {
    if (patch) set(patch);
    if (factsPatch) setFacts(factsPatch);
    if (editing && router.canGoBack()) return router.back();
    const now = useOnboarding.getState();
    const following = nextStep(step, now.answers, now.facts);
    if (following) router.push(stepHref(following));
    else void finishOnboarding();
  };

  return {
    answers,
    facts,
    set,
    setFacts,
    next,
    /** For a step that one tap answers: the first answer goes on, a later one only changes it. */
    pick: (patch: V2Answers) => (answeredOnArrival ? set(patch) : next(patch)),
    back: () => {
      if (router.canGoBack()) return router.back();
      const before = prevStep(step, answers, facts);
      router.replace(before ? stepHref(before) : '/onboarding');
    },
    answeredOnArrival,
    progress: progressOf(step),
  };
}
