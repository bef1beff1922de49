/*
 * Shows a switch for the critical alerts permission where the phone supports it. The status is
 * read on mounting and replaced by the answer to a request. Switching on asks the phone; switching
 * off only leads to Settings, since an app can't withdraw a permission itself.
 */
import { useEffect, useState } from 'react';
import { Linking } from 'react-native';

import { AlarmNative } from '@/native/alarm-native';
import { Group, Row, showConfirm } from '@/ui';

/** Lets alarms ring when the phone is muted. */
export function ThroughSilent() {
  const [status, setStatus] = useState('unavailable');
  const isSupported = AlarmNative.isSupported();
  useEffect(() => {
    // A failed reading leaves 'unavailable', which shows as off, like any status but 'granted'.
    if (isSupported) AlarmNative.getPermissionStatus().then(setStatus, () => {});
  }, [isSupported]);

  if (!isSupported) return null;
  const change = (on: boolean) => {
    if (on) return void AlarmNative.requestCriticalPermission().then(setStatus, () => {});
    showConfirm(
      'Turn it off in Settings',
      'Settings › Notifications › Brovik › Critical Alerts.',
      { text: 'Open Settings', onPress: () => void Linking.openSettings() },
      'Not now',
    );
  };
  return (
    <Group>
      <Row
        icon="zap"
        label="Rings through silent"
        sub="Full volume past mute, Focus and DND"
        toggle={{ value: status === 'granted', onChange: change }}
      />
    </Group>
  );
}
