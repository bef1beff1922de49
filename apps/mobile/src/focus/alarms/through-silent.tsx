import { useEffect, useState } from 'react';
import { Linking, StyleSheet } from 'react-native';

import { AlarmNative } from '@/native/alarm-native';
import { Group, Row, showConfirm, T } from '@/ui';

/** Lets alarms ring when the phone is muted; where no alarm can ring, it says so. */
export function ThroughSilent() {
  const [status, setStatus] = useState('unavailable');
  const isSupported = AlarmNative.isSupported();
  useEffect(() => {
    if (isSupported) AlarmNative.getPermissionStatus().then(setStatus, () => {});
  }, [isSupported]);

  if (!isSupported) {
    return (
      <T v="cap" muted center style={styles.note}>
        The alarm rings in the installed Brovik app on your iPhone, not here.
      </T>
    );
  }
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

const styles = StyleSheet.create({ note: { alignSelf: 'center', maxWidth: 280 } });
