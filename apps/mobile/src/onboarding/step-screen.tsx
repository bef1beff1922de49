import { router } from 'expo-router';
import { useState } from 'react';

import { useStore } from '@/store';
import { Btn, Empty, showAlert } from '@/ui';
import { Step } from '@/ui/onboarding-kit';

import { finishOnboarding } from './finish';

/** Stands in for the steps that are not built yet: it says so, and lets the user into the app. */
export function StepScreen() {
  const [busy, setBusy] = useState(false);
  const goOn = async () => {
    setBusy(true);
    try {
      const { userId, continueAsGuest } = useStore.getState();
      if (!userId) await continueAsGuest();
      await finishOnboarding('skipped');
    } catch {
      showAlert("Couldn't open your account", 'Check your connection and try again.');
    }
    setBusy(false);
  };
  return (
    <Step
      title="Ready when you are"
      sub="Everything starts with its usual settings."
      onBack={() => (router.canGoBack() ? router.back() : router.replace('/onboarding'))}
      footer={<Btn label="Go to Brovik" loading={busy} onPress={goOn} />}
    >
      <Empty
        icon="sliders"
        title="The questions come later"
        sub="A plan made for your goals is still being built. It comes with an update."
      />
    </Step>
  );
}
