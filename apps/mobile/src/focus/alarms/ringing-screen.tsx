/*
 * Fills the screen while an alarm rings and lets a scanned tag end it. The id from the route goes
 * to useRinging, and the alarm it returns gives the label, the time and the mode; without one,
 * general words take their place. A press on the target runs stop, which scans a tag, passes it to
 * stopWithBlock, and then leaves for the alarm's editor or shows the refusal and stays. The link
 * at the foot opens the emergency sheet for the same id.
 */
import { twoDigits } from '@brovik/shared';
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { scanTokenOnce } from '@/native/nfc-reader';
import { useStore } from '@/store';
import { FullView, haptic, LinkBtn, light, showAlert, T } from '@/ui';

import { BlockTarget } from './block-target';
import { alarmHref } from './hrefs';
import { MORNING_LOCK, ownLabel } from './routine-items';
import { stopWithBlock } from './stop-alarm';
import { useRinging } from './use-ringing';
import { useStopper } from './use-stopper';

/**
 * Twelve-hour time without am or pm. Hours 0 and 12 both leave 0, which becomes 12: 0 and 5 give
 * 12:05, 13 and 30 give 1:30.
 */
const clock = (hour: number, minute: number) => `${hour % 12 || 12}:${twoDigits(minute)}`;

/** Rings until the user's Block stops it. */
export function RingingScreen() {
  const { alarmId } = useLocalSearchParams<{ alarmId?: string }>();
  const insets = useSafeAreaInsets();
  const alarm = useRinging(alarmId);
  // Undefined when the alarm has no mode or its mode was deleted; the text then promises no lock.
  const mode = useStore(({ lockSettings }) => lockSettings?.modes.find(({ id }) => id === alarm?.modeId));
  const [scanning, setScanning] = useState(false);
  const stopper = useStopper();

  const stop = async () => {
    // A press during a scan is dropped, so that no second scan starts over the first.
    if (!alarmId || scanning) return;
    haptic.light();
    setScanning(true);
    const token = await scanTokenOnce('Hold the top of your iPhone near your Block to stop the alarm');
    setScanning(false);
    // No tag was read: nothing has been stopped, and the user can press again.
    if (!token) return;
    const refusal = await stopWithBlock(alarmId, token);
    if (refusal === undefined) return router.dismissTo(alarmHref(alarmId));
    haptic.error();
    showAlert("That's not your Block", refusal);
  };

  return (
    <FullView name="Alarm" style={styles.screen}>
      <ScrollView
        contentContainerStyle={[
          styles.content,
          { paddingTop: insets.top + 60, paddingBottom: insets.bottom + 24 },
        ]}
      >
        <View style={styles.head}>
          <T v="h3" muted center>
            {(alarm && ownLabel(alarm)) ?? MORNING_LOCK}
          </T>
          <T num role="heading" aria-level={1} style={styles.time}>
            {alarm ? clock(alarm.hour, alarm.minute) : 'Alarm'}
          </T>
        </View>
        <BlockTarget label={`Stop the alarm with ${stopper}`} onPress={stop} />
        <View style={styles.words} aria-live="polite">
          <T v="h1" center>
            {scanning ? `Hold it near ${stopper}` : `Tap ${stopper} to stop it`}
          </T>
          <T muted center>
            {mode ? `Then ${mode.name} locks.` : 'No snooze.'}
          </T>
        </View>
        <View style={styles.foot}>
          {alarmId && (
            <LinkBtn
              label={`Can't reach ${stopper}?`}
              onPress={() => router.push(`/alarm-emergency?alarmId=${encodeURIComponent(alarmId)}`)}
            />
          )}
        </View>
      </ScrollView>
    </FullView>
  );
}

/**
 * Growing to the full height spreads the four parts over a tall screen, while content that is
 * taller still scrolls. The foot keeps its height when there is no link.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: light.bg },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 24,
  },
  head: { alignItems: 'center', maxWidth: '100%' },
  time: { fontSize: 96, lineHeight: 108, fontWeight: '300', letterSpacing: -3 },
  words: { gap: 6, maxWidth: '100%' },
  foot: { minHeight: 30, justifyContent: 'flex-end' },
});
