/*
 * Asks for the training days with a slider from 1 to 7. Each move is stored at once, and the
 * figure on the screen is read back from the store.
 */
import { Btn, Slider } from '@/ui';
import { BigValue, Caption, Step } from '@/ui/onboarding-kit';

import { DEFAULTS } from '../measures';
import { useStep } from '../use-step';

/**
 * The slider starts at 1, so a label's place and its text are the same number.
 */
const LABELS = [1, 4, 7].map((at) => ({ at, text: String(at) }));

export function TrainDaysStep() {
  const { answers, set, next, back, progress } = useStep('train-days');
  // Until the slider is moved, the default is shown but not stored. Continue therefore passes the
  // figure on, which makes a default that was accepted a real answer.
  const { trainDays = DEFAULTS.trainDays } = answers;
  return (
    <Step
      progress={progress}
      onBack={back}
      title={'How many days a week\ncan you train?'}
      footer={<Btn label="Continue" onPress={() => next({ trainDays })} />}
    >
      <BigValue value={trainDays} unit={trainDays === 1 ? 'day' : 'days'} />
      <Slider
        aria-label="Training days a week"
        value={trainDays}
        min={1}
        max={7}
        notches={6}
        labels={LABELS}
        onChange={(days) => set({ trainDays: days })}
      />
      <Caption>Honest beats ambitious. You can raise it later.</Caption>
    </Step>
  );
}
