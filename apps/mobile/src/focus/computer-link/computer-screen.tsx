/*
 * Shows how the linked computer is doing and lets the user decide whether it locks along with the
 * phone. Until lockState is read there is only a placeholder; then desktopLinked chooses between
 * the status page and an invitation to pair. The status is derived from the store on each render,
 * so "Check again" only has to refresh the store. The switch doesn't save by itself: it goes
 * through confirmMacSync, which may refuse or ask first.
 */
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LockLoading } from '@/focus/modes/lock-loading';
import { isOfComputer } from '@/native/desktop-window';
import { useStore } from '@/store';
import { Btn, Card, Empty, Group, IconTile, light, Page, Row, T } from '@/ui';

import { confirmMacSync } from './change-computer';

/**
 * Used both by the empty page and by the row for another computer.
 */
const pair = () => router.push('/lock/mac-link');

/** Whether the linked computer follows the phone, and the switch that makes it. */
export function ComputerScreen() {
  const lock = useStore((state) => state.lockState);
  return (
    <Page title="Your computer">
      {!lock ? (
        <LockLoading height={200} />
      ) : lock.desktopLinked ? (
        <LinkedComputer />
      ) : (
        <Empty
          icon="laptop"
          title="No computer yet"
          sub="Install Brovik on your computer and it locks and unlocks with your phone."
          action={<Btn label="Pair a computer" onPress={pair} />}
        />
      )}
    </Page>
  );
}

function LinkedComputer() {
  /** Nothing while the backend doesn't answer. */
  const online = useStore(({ lockState, lockError }) => (lockError ? undefined : !!lockState?.desktopActive));
  // This can be undefined or null as well as a boolean, so it is only used as a condition. The
  // text mentions blocking only while the computer also counts as online.
  const blocking = useStore(({ lockState }) => lockState?.shouldLock && lockState.desktopBlocking);
  // Only a manual lock is passed on as the reason to refuse. During a lock with shouldLock true
  // and manualLock false, the switch can still be turned off after a question.
  const manual = useStore(({ lockState }) => !!lockState?.manualLock);
  // Only an explicit false counts as off. Settings that are null, or that lack the field, show the
  // switch as on.
  const syncs = useStore(({ lockSettings }) => lockSettings?.syncDesktop !== false);
  const [checking, setChecking] = useState(false);

  // The result isn't returned here: refreshLock updates the store, and the selectors above pick up
  // the change. The flag only drives the button's spinner.
  async function check() {
    setChecking(true);
    await useStore.getState().refreshLock();
    setChecking(false);
  }

  return (
    <>
      <Card style={styles.status}>
        <IconTile name="laptop" size={44} />
        <View style={styles.text}>
          <T v="h3">{online === undefined ? "Brovik doesn't answer" : online ? 'Seen lately' : 'Offline'}</T>
          <T v="cap" muted>
            {online === undefined
              ? 'Whether your computer is online shows here once Brovik answers again.'
              : online
                ? `Checked in the last few minutes${blocking ? ' · blocking too' : ''}`
                : 'Offline · not seen in the last few minutes. It catches up when the Brovik app on your computer is open.'}
          </T>
        </View>
        <View style={[styles.dot, online && styles.live]} />
      </Card>
      <Btn
        kind="secondary"
        icon="repeat"
        label="Check again"
        loading={checking}
        onPress={() => void check()}
      />
      <Group>
        <Row
          icon="lock"
          label="Lock with my phone"
          sub={
            syncs
              ? 'Your computer locks and unlocks when your phone does'
              : "Stopped. Your computer won't lock until you turn this on."
          }
          toggle={{ value: syncs, onChange: (next) => confirmMacSync(next, manual) }}
        />
        {!isOfComputer() && <Row icon="plus" label="Pair another computer" onPress={pair} />}
      </Group>
      <T v="cap" muted style={styles.caption}>
        Sites and apps your computer blocks are set on each mode.
        {isOfComputer() && ' To link another computer, open Brovik on your phone.'}
      </T>
    </>
  );
}

/**
 * live stands after dot in the style array, so its colour replaces the grey one when the computer
 * is online.
 */
const styles = StyleSheet.create({
  status: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: light.text3 },
  live: { backgroundColor: light.live },
  caption: { paddingHorizontal: 16 },
});
