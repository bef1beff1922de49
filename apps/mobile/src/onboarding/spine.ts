import { type V2Answers, wantsBody, wantsLifting, wantsPhone } from '@brovik/shared';

import { AppBlocker } from '@/native/app-blocker';

/** Grows whenever the steps, their order or their content change (see flow-history.json). */
export const FLOW_VERSION = 6;

/** Every step of the onboarding in its fixed order. */
export const SPINE = [
  'goals',
  'hours',
  'reflection',
  'train-days',
  'split',
  'about',
  'body-goal',
  'goal-weight',
  'screen-time',
  'apps',
  'plan',
  'verav',
  'pair',
  'photo',
  'screen-total',
] as const;

export type StepId = (typeof SPINE)[number];

/** What the flow knows about the device, beside the user's answers. */
export interface OnboardingFacts {
  /** How the question for screen-time access ended. */
  screenTime?: string;
}

const conditions: Partial<Record<StepId, (answers: V2Answers, facts: OnboardingFacts) => boolean>> = {
  hours: wantsPhone,
  reflection: wantsPhone,
  'train-days': wantsLifting,
  split: wantsLifting,
  about: (answers) => wantsLifting(answers) || wantsBody(answers),
  'body-goal': wantsBody,
  'goal-weight': (answers) =>
    wantsBody(answers) && answers.bodyGoal !== undefined && answers.bodyGoal !== 'maintain',
  'screen-time': wantsPhone,
  apps: (answers, facts) => wantsPhone(answers) && facts.screenTime === 'approved',
  pair: (answers) => answers.hasVerav === true,
  'screen-total': () => AppBlocker.canCountScreenTime(),
};

const positionOf = (id: string) => (SPINE as readonly string[]).indexOf(id);

export const isShown = (step: StepId, answers: V2Answers, facts: OnboardingFacts = {}) =>
  conditions[step]?.(answers, facts) ?? true;

export const visibleSteps = (answers: V2Answers, facts: OnboardingFacts = {}) =>
  SPINE.filter((step) => isShown(step, answers, facts));

/** The next step to show after this one; after the welcome, or any name the flow doesn't know, the first. */
export const nextStep = (after: string, answers: V2Answers, facts: OnboardingFacts = {}): StepId | null =>
  SPINE.slice(positionOf(after) + 1).find((step) => isShown(step, answers, facts)) ?? null;

export function prevStep(before: string, answers: V2Answers, facts: OnboardingFacts = {}): StepId | null {
  const earlier = SPINE.slice(0, Math.max(0, positionOf(before)));
  return earlier.findLast((step) => isShown(step, answers, facts)) ?? null;
}

/** How much of the way is done, counting skipped steps too. */
export function progressOf(step: string): number {
  const position = positionOf(step);
  return position < 0 ? 1 : Math.max(0.04, (position + 1) / SPINE.length);
}

/** Steps of earlier versions, and where somebody who stopped there goes on. */
const MOVED: Readonly<Record<string, StepId | undefined>> = {
  activities: 'train-days',
  'have-plan': 'split',
  figure: 'about',
  weight: 'about',
  height: 'about',
  age: 'about',
  pace: 'plan',
  physique: 'plan',
  'activity-level': 'plan',
  notifications: 'plan',
  health: 'plan',
  save: 'plan',
  prep: 'screen-time',
  'first-lock': 'screen-time',
};

/** The step at which a flow goes on that was left at `saved`; always one that shows now. */
export function resumeStep(
  saved: string | null | undefined,
  answers: V2Answers,
  facts: OnboardingFacts = {},
): StepId | null {
  const step = SPINE.find((id) => id === saved) ?? MOVED[saved ?? ''];
  if (!step) return null;
  return isShown(step, answers, facts) ? step : nextStep(step, answers, facts);
}

export const stepHref = (step: StepId) => `/onboarding/${step}`;
