/*
 * Pins which steps of the onboarding show for given answers, and how moving on, going back and
 * resuming treat those that do not. The expected lists are written out in full, so a step that is
 * added, moved or hidden shows up here.
 */
import type { V2Answers } from '@brovik/shared';
import { expect, test } from 'vitest';

import history from './flow-history.json';
import {
  FLOW_VERSION,
  nextStep,
  type OnboardingFacts,
  prevStep,
  progressOf,
  resumeStep,
  SPINE,
  visibleSteps,
} from './spine';

// The first two rows differ by what brings in a step: an approved screen time adds apps, and
// owning a Block adds pair.
test.each<[string, V2Answers, OnboardingFacts, string]>([
  [
    'less phone time',
    { goals: ['phone'] },
    { screenTime: 'approved' },
    'goals hours reflection screen-time apps plan verav photo',
  ],
  [
    'with a Block',
    { goals: ['phone'], hasVerav: true },
    {},
    'goals hours reflection screen-time plan verav pair photo',
  ],
  ['leaner, undecided', { goals: ['leaner'] }, {}, 'goals about body-goal plan verav photo'],
  [
    'leaner, losing',
    { goals: ['leaner'], bodyGoal: 'lose' },
    {},
    'goals about body-goal goal-weight plan verav photo',
  ],
  [
    'stronger, holding the weight',
    { goals: ['stronger'], bodyGoal: 'maintain' },
    {},
    'goals train-days split about body-goal plan verav photo',
  ],
])('the steps for %s', (_name, answers, facts, steps) => {
  expect(visibleSteps(answers, facts).join(' ')).toBe(steps);
});

test('going on and back skips what does not show', () => {
  const answers: V2Answers = { goals: ['phone'], hasVerav: false };
  expect(nextStep('welcome', answers)).toBe('goals');
  // With hasVerav false the pair step is passed over.
  expect(nextStep('verav', answers)).toBe('photo');
  expect(nextStep('photo', answers)).toBeNull();
  // No facts are given, so apps is hidden and the way back from plan ends at screen-time.
  expect(prevStep('plan', answers)).toBe('screen-time');
  expect(prevStep('goals', answers)).toBeNull();
  // Progress is the place among 15 counted steps, so plan as the eleventh gives 11 / 15; welcome
  // is not among them and gives 1.
  expect([progressOf('goals'), progressOf('plan'), progressOf('welcome')]).toEqual([1 / 15, 11 / 15, 1]);
});

// A saved step that does not show is exchanged for one that does: apps without approval goes on to
// plan, not back to screen-time. Null means there is nothing to resume.
test.each<[string, V2Answers, string | null]>([
  ['weight', { goals: ['stronger'] }, 'about'],
  ['weight', { goals: ['phone'] }, 'screen-time'],
  ['apps', { goals: ['phone'] }, 'plan'],
  ['screen-total', {}, null],
  ['no-such-step', {}, null],
])('a flow left at %s with %j goes on at %s', (saved, answers, step) => {
  expect(resumeStep(saved, answers)).toBe(step);
});

test('the history of the flow ends with the steps of now', () => {
  // A changed SPINE fails here until the history ends with an entry that has the same steps and
  // the current version.
  expect(history.versions.at(-1)).toMatchObject({ version: FLOW_VERSION, steps: SPINE });
});
