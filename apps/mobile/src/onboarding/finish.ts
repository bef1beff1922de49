import { wantsLifting } from '@brovik/shared';
import { router } from 'expo-router';

import { track } from '@/api/analytics';
import { placesSupported } from '@/focus/places/place-list';
import { healthAvailable } from '@/health/access';
import { useStore } from '@/store';
import { unsentAnswers } from '@/store/onboarding-flag';
import { useUnits } from '@/store/units';

import { useOnboarding } from './onboarding-store';
import { soon } from './soon';
import { FLOW_VERSION } from './spine';
import { sendUnsentAnswers } from './unsent-answers';

/** Tells the account, or a new one, what was answered and that onboarding is done. */
async function tellAccount() {
  await useStore.getState().ensureAccount();
  const { userId, profile, reconcileOnboardingFlag } = useStore.getState();
  if (!userId) return;
  await sendUnsentAnswers();
  await reconcileOnboardingFlag(true, profile?.onboardingComplete ?? false);
}

/** Notes on the device and on the account that onboarding is done. What the account misses it learns later. */
async function markOnboardingDone() {
  const { answers, set } = useOnboarding.getState();
  if (!answers.completedAt) set({ completedAt: new Date().toISOString() });
  await unsentAnswers.write('1');
  await useStore.getState().setFunnelDone();
  await soon(tellAccount());
}

/** Ends the flow for good and lets the user into the app. */
export async function finishOnboarding(outcome = 'completed') {
  await markOnboardingDone();
  const { answers, setStep } = useOnboarding.getState();
  setStep(null);
  void useUnits.getState().loadAgain();
  track('onboarding_completed', { outcome, flow_version: FLOW_VERSION }, { server: true });
  const canSetUpGym = wantsLifting(answers) && (healthAvailable() || placesSupported());
  router.replace(canSetUpGym ? '/gym-setup' : '/lock');
}
