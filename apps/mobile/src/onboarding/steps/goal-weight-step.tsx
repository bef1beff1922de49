import { roundTo, type V2Answers } from '@brovik/shared';

import { Btn, Ruler } from '@/ui';
import { BigValue, Caption, Step } from '@/ui/onboarding-kit';

import { DEFAULTS, fromUnit, goalWeight, leadsTo, onRuler, toUnit, WEIGHT_RULER } from '../measures';
import { useStep } from '../use-step';

/** From this share of the weight on, a change is a big one. */
const BIG_CHANGE = 0.25;

/** What to say of a goal weight; `wrong` where it lies on the other side of today's weight. */
export function judgeGoal(answers: V2Answers, goalLb: number): { wrong: boolean; text: string } {
  const { bodyGoal, weightLb = DEFAULTS.weightLb, weightUnit = 'lb' } = answers;
  const gaining = bodyGoal === 'gain';
  if (!leadsTo(gaining ? 'gain' : 'lose', weightLb, goalLb))
    return { wrong: true, text: `That's not ${gaining ? 'above' : 'below'} where you are now.` };
  const gap = roundTo(Math.abs(weightLb - goalLb), 1);
  const change = `${toUnit(gap, weightUnit)} ${weightUnit}`;
  const text =
    gap / weightLb > BIG_CHANGE
      ? `${change} is a big change. A closer goal first sticks better.`
      : `${change} to ${gaining ? 'gain' : 'lose'}. That's a real goal, not a fantasy.`;
  return { wrong: false, text };
}

export function GoalWeightStep() {
  const { answers, set, next, back, progress } = useStep('goal-weight');
  const { weightUnit = 'lb' } = answers;
  const goalWeightLb = answers.goalWeightLb ?? goalWeight(answers);
  const { wrong, text } = judgeGoal(answers, goalWeightLb);
  const onTick = onRuler(goalWeightLb, weightUnit);
  return (
    <Step
      progress={progress}
      onBack={back}
      title={'Where do you want\nto be?'}
      footer={<Btn label="Continue" disabled={wrong} onPress={() => next({ goalWeightLb })} />}
    >
      <BigValue value={onTick} unit={weightUnit} />
      <Ruler
        key={weightUnit}
        aria-label="Goal weight"
        {...WEIGHT_RULER[weightUnit]}
        value={onTick}
        onChange={(weight) => set({ goalWeightLb: fromUnit(weight, weightUnit) })}
      />
      <Caption>{text}</Caption>
    </Step>
  );
}
