/*
 * Lets the user pick one or more goals, which decide what later steps ask. Each tap writes the
 * goals and the activities that follow from them in one `set`, so the two agree even if Continue
 * is never pressed. Continue needs at least one goal.
 */
import { type Goal, toggled, type V2Answers } from '@brovik/shared';

import { Btn, type IconName } from '@/ui';
import { Rise, Step, Tile, Tiles } from '@/ui/onboarding-kit';

import { useStep } from '../use-step';

const GOALS: { goal: Goal; icon: IconName; title: string; sub: string }[] = [
  { goal: 'phone', icon: 'lock', title: 'Less phone', sub: 'Lock apps with a Block' },
  { goal: 'stronger', icon: 'dumbbell', title: 'Stronger', sub: 'Track lifts, hit PRs' },
  { goal: 'leaner', icon: 'flame', title: 'Leaner', sub: 'Calories that add up' },
  { goal: 'prep', icon: 'chef', title: 'Prep meals', sub: 'Dinners planned to your budget' },
];

/** Whoever wants to get stronger lifts. */
function activitiesOf({ goals = [], activities = [] }: V2Answers): V2Answers['activities'] {
  // Lifting is taken out first and put back in front only for 'stronger', so it can't appear
  // twice. Without that goal, ['lifting', 'running'] becomes ['running'].
  const others = activities.filter((activity) => activity !== 'lifting');
  return goals.includes('stronger') ? ['lifting', ...others] : others;
}

export function GoalsStep() {
  const { answers, set, next, back, progress } = useStep('goals');
  const { goals = [], activities } = answers;
  // Both at once: a browser's Forward leads on without a press of Continue.
  const toggle = (goal: Goal) => {
    // `goals` still holds the list of this render, so the activities have to be worked out from
    // `chosen`.
    const chosen = toggled(goals, goal);
    set({ goals: chosen, activities: activitiesOf({ goals: chosen, activities }) });
  };
  return (
    <Step
      progress={progress}
      onBack={back}
      title="What do you want to change?"
      sub="Pick everything that applies. Brovik asks about what you pick."
      footer={<Btn label="Continue" disabled={goals.length === 0} onPress={() => next()} />}
    >
      <Rise delay={160}>
        <Tiles>
          {GOALS.map(({ goal, ...tile }) => (
            <Tile key={goal} {...tile} on={goals.includes(goal)} onPress={() => toggle(goal)} />
          ))}
        </Tiles>
      </Rise>
    </Step>
  );
}
