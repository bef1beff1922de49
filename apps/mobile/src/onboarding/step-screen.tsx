import { useState } from 'react';

import { Btn, Empty, Page } from '@/ui';
import { finishOnboarding } from './finish';

/** Stands in for the steps that are not built yet: it says so, and lets the user into the app. */
export function StepScreen() {
  const [busy, setBusy] = useState(false);
  const goOn = async () => {
    setBusy(true);
    await finishOnboarding('skipped');
    setBusy(false);
  };
  return (
    <Page title="Welcome" footer={<Btn label="Go to Brovik" loading={busy} onPress={goOn} />}>
      <Empty
        icon="sliders"
        title="No questions yet"
        sub="Soon we'll ask what you want to work on and make a plan for it. Until then everything starts with its usual settings."
      />
    </Page>
  );
}
