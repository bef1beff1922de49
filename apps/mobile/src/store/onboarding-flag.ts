import { api } from '@/api/account';
import { followOtherTabs } from '@/native/other-tabs';

import { readStored } from './device-storage';
import { storedTextFor } from './owner';
import { appState } from './state';

const FUNNEL_DONE = 'brovik.funnelDone';
const funnelDone = storedTextFor('guest', FUNNEL_DONE);
/** The onboarding's answers, as far as it went. */
export const ONBOARDING = 'brovik.v2.onboarding';

// Asked on in another tab, the user would replace the plan that was just made.
followOtherTabs(FUNNEL_DONE);

/** Set from the end of onboarding until its answers have reached an account. */
export const unsentAnswers = storedTextFor('guest', 'brovik.v2.onboarding.unsent');
/** Whether somebody has finished onboarding without a connection, and has no account yet. */
export const waitsForAccount = async () => (await unsentAnswers.read(null)) === '1';

/** Whether anyone has finished onboarding on this device. */
export const finishedHere = async () => (await readStored(FUNNEL_DONE)) === '1';
/** Whether this user has. */
export const finishedBy = async (userId: string) => (await funnelDone.read(userId)) === '1';

/** Notes that the user, or the guest, has finished onboarding on this device. */
export async function setFunnelDone() {
  await funnelDone.write('1');
  appState.setState({ funnelDone: true });
}

/** Brings the device's and the account's word on finished onboarding in line. */
export async function reconcileOnboardingFlag(localDone: boolean, serverDone: boolean) {
  if (localDone === serverDone) return;
  try {
    if (serverDone) await setFunnelDone();
    else await api.updateProfile({ onboardingComplete: true });
  } catch (error) {
    console.warn('[store] onboarding flag reconcile failed:', error);
  }
}
