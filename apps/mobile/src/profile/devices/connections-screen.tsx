/*
 * Shows how Health, the wearables and the linked computer stand, and leads to the pages that set
 * them up. Two sources meet here: the account's summary from the backend, which tells of the last
 * sync and the computer, and this device's own Health state from `useHealth`. The screen asks for
 * a fresh summary and lock state, while the groups read the stores, so a failed summary read
 * leaves the last one on display.
 */
import { dotted } from '@brovik/shared';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { healthAvailable } from '@/health/access';
import { HeartTile } from '@/health/heart-tile';
import { openAppSettings } from '@/native/links';
import { useStore } from '@/store';
import { useFresh } from '@/store/use-fresh';
import { Group, light, Page, Pill, Row, useNow } from '@/ui';

import { ago } from './ago';
import { InlineBtn } from './inline-btn';
import { readSummary, useSummary } from './summary';
import { useHealth } from './use-health';
import { WEARABLES } from './wearables';

/** What measures the user, and the computer that locks with the phone. */
export function ConnectionsScreen() {
  useFresh(readSummary);
  useFresh(useStore.getState().refreshLock);
  return (
    <Page title="Apple Health and devices">
      <Health />
      <Computer />
    </Page>
  );
}

function Health() {
  const lastSync = useSummary(({ summary }) => summary?.health.lastSyncAt);
  const { connected, enabled, connecting, connect, enable } = useHealth();
  // True where this device has no Apple Health itself; the account may still have a sync time from
  // an iPhone.
  const isAway = !healthAvailable();
  // Moves on each minute, so the age in the text grows without a new read.
  const now = useNow(60_000);
  // The sync time belongs to the account, not to this device, so it is shown only while Health is
  // connected and switched on here.
  const synced = connected && enabled && lastSync ? ` · synced ${ago(lastSync, now)}` : '';
  const note = connected
    ? 'Off stops Brovik reading or saving anything in Health. Polar, Coros, Peloton and anything else that saves to Health come in the same way.'
    : 'Polar, Coros, Peloton and anything else that saves to Apple Health come in the same way.';
  // The Health row ends in a toggle when connected here, in a button when it could be, and in a
  // pill when Health is missing here but the account has a sync time. With neither, the line below
  // the label sends the user to the iPhone and nothing trails.
  return (
    <Group header="Wearables" note={note}>
      <Row
        lead={<HeartTile size={24} />}
        label="Apple Health"
        sub={
          isAway && lastSync === undefined
            ? 'Connect it in the Brovik app on your iPhone'
            : `Heart rate in your sets, workouts and calories burned in, lifts out${synced}`
        }
        {...(connected
          ? { toggle: { value: enabled, onChange: (on) => void enable(on) } }
          : {
              trail: isAway ? (
                // Another device of the account has brought it in.
                lastSync && <Pill kind="ok" icon="check" label="Connected" />
              ) : (
                <InlineBtn kind="light" label="Connect" busy={connecting} onPress={() => void connect()} />
              ),
            })}
      />
      {connected && (
        <Row
          icon="list"
          label="Choose what Health shares"
          sub="Opens Brovik in iPhone Settings › Health"
          onPress={openAppSettings}
        />
      )}
      {WEARABLES.map(({ id, name, icon, app }) => (
        <Row
          key={id}
          icon={icon}
          label={name}
          sub={app ? 'Through Apple Health · how to turn it on' : 'Heart rate in every set'}
          onPress={() => router.push({ pathname: '/you/wearable', params: { id } })}
        />
      ))}
    </Group>
  );
}

function Computer() {
  // The summary and the lock state both tell of the computer. Either is enough to show it as
  // linked, so the row needn't wait for both.
  const mac = useSummary(({ summary }) => summary?.mac);
  const lock = useStore((state) => state.lockState);
  // Without a connection there is no telling.
  const isTold = useStore((state) => !state.lockError);
  // `isTold` comes first, since an “online” from before the connection broke proves nothing now.
  const online = isTold && Boolean(mac?.online || lock?.desktopActive);
  const blocking = lock?.shouldLock && lock.desktopBlocking && 'blocking too';
  const now = useNow(60_000);
  // Undefined without a `seenAt`, and `dotted` leaves such a part out: the line is then just
  // “Offline”.
  const seen = mac?.seenAt && `seen ${ago(mac.seenAt, now)}`;
  return (
    <Group header="Devices">
      {mac?.linked || lock?.desktopLinked ? (
        <Row
          icon="laptop"
          label="Your computer"
          sub={
            online
              ? dotted('Seen in the last few minutes', blocking)
              : dotted(isTold ? 'Offline' : "Brovik doesn't answer", seen)
          }
          trail={<View style={[styles.dot, online && styles.live]} />}
          onPress={() => router.push('/lock/mac', { withAnchor: true })}
        />
      ) : (
        <Row
          icon="laptop"
          label="Link your computer"
          sub="Get Brovik for your computer, then lock its apps and sites with your phone"
          onPress={() => router.push('/lock/mac-link', { withAnchor: true })}
        />
      )}
    </Group>
  );
}

const styles = StyleSheet.create({
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: light.text3 },
  live: { backgroundColor: light.live },
});
