/*
 * Shows the sheet that turns on the counting of screen time. On mount it only reads the native
 * state, to warn about a partial choice that is already being counted. The button then runs the
 * picker, the check for completeness, the start, the sync and the close, in that order. A refusal
 * or a partial choice ends that run early and leaves the sheet open for another try.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { AppBlocker } from '@/native/app-blocker';
import { syncScreenTime } from '@/store/screen-time';
import { useKeptToMe } from '@/store/settings';
import { Btn, haptic, LinkBtn, SheetBody, showAlert, T, Title, useCloseTo } from '@/ui';

import { PartialWarning } from './partial-warning';
import { PickerSketch } from './picker-sketch';

const explainRefusal = () =>
  showAlert("Couldn't turn that on", 'Allow Screen Time for Brovik in Settings, then try again.');

/** Has the user pick all apps, without which the phone's count comes out too low, and starts counting. */
export function ScreenTimeSetup() {
  const [partial, setPartial] = useState(false);
  const [picking, setPicking] = useState(false);
  const keptToMe = useKeptToMe('screenTime');
  const notice = keptToMe
    ? `It doesn't block anything. ${keptToMe}.`
    : "It doesn't block anything, and friends see the total, never which apps.";
  const close = useCloseTo('/lock/stats');

  useEffect(() => {
    let isOpen = true;
    // Without counting there is no choice to warn about yet. The flag drops an answer that arrives
    // after the sheet has gone.
    void Promise.all([AppBlocker.isScreenTimeCounting(), AppBlocker.screenTimeComplete()]).then(
      ([isCounting, isComplete]) => isOpen && isCounting && !isComplete && setPartial(true),
    );
    return () => {
      isOpen = false;
    };
  }, []);

  const pick = async () => {
    if (!(await AppBlocker.pickScreenTimeApps())) {
      // False from the picker can mean a refusal or just a closed list, so the status decides. A
      // status that can't be read becomes undefined and counts as a refusal.
      const status = await AppBlocker.getAuthorizationStatus().catch(() => undefined);
      // Somebody who allowed it has just closed the list.
      if (status !== 'approved') explainRefusal();
      return;
    }
    if (!(await AppBlocker.screenTimeComplete())) {
      haptic.warning();
      // Nothing sets this back to false, so the warning stays through the next try.
      setPartial(true);
      return;
    }
    if (!(await AppBlocker.startScreenTimeCounting())) return explainRefusal();
    void syncScreenTime();
    haptic.success();
    close();
  };
  const pickAll = async () => {
    setPicking(true);
    // `finally` ends the spinner on the early returns and on a throw as well.
    await pick().finally(() => setPicking(false));
  };
  return (
    <SheetBody>
      <Title>Count your screen time</Title>
      {partial && <PartialWarning />}
      <PickerSketch partial={partial} />
      {partial ? (
        <T v="sub" muted>
          {"Tap All Apps & Categories, then Done. It doesn't block anything."}
        </T>
      ) : (
        <View>
          <T v="h3">{'Tap All Apps & Categories, then Done.'}</T>
          <T v="sub" muted>
            This only counts your total time. {notice}
          </T>
        </View>
      )}
      <Btn label="Pick all apps" loading={picking} onPress={pickAll} />
      <LinkBtn quiet label="Not now" onPress={close} />
    </SheetBody>
  );
}
