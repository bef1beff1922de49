import { CoachToneSchema, type UpdateProfileRequest } from '../account/profile';
import type { OnboardingAnswer, OnboardingAnswers } from './onboarding-flow';

export interface OnboardingResult {
  profilePatch: UpdateProfileRequest;
  /** The business's website when it is a web address that can be read. */
  websiteUrl?: string;
  /** The first document of the coach's knowledge about the user. */
  profileMarkdown: string;
}

/** An answer as text, or undefined when nothing but blanks was given. */
const textOf = (answer: OnboardingAnswer | undefined) => String(answer ?? '').trim() || undefined;

const lineIf = (label: string, value: string | undefined) => (value ? [`${label} ${value}`] : []);

/** Turns the coach onboarding's answers into a change of the profile and a profile document. */
export function deriveOnboarding(answers: OnboardingAnswers): OnboardingResult {
  const name = textOf(answers.name) ?? '';
  const goal = textOf(answers.bigGoal);
  const focusAreas = [
    ...(answers.wantsFitness === true ? ['Health'] : []),
    ...(answers.struggleFocus === true ? ['Focus'] : []),
  ];
  const coachTone = CoachToneSchema.catch('balanced').parse(answers.coachTone);
  const bestWorkTime = textOf(answers.bestWorkTime);
  const business =
    answers.hasBusiness === true
      ? { name: textOf(answers.businessName), website: textOf(answers.website) }
      : undefined;

  const known = (answer: OnboardingAnswer | undefined) => (answer === 'na' ? undefined : textOf(answer));
  const profileMarkdown = [
    `# About ${name || 'the user'}`,
    '',
    ...lineIf('**Gender:**', known(answers.gender)),
    ...lineIf('**Age:**', known(answers.age)),
    ...lineIf('**Primary goal:**', goal),
    `**Coaching style:** ${coachTone}`,
    ...lineIf('**Best work time:**', bestWorkTime),
    ...(business
      ? ['', '## Business', ...lineIf('- Name:', business.name), ...lineIf('- Website:', business.website)]
      : []),
    ...(focusAreas.length ? ['', `**Focus areas:** ${focusAreas.join(', ')}`] : []),
    ...(answers.struggleFocus === true
      ? ['', 'Struggles with distractions — Focus Lock is a good fit.']
      : []),
  ].join('\n');

  return {
    profilePatch: {
      name,
      goals: goal ? [goal] : [],
      focusAreas,
      coachTone,
      bestWorkTime,
      business,
      onboardingComplete: true,
    },
    websiteUrl: business?.website?.match(/^https?:\/\//) ? business.website : undefined,
    profileMarkdown,
  };
}
