/*
 * Checks which sections of plans each target is offered, and that a plan survives the way into an
 * editor's draft and back.
 */
import type { CardioPlan } from '@brovik/shared';
import { expect, test } from 'vitest';

import { planSections } from './cardio-plans';
import { planDraft, plannedOf, secondsStep } from './plan-draft';

const own: CardioPlan = { id: 'own_1', name: 'Ski', type: 'other', minutes: 30 };
const headers = (...of: Parameters<typeof planSections>) => planSections(...of).map(({ header }) => header);

test('each target gets the sections that it can use', () => {
  // No plan has the id "gone", so that entry is dropped and the section shows the other one.
  const program = [
    { planId: 'zone2_run', perWeek: 1 },
    { planId: 'gone', perWeek: 1 },
  ];
  expect(headers('start', [own], program)).toEqual([
    'In your program',
    'Yours',
    'Intervals',
    'Steady',
    'Yoga & mobility',
    'Short warm-ups',
  ]);
  // The program isn't offered its own plans, and "Yours" is empty here, so both headers fall away.
  expect(headers('program', [], program)[0]).toBe('Intervals');
  expect(headers('warmup', [], [], 'bike')).toEqual(['Warm-ups', 'Intervals', 'Steady']);
  // The library has no plan of type "other", which leaves the user's own.
  expect(headers('finisher', [own], [], 'other')).toEqual(['Yours']);
});

test('a draft is the plan of the form that it shows', () => {
  const draft = { ...planDraft(own), name: ' Ski ', cue: ' ' };
  // The name is trimmed and a blank cue is left out, which gives the saved plan again.
  expect(plannedOf(draft)).toEqual(own);
  expect(plannedOf({ ...draft, isSteady: false })).toMatchObject({ intervals: { reps: 4, workSec: 240 } });
  // Steps are 10 seconds at 110 and 30 from 120 on.
  expect([110, 120, 150].map(secondsStep)).toEqual([10, 30, 30]);
});
