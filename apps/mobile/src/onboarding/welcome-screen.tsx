import { router, useNavigation } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { track } from '@/api/analytics';
import { StillBlocked } from '@/sign-in/still-blocked';
import { useStore } from '@/store';
import { finishedHere } from '@/store/onboarding-flag';
import { Btn, LinkBtn, Page, T, Title } from '@/ui';
import { Rise, StaticVerav } from '@/ui/onboarding-kit';

import { useOnboarding } from './onboarding-store';
import { soon } from './soon';
import { FLOW_VERSION, nextStep, stepHref } from './spine';

/** The first screen of a new user. */
export function WelcomeScreen() {
  const navigation = useNavigation();
  const [busy, setBusy] = useState(false);
  useEffect(() => track('onboarding_step_viewed', { step: 'welcome', flow_version: FLOW_VERSION }), []);

  const start = async () => {
    setBusy(true);
    const account = useStore.getState().ensureAccount();
    // Without a connection the steps work all the same; the account comes later. One that has its answers is waited for.
    await ((await finishedHere()) ? account : soon(account));
    setBusy(false);
    // Who lost patience signs in to another account by now.
    if (!navigation.isFocused()) return;
    // This device's own account, of somebody who had signed out: all is there, and nothing to ask.
    if (useStore.getState().profile?.onboardingComplete) return router.replace('/');
    const { answers, facts } = useOnboarding.getState();
    router.push(stepHref(nextStep('welcome', answers, facts) ?? 'goals'));
  };

  return (
    <Page
      headerShown={false}
      insetAdjustment="never"
      footerBackdrop
      footer={
        <>
          <StillBlocked />
          <Btn label="Start" loading={busy} onPress={start} />
          <LinkBtn label="I already have an account" onPress={() => router.push('/login')} />
        </>
      }
    >
      <View style={styles.column}>
        <Rise>
          <StaticVerav />
        </Rise>
        <Rise delay={120} style={styles.title}>
          <Title center>Brovik</Title>
        </Rise>
        <Rise delay={220}>
          <T muted center>
            {"Lock the phone. Lift. Eat right.\nWith people who notice when you don't."}
          </T>
        </Rise>
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 18, paddingTop: 70 },
  title: { marginTop: 4 },
});
