/*
 * Computes a plan from the onboarding answers on every render and shows it with the answers behind
 * it. The store is the one source: the targets card writes to it through set, the rows open
 * earlier steps in edit mode, and either way the changed answers come back as a new plan. Two
 * effects stand beside this. One settles the account on mount and then either leaves for home or
 * syncs the answers, the other fits the goal weight to the body weight whenever the step gets
 * focus.
 */
import {
  comingDate,
  computePlan,
  dotted,
  type V2Answers,
  type V2Plan,
  v2IsLeastKcal,
  wantsBody,
  wantsLifting,
  wantsPhone,
} from '@brovik/shared';
import { router, useFocusEffect } from 'expo-router';
import { useCallback, useEffect } from 'react';

import { PlanSources } from '@/sources/plan-sources';
import { useStore } from '@/store';
import { Btn, Group, Row, T } from '@/ui';
import { Rise, Step } from '@/ui/onboarding-kit';

import { DEFAULTS, heightText, hm, hoursText, onRuler, refitGoal, SPLIT_LABEL, toUnit } from '../measures';
import { useOnboarding } from '../onboarding-store';
import type { StepId } from '../spine';
import { editHref, useStep } from '../use-step';
import { GoalCurve } from './goal-curve';
import { TargetsCard } from './targets-card';

/** Who had signed out here and started offline gets this device's account back only now: its own plan stays. */
async function tellAnswers() {
  // The store is read only after this has ended, because the user and the profile may have just
  // come with it.
  await useStore.getState().ensureAccount();
  const { userId, profile } = useStore.getState();
  // This check has to come before the sync, which would otherwise send this device's answers to an
  // account that has a plan. Without a user, as when still offline, neither branch runs and the
  // answers wait in the store.
  if (profile?.onboardingComplete) router.replace('/');
  else if (userId) await useOnboarding.getState().sync();
}

/** The plan that the answers lead to. All of it can be changed here. */
export function PlanStep() {
  const { answers, set, next, back, progress } = useStep('plan');
  // Runs once per mount, not after each change. The void drops the promise, as an effect may
  // return nothing but a cleanup function.
  useEffect(() => void tellAnswers(), []);
  // A weight that was changed and left with Back may lie beyond the goal by now.
  useFocusEffect(
    useCallback(() => {
      // Read afresh at each focus: the callback is made once, so answers taken from the render
      // around it would be those of the first one.
      const { answers, set } = useOnboarding.getState();
      const goalWeightLb = refitGoal(answers);
      // Written only when it differs, so a plain return to the plan leaves the store alone. A goal
      // of 160 lb with a weight cut to 80 becomes 70 when losing.
      if (goalWeightLb !== answers.goalWeightLb) set({ goalWeightLb });
    }, []),
  );
  const computed = computePlan(answers);
  // At the least energy that is planned, the pace no longer decides the intake, so no date is
  // promised. The row and the curve both take the date from this copy and lose it together.
  const plan = v2IsLeastKcal(answers, computed) ? { ...computed, targetDate: undefined } : computed;
  const { bodyGoal = 'maintain', weightLb = DEFAULTS.weightLb, goalWeightLb, weightUnit = 'lb' } = answers;
  // Being a const built on other consts, this also narrows the types below: GoalCurve gets a goal
  // of lose or gain and a weight that is a number.
  const hasGoal = wantsBody(answers) && bodyGoal !== 'maintain' && goalWeightLb !== undefined;
  return (
    <Step
      progress={progress}
      onBack={back}
      title="Your plan"
      sub="Built from your answers."
      gap={16}
      footer={<Btn label="Looks right" onPress={() => next()} />}
    >
      {wantsBody(answers) && (
        <Rise delay={160}>
          <TargetsCard answers={answers} plan={plan} set={set} />
        </Rise>
      )}
      <Rise delay={200}>
        <Answers answers={answers} plan={plan} />
      </Rise>
      {hasGoal && (
        <Rise delay={240}>
          <GoalCurve
            bodyGoal={bodyGoal}
            weightLb={weightLb}
            goalWeightLb={goalWeightLb}
            unit={weightUnit}
            targetDate={plan.targetDate}
          />
        </Rise>
      )}
      {(wantsBody(answers) || wantsLifting(answers)) && (
        <Rise delay={280}>
          <PlanSources />
        </Rise>
      )}
    </Step>
  );
}

/**
 * Gives back a handler, so the push waits for the press. Pushing keeps the plan beneath the opened
 * step, which returns to it with a plain back.
 */
const edit = (step: StepId) => () => router.push(editHref(step));

/**
 * Age, height and weight fall back to the defaults when they were not told. Sex has no default and
 * is simply passed on as undefined.
 */
const aboutText = ({ sex, heightUnit, weightUnit = 'lb', ...answers }: V2Answers) => {
  const { age, heightIn, weightLb } = { ...DEFAULTS, ...answers };
  return dotted(
    sex && (sex === 'male' ? 'Male' : 'Female'),
    age,
    heightText(heightIn, heightUnit),
    `${onRuler(weightLb, weightUnit)} ${weightUnit}`,
  );
};

const Rate = ({ value, per }: { value: string | number; per: string }) => (
  <T num>
    {value}
    <T muted> / {per}</T>
  </T>
);

/** The questions behind the plan. Each opens to be answered anew. */
function Answers({ answers, plan }: { answers: V2Answers; plan: V2Plan }) {
  // The told hours also cap the phone goal below, which is the smaller of the plan's minutes and
  // the hours times 60. Somebody at 5 h a day is thus never shown a goal above 300 minutes.
  const { bodyGoal, goalWeightLb, weightUnit = 'lb', split, phoneHours = DEFAULTS.phoneHours } = answers;
  const hasBody = wantsBody(answers);
  const hasLifts = wantsLifting(answers);
  return (
    <Group>
      {hasBody && bodyGoal !== 'maintain' && goalWeightLb !== undefined && (
        <Row
          icon="trend"
          label="Goal weight"
          sub={plan.targetDate && `By ${comingDate(plan.targetDate)}`}
          value={`${toUnit(goalWeightLb, weightUnit)} ${weightUnit}`}
          onPress={edit('goal-weight')}
        />
      )}
      {(hasBody || hasLifts) && (
        <Row icon="user" label="About you" sub={aboutText(answers)} onPress={edit('about')} />
      )}
      {hasLifts && (
        <Row
          icon="dumbbell"
          label="Workouts"
          value={<Rate value={plan.workoutsPerWeek} per="week" />}
          onPress={edit('train-days')}
        />
      )}
      {hasLifts && (
        <Row
          icon="list"
          label="Program"
          value={split ? SPLIT_LABEL[split] : 'Pick one'}
          onPress={edit('split')}
        />
      )}
      {wantsPhone(answers) && (
        <Row
          icon="phone"
          label="Phone goal"
          sub={`From your ${hoursText(phoneHours)} h a day.`}
          value={<Rate value={hm(Math.min(plan.phoneCapMin, phoneHours * 60))} per="day" />}
          onPress={edit('hours')}
        />
      )}
    </Group>
  );
}
