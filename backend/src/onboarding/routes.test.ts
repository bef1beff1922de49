/*
 * Runs the onboarding answers through a real test backend and checks what they do to the nutrition
 * targets and the gym program. Each test signs in a newcomer, sends answers one or more times, and
 * reads the results back through the public routes. The tests share one backend, so they rely on
 * separate accounts to stay apart.
 */
import type { GymSummary, NutritionSettings, V2Answers } from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;
beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

/**
 * A complete set of body answers without a pace, so the default pace for losing applies. Tests
 * spread it and change single fields, since each PUT stores the answers as a whole.
 */
const losing: V2Answers = {
  goals: ['stronger'],
  sex: 'male',
  weightLb: 180,
  heightIn: 70,
  age: 30,
  bodyGoal: 'lose',
  goalWeightLb: 165,
  split: 'ppl',
  trainDays: 5,
};

async function newcomer() {
  const { call } = await backend.signIn();
  return {
    call,
    answer: (answers: V2Answers) => call('PUT /v2/onboarding/answers', { flowVersion: 6, ...answers }),
    targets: async () => (await call<NutritionSettings>('GET /nutrition/settings')).body,
    program: async () => (await call<GymSummary>('GET /v2/gym/summary')).body.program?.programId,
  };
}

test('food and gym follow the plan, also when its answers change', async () => {
  const { call, answer, targets, program } = await newcomer();
  await answer(losing);
  const first = await targets();
  expect(first).toMatchObject({ kcalTarget: 2080, proteinTargetG: 165, goalRateLbPerWk: -0.75 });
  // These go with the calories until the user sets them.
  expect([first.carbsTargetG, first.fatTargetG]).toEqual([undefined, undefined]);
  expect(await program()).toBe('ppl');
  expect((await call<GymSummary>('GET /v2/gym/summary')).body.program?.daysPerWeek).toBe(5);

  // An explicit pace replaces the default, and gaining keeps it positive, where losing turned 0.75
  // into -0.75.
  await answer({ ...losing, bodyGoal: 'gain', goalWeightLb: 190, paceLbPerWeek: 0.25, split: 'full_body' });
  expect(await targets()).toMatchObject({ proteinTargetG: 190, goalRateLbPerWk: 0.25 });
  expect(await program()).toBe('full_body');
  // With a split of its own making, the account follows no ready program.
  await answer({ ...losing, split: 'custom' });
  expect(await program()).toBeUndefined();
});

test('a goal that is taken back takes its targets and its program with it', async () => {
  const { answer, targets, program } = await newcomer();
  await answer(losing);
  // Without a body goal the usual targets return, though the body answers are still sent along.
  await answer({ ...losing, goals: ['phone'] });
  const { kcalTarget, carbsTargetG } = await targets();
  expect([kcalTarget, carbsTargetG, await program()]).toEqual([2500, undefined, undefined]);
});

test('what the user has set since stays', async () => {
  const { call, answer, targets, program } = await newcomer();
  await answer(losing);
  // Water isn't among the targets that are compared with the last plan, so changing it doesn't
  // stop later answers from setting calories.
  await call('PUT /nutrition/settings', { waterGoalOz: 80 });
  await answer({ ...losing, age: 50 });
  expect(await targets()).toMatchObject({ kcalTarget: 1940, waterGoalOz: 80 });

  // Now the calories differ from what the plan last gave, so the next answers leave every target
  // as it is. The program that the user picked stays too.
  await call('PUT /nutrition/settings', { kcalTarget: 2222 });
  await call('PUT /v2/gym/program', { programId: 'upper_lower', startedOn: '2026-06-01' });
  await answer({ ...losing, split: 'full_body' });
  expect([(await targets()).kcalTarget, await program()]).toEqual([2222, 'upper_lower']);
});

test('who asks for less phone time only keeps the usual targets, and is given no goal for their weight', async () => {
  const { answer, targets } = await newcomer();
  await answer({ goals: ['phone'], phoneHours: 6 });
  expect(await targets()).toMatchObject({ kcalTarget: 2500, proteinTargetG: 200, goalRateLbPerWk: 0 });
});
