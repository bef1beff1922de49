/*
 * Asks which way the body weight should go and hands the choice to `pick`. Losing and gaining lead
 * to the `goal-weight` step, while the spine leaves that out for 'maintain'.
 */
import type { BodyGoal } from '@brovik/shared';

import { Btn, type IconName, Option } from '@/ui';
import { Stagger, Step } from '@/ui/onboarding-kit';

import { changeBodyGoal } from '../measures';
import { useStep } from '../use-step';

/**
 * Everything but `goal` is spread into the Option as its props; `goal` is the key and the value
 * compared with the answer.
 */
const GOALS: { goal: BodyGoal; icon: IconName; title: string; sub: string }[] = [
  { goal: 'lose', icon: 'trend', title: 'Lose fat', sub: 'Keep strength, drop the weight' },
  { goal: 'maintain', icon: 'activity', title: 'Maintain', sub: 'Hold weight, get stronger' },
  { goal: 'gain', icon: 'dumbbell', title: 'Gain muscle', sub: 'Eat up, lift heavy' },
];

export function BodyGoalStep() {
  const { answers, next, pick, back, answeredOnArrival, progress } = useStep('body-goal');
  return (
    <Step
      progress={progress}
      onBack={back}
      title={"What's the goal\nfor your body?"}
      footer={answeredOnArrival && <Btn label="Continue" onPress={() => next()} />}
    >
      <Stagger>
        {GOALS.map(({ goal, ...option }) => (
          <Option
            key={goal}
            {...option}
            on={answers.bodyGoal === goal}
            onPress={() => pick(changeBodyGoal(answers, goal))}
          />
        ))}
      </Stagger>
    </Step>
  );
}
