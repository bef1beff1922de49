/*
 * Lets the user pick the apps to count and starts the counting once the pick is complete. A pick
 * passes three checks in order: something was picked, it covers everything, and the counting did
 * start. Failing the second leaves a warning on the screen, and failing the third shows an alert.
 * The step also goes on by itself if a complete count is already running when it opens.
 */
import { useEffect, useRef, useState } from 'react';

import { track } from '@/api/analytics';
import { PartialWarning } from '@/focus/activity/partial-warning';
import { PickerSketch } from '@/focus/activity/picker-sketch';
import { AppBlocker } from '@/native/app-blocker';
import { syncScreenTime } from '@/store/screen-time';
import { Btn, haptic, LinkBtn, light, showAlert } from '@/ui';
import { Caption, Step } from '@/ui/onboarding-kit';

import { FLOW_VERSION } from '../spine';
import { useStep } from '../use-step';

const tellRefused = (what: string) => showAlert("Couldn't turn that on", what);
const ALLOW_IT = 'Allow Screen Time for Brovik in Settings, then try again.';

/** Turns on the count of the day's whole screen time, which friends compare. */
export function ScreenTotalStep() {
  const { next, finishing, progress } = useStep('screen-total');
  const [partial, setPartial] = useState(false);
  const [busy, setBusy] = useState(false);
  // Kept in a ref, as nothing on the screen depends on it.
  const failures = useRef(0);
  // The effect below runs once but waits for answers before it goes on. The ref hands it the next
  // of the latest render, with that render's view of whether the flow is finishing.
  const goOn = useRef(next);
  goOn.current = next;

  // A count that is already on needs no second pick. If it is incomplete, the step stays and shows
  // the warning at once.
  useEffect(() => {
    void AppBlocker.isScreenTimeCounting().then(async (isCounting) => {
      if (!isCounting) return;
      if (await AppBlocker.screenTimeComplete()) goOn.current();
      else setPartial(true);
    });
  }, []);

  /** Somebody who has allowed it has just closed the list. */
  async function explainNoPick() {
    // A status that cannot be read is treated like one that is neither approved nor denied, and so
    // counts as a failure.
    const status = await AppBlocker.getAuthorizationStatus().catch(() => 'unavailable');
    if (status === 'approved') return;
    if (status === 'denied') return tellRefused(ALLOW_IT);
    failures.current += 1;
    // The first failure asks for another try. The second is tracked and goes on, so that nobody is
    // stuck on a device where this does not work. The count is not reset in between.
    if (failures.current < 2) return tellRefused('Tap Pick all apps to try again.');
    track('onboarding_screen_total_unavailable', { status, flow_version: FLOW_VERSION });
    next();
  }
  async function pick() {
    if (!(await AppBlocker.pickScreenTimeApps())) return explainNoPick();
    if (!(await AppBlocker.screenTimeComplete())) {
      haptic.warning();
      return setPartial(true);
    }
    if (!(await AppBlocker.startScreenTimeCounting())) return tellRefused(ALLOW_IT);
    // Follows the start of the counting and is not waited for, so a slow sync does not keep the
    // user here.
    void syncScreenTime();
    haptic.success();
    next();
  }
  const pickAll = () => {
    setBusy(true);
    // However the pick ends, the button has to become usable again, since several of its outcomes
    // stay on this step.
    void pick().finally(() => setBusy(false));
  };
  const skip = () => {
    // While a pick is under way its own result decides. Skipping then would track a skip and leave
    // the step beneath the open list.
    if (busy) return;
    track('onboarding_screen_total_skipped', { partial, flow_version: FLOW_VERSION });
    next();
  };

  return (
    <Step
      progress={progress}
      title={'Last step: count\nyour screen time'}
      sub={
        partial
          ? undefined
          : 'Friends compare their week in Brovik. Pick All Apps & Categories so yours counts everything.'
      }
      footer={
        <>
          <Btn label="Pick all apps" loading={busy || finishing} onPress={pickAll} />
          <LinkBtn label="Not now" onPress={skip} />
        </>
      }
    >
      {partial && <PartialWarning after="Pick All Apps & Categories to finish." />}
      <PickerSketch partial={partial} background={light.bg} />
      <Caption>It doesn't block anything. Friends see your total, never which apps.</Caption>
    </Step>
  );
}
