/*
 * Requests Screen Time access and keeps the outcome as a fact of the onboarding. Approval,
 * refusal, a failed request and a device without support each end in a word that is handed to
 * next, so a no does not hold up the flow.
 */
import { useState } from 'react';

import { AppBlocker } from '@/native/app-blocker';
import { Btn, Card, T } from '@/ui';
import { Caption, Rise, Step } from '@/ui/onboarding-kit';

import { useStep } from '../use-step';

/** Asks the system for leave to block apps. Every answer goes on. */
async function askForScreenTime(): Promise<string> {
  // Checked first, so that no request is made where there is nothing to ask.
  if (!AppBlocker.isSupported()) return 'unavailable';
  // A request that fails counts as a refusal. The caller then needs no catch, and its button stops
  // loading.
  const answer = await AppBlocker.requestAuthorization().catch(() => 'denied');
  // Folds whatever else may come back into a refusal, so the result is one of three words.
  return ['approved', 'unavailable'].includes(answer) ? answer : 'denied';
}

export function ScreenTimeStep() {
  const { next, back, progress } = useStep('screen-time');
  const [asking, setAsking] = useState(false);
  const ask = async () => {
    setAsking(true);
    const screenTime = await askForScreenTime();
    setAsking(false);
    // The outcome belongs to the facts, the second argument, and not to the answers. If the user
    // has left the step while the question was open, next ignores the call and stores nothing.
    next(undefined, { screenTime });
  };
  return (
    <Step
      progress={progress}
      onBack={back}
      title={'This is what makes\nthe lock real'}
      sub="Brovik asks iOS for Screen Time access. It's the only way an app can block another app."
      footer={<Btn label="Continue" loading={asking} onPress={ask} />}
    >
      <Rise delay={160}>
        <Card level={2} style={{ gap: 8 }}>
          <T v="h3">You pick the apps. Brovik blocks them while you're locked in, and only then.</T>
          <T v="sub" muted>
            {AppBlocker.isSupported()
              ? 'iOS asks you next. You can change it any time in Settings.'
              : 'iOS asks you once you open the Brovik app on your iPhone.'}
          </T>
        </Card>
      </Rise>
      <Caption>Brovik never sees which apps you open on your phone. Apple keeps that private.</Caption>
    </Step>
  );
}
