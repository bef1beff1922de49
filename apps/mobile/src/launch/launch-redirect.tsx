import { Redirect } from 'expo-router';
import { useEffect } from 'react';

import { useOnboarding } from '@/onboarding/onboarding-store';
import { isShown } from '@/onboarding/spine';
import { useStore } from '@/store';
import { Page } from '@/ui';

import { landingOf } from './landing';

/** The first route: sends every launch and every new session on to where it belongs. */
export function LaunchRedirect() {
  const { ready, userId, online, sessionExpired, funnelDone, profile } = useStore();
  const { loaded, load, step, answers, facts } = useOnboarding();
  useEffect(() => void load(), [load]);

  if (!ready || !loaded) return <Page headerShown={false} />;
  const href = landingOf({
    userId,
    online,
    sessionExpired,
    onboarded: funnelDone || profile?.onboardingComplete === true,
    savedStep: step,
    showsScreenTotal: isShown('screen-total', answers, facts),
  });
  return <Redirect href={href} />;
}
