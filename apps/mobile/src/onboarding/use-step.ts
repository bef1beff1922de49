import type { V2Answers } from '@brovik/shared';
import { router, useFocusEffect, useLocalSearchParams, useNavigation } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';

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

const isAnswered = (step: StepId) => answered[step]?.(useOnboarding.getState().answers) !== undefined;

/** A step's answers and its moves through the flow. */
export function useStep(step: StepId) {
  const { answers, facts, set, setFacts, setStep } = useOnboarding();
  const navigation = useNavigation();
  const editing = useLocalSearchParams<{ edit?: string }>().edit === '1';
  const [answeredOnArrival, setAnswered] = useState(() => isAnswered(step));
  const [finishing, setFinishing] = useState(false);

  // Also on the way back: the flow goes on from the step that was seen last, and what was answered there waits.
  useFocusEffect(
    useCallback(() => {
      setAnswered(isAnswered(step));
      if (!editing) setStep(step);
    }, [step, editing, setStep]),
  );
  useEffect(() => {
    track('onboarding_step_viewed', { step, flow_version: FLOW_VERSION, ...(editing && { edit: true }) });
  }, [step, editing]);

  const toPlan = () => (router.canGoBack() ? router.back() : router.replace(stepHref('plan')));

  const next = (patch?: V2Answers, factsPatch?: OnboardingFacts) => {
    // The second press of a double one, or an answer that comes after the user has moved on.
    if (finishing || !navigation.isFocused()) return;
    if (patch) set(patch);
    if (factsPatch) setFacts(factsPatch);
    if (editing) return toPlan();
    const now = useOnboarding.getState();
    const following = nextStep(step, now.answers, now.facts);
    if (following) return router.push(stepHref(following));
    setFinishing(true);
    void finishOnboarding();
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
      if (editing) return toPlan();
      if (router.canGoBack()) return router.back();
      const before = prevStep(step, answers, facts);
      router.replace(before ? stepHref(before) : '/onboarding');
    },
    answeredOnArrival,
    /** The last step has gone on, and the app is about to open. */
    finishing,
    progress: progressOf(step),
  };
}
