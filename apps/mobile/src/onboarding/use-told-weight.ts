import { useEffect, useState } from 'react';

import { onboardingApi } from '@/api/onboarding';

import { DEFAULTS } from './measures';
import { useOnboarding } from './onboarding-store';

/** The pounds that the user told in onboarding, be it on another device. */
export function useToldWeight(): number {
  const here = useOnboarding(({ answers }) => answers.weightLb);
  const [elsewhere, setElsewhere] = useState<number>();
  const isTold = here !== undefined;
  useEffect(() => {
    if (isTold) return;
    onboardingApi.getAnswers().then(
      ({ answers }) => setElsewhere(answers.weightLb),
      // Then the ruler begins at the usual weight.
      () => {},
    );
  }, [isTold]);
  return here ?? elsewhere ?? DEFAULTS.weightLb;
}
