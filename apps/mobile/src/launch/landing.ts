import { type StepId, stepHref } from '@/onboarding/spine';

export interface LaunchState {
  userId: string | null;
  /** Start-up reached the backend, so a missing user means signed out and not merely offline. */
  online: boolean;
  sessionExpired: boolean;
  /** Onboarding was finished on this device, or by the account. */
  onboarded: boolean;
  savedStep: StepId | null;
  /** The onboarding ends with the phone's own screen time on this device. */
  showsScreenTotal: boolean;
}

/** Where a launch, or a finished sign-in, takes the user. */
export function landingOf(launch: LaunchState): string {
  const { userId, savedStep } = launch;
  const atTheEnd = savedStep === 'photo' || savedStep === 'screen-total';
  if (atTheEnd && launch.showsScreenTotal) return stepHref('screen-total');
  if (launch.sessionExpired && !userId) return '/login';
  const signedOut = !userId && launch.online;
  if (launch.onboarded && !signedOut) return '/lock';
  if (userId && savedStep) return stepHref(savedStep);
  return '/onboarding';
}
