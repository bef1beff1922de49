/*
 * Lets the user slide to a goal weight and blocks Continue while `judgeGoal` finds it wrong. The
 * goal is held in pounds; the ruler and the big number show it in the chosen unit.
 */
import { Btn, Ruler } from '@/ui';
import { BigValue, Caption, Step } from '@/ui/onboarding-kit';

import { fromUnit, goalRuler, goalWeight, judgeGoal, onRuler } from '../measures';
import { useStep } from '../use-step';

export function GoalWeightStep() {
  const { answers, set, next, back, progress } = useStep('goal-weight');
  const { weightUnit = 'lb' } = answers;
  // A computed goal stands in until the ruler is moved. Continue passes it on, so an untouched one
  // is kept too.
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
        {...goalRuler(weightUnit)}
        value={onTick}
        onChange={(weight) => set({ goalWeightLb: fromUnit(weight, weightUnit) })}
      />
      <Caption>{text}</Caption>
    </Step>
  );
}
