import { Redirect } from 'expo-router';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { sessionToken } from '@/api/session';
import { useOnboarding } from '@/onboarding/onboarding-store';
import { isShown } from '@/onboarding/spine';
import { useStore } from '@/store';
import { LoadError, Page } from '@/ui';

import { landingOf } from './landing';

/** The first route: sends every launch and every new session on to where it belongs. */
export function LaunchRedirect() {
  const { ready, userId, online, sessionExpired, funnelDone, profile, bootstrap } = useStore();
  const { loaded, load, step, answers, facts } = useOnboarding();
  useEffect(() => void load(), [load]);

  if (!ready || !loaded) return <Page headerShown={false} />;
  // Somebody is signed in, but only the backend can say who.
  if (!userId && !online && sessionToken())
    return (
      <Page headerShown={false} contentStyle={styles.middle}>
        <LoadError what="your account" onRetry={bootstrap} />
      </Page>
    );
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

const styles = StyleSheet.create({ middle: { flexGrow: 1, justifyContent: 'center' } });
