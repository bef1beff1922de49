import { router } from 'expo-router';

import { track } from '@/api/analytics';
import { useStore } from '@/store';

import { useOnboarding } from './onboarding-store';
import { FLOW_VERSION } from './spine';

/** Notes on the device and on the account that onboarding is done. */
export async function markOnboardingDone() {
  const onboarding = useOnboarding.getState();
  if (!onboarding.answers.completedAt) onboarding.set({ completedAt: new Date().toISOString() });
  await onboarding.sync();
  const { setFunnelDone, reconcileOnboardingFlag, profile } = useStore.getState();
  await setFunnelDone();
  await reconcileOnboardingFlag(true, profile?.onboardingComplete ?? false);
}

/** Ends the flow for good and lets the user into the app. */
export async function finishOnboarding(outcome?: string) {
  await markOnboardingDone();
  useOnboarding.getState().setStep(null);
  track(
    'onboarding_completed',
    { outcome: outcome ?? 'completed', flow_version: FLOW_VERSION },
    { server: true },
  );
  router.replace('/lock');
}
