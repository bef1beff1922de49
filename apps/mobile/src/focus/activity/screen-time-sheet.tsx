import { AppBlocker } from '@/native/app-blocker';
import { useKeptToMe } from '@/store/settings';
import { Btn, SheetBody, T, Title, useCloseTo } from '@/ui';

import { ScreenTimeSetup } from './screen-time-setup';

/** A friend's ask for screen time leads here on a computer, too, which has none to count. */
export const ScreenTimeSheet = () =>
  AppBlocker.canCountScreenTime() ? <ScreenTimeSetup /> : <OnPhoneAlone />;

function OnPhoneAlone() {
  const close = useCloseTo('/lock/stats');
  const keptToMe = useKeptToMe('screenTime');
  return (
    <SheetBody>
      <Title>Count your screen time</Title>
      <T muted>
        Your iPhone counts it. Open the Brovik app there and turn it on under Focus › Activity.{' '}
        {keptToMe ?? 'Your friends then see your daily total'}.
      </T>
      <Btn label="OK" onPress={close} />
    </SheetBody>
  );
}
