import AsyncStorage from '@react-native-async-storage/async-storage';

import { api } from '@/api/account';

import { appState } from './state';

export const FUNNEL_DONE = 'brovik.funnelDone';
/** The onboarding's answers, as far as it went. */
export const ONBOARDING = 'brovik.v2.onboarding';

/** Notes that onboarding was finished on this device. */
export async function setFunnelDone() {
  await AsyncStorage.setItem(FUNNEL_DONE, '1');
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
