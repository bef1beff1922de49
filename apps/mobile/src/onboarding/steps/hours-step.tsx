/*
 * Asks for a guess at the daily hours on the phone, from 0 to 12 in half hours, and keeps it in
 * the answers as the slider moves.
 */
import { AppBlocker } from '@/native/app-blocker';
import { Btn, Slider } from '@/ui';
import { BigValue, Caption, Step } from '@/ui/onboarding-kit';

import { DEFAULTS, hoursText } from '../measures';
import { useStep } from '../use-step';

const LABELS = [0, 6, 12].map((at) => ({ at, text: String(at) }));

export function HoursStep() {
  const { answers, set, next, back, progress } = useStep('hours');
  // The default goes to `next` on Continue, so somebody who leaves the slider alone still gives an
  // answer.
  const { phoneHours = DEFAULTS.phoneHours } = answers;
  // Twelve notches over twelve hours make one for each hour, with a half-hour stop between two.
  return (
    <Step
      progress={progress}
      onBack={back}
      title={'How many hours a day\non your phone?'}
      footer={<Btn label="Continue" onPress={() => next({ phoneHours })} />}
    >
      <BigValue value={hoursText(phoneHours)} unit="h" />
      <Slider
        aria-label="Hours a day on your phone"
        value={phoneHours}
        min={0}
        max={12}
        step={0.5}
        notches={12}
        labels={LABELS}
        onChange={(hours) => set({ phoneHours: hours })}
      />
      <Caption>
        {`A guess is fine.${AppBlocker.isSupported() ? " We'll read Screen Time once you allow it." : ''}`}
      </Caption>
    </Step>
  );
}
