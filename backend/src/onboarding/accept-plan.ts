import { isDeepStrictEqual } from 'node:util';
import {
  computePlan,
  NutritionSettingsSchema,
  type V2Answers,
  v2DefaultPace,
  wantsBody,
} from '@brovik/shared';
import type { z } from 'zod';
import type { Context } from '../context';
import { kind } from '../store/records';

const TargetsSchema = NutritionSettingsSchema.pick({
  kcalTarget: true,
  proteinTargetG: true,
  carbsTargetG: true,
  fatTargetG: true,
  goalRateLbPerWk: true,
});
/** The targets that the answers have set last. */
const GIVEN = kind('onboarding-targets', TargetsSchema);

function weeklyRate({ bodyGoal = 'maintain', paceLbPerWeek = v2DefaultPace(bodyGoal) }: V2Answers): number {
  if (bodyGoal === 'maintain') return 0;
  return bodyGoal === 'lose' ? -paceLbPerWeek : paceLbPerWeek;
}

/** The app works them out until the user sets them. They are named to replace what an earlier plan had set. */
const AUTOMATIC = { carbsTargetG: undefined, fatTargetG: undefined };
/** For who wants to change nothing about their body. */
const USUAL = { ...TargetsSchema.parse({}), ...AUTOMATIC, goalRateLbPerWk: 0 };

function targetsOf(answers: V2Answers, now: Date): z.output<typeof TargetsSchema> {
  if (!wantsBody(answers)) return USUAL;
  const plan = computePlan(answers, now);
  return {
    kcalTarget: plan.kcal,
    proteinTargetG: plan.proteinG,
    ...AUTOMATIC,
    goalRateLbPerWk: weeklyRate(answers),
  };
}

/** Makes the plan's figures the account's targets, until the user sets any of them. */
export function acceptPlan({ records, nutrition, now }: Context, userId: string, answers: V2Answers) {
  if (wantsBody(answers) && answers.weightLb === undefined) return;
  const account = records.of(userId);
  const given = account.get(GIVEN) ?? TargetsSchema.parse({});
  if (!isDeepStrictEqual(TargetsSchema.parse(nutrition.settings(userId)), given)) return;

  const targets = targetsOf(answers, new Date(now()));
  account.put(GIVEN, targets);
  nutrition.changeSettings(userId, targets);
}
