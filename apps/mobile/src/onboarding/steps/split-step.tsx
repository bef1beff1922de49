/*
 * Offers the training splits, with texts and a recommendation that follow from the number of
 * training days. A tap stores the split together with whether the app builds the plan or only
 * tracks it. The first answer goes on by itself. On a later visit a tap only changes the choice,
 * so a Continue button appears to go on with.
 */
import { counted, type Split } from '@brovik/shared';

import { Btn, type IconName, Option, Pill } from '@/ui';
import { Caption, Stagger, Step } from '@/ui/onboarding-kit';

import { DEFAULTS } from '../measures';
import { useStep } from '../use-step';

/**
 * The least is the number of days from which the split comes round to each muscle twice: 4 for two
 * kinds of day, 6 for three. Below it the other text is used, so push, pull and legs on 5 days
 * promises more volume instead.
 */
const twiceFrom = (least: number, days: number, other: string) =>
  days >= least ? 'each muscle at least twice a week' : other;

const SPLITS: { split: Split; icon: IconName; title: string; sub: (days: number) => string }[] = [
  {
    split: 'upper_lower',
    icon: 'dumbbell',
    title: 'Upper / Lower',
    // From 4 days each muscle gets its two sessions. On 2 or 3 days it is about one, and on a
    // single day the halves take turns by the week.
    sub: (days) =>
      `Upper and lower days in turn · ${twiceFrom(4, days, `each muscle ${days > 1 ? 'about once a week' : 'every other week'}`)}`,
  },
  {
    split: 'ppl',
    icon: 'dumbbell',
    title: 'Push / Pull / Legs',
    sub: (days) => `Push, pull and leg days in turn · ${twiceFrom(6, days, 'more volume per session')}`,
  },
  {
    split: 'full_body',
    icon: 'dumbbell',
    title: 'Full body',
    sub: () => 'The whole body every session · simplest to stick to',
  },
  {
    split: 'custom',
    icon: 'list',
    title: 'My own split',
    sub: () => 'I already have a plan · just track my exercises',
  },
];

/**
 * Up to 3 days give full body, 4 and 5 upper and lower, 6 and 7 push, pull and legs. The limits
 * match those in the texts above, so the recommended split is never one that falls short of twice
 * a week there. The user's own split is not recommended.
 */
const recommended = (days: number): Split => (days <= 3 ? 'full_body' : days >= 6 ? 'ppl' : 'upper_lower');

export function SplitStep() {
  const { answers, next, pick, back, answeredOnArrival, progress } = useStep('split');
  // The default only fills in the texts and the badge here and is not stored.
  const { trainDays = DEFAULTS.trainDays } = answers;
  return (
    <Step
      progress={progress}
      onBack={back}
      title="Pick a split"
      sub={`For ${counted(trainDays, 'day')} a week.`}
      footer={answeredOnArrival && <Btn label="Continue" onPress={() => next()} />}
    >
      <Stagger>
        {SPLITS.map(({ split, icon, title, sub }) => (
          <Option
            key={split}
            icon={icon}
            title={title}
            sub={sub(trainDays)}
            on={answers.split === split}
            badge={split === recommended(trainDays) && <Pill label="Recommended" />}
            onPress={() => pick({ split, hasPlan: split === 'custom' ? 'track' : 'build' })}
          />
        ))}
      </Stagger>
      <Caption>Tap one. You can swap it in Gym › Program.</Caption>
    </Step>
  );
}
