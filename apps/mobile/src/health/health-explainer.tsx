/*
 * Fills the screen that comes before the system's Health question and shows what to tap there.
 * Both the pointed sheet and "Continue" call the ask's done, which closes the ask and lets the
 * code that waits for it put the real question. The host keeps this drawn while it slides out.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Btn, light, T, Title } from '@/ui';

import type { HealthAsk } from './health-ask';
import { PointedSheet } from './pointed-sheet';

export interface HealthExplainerProps {
  /**
   * Its done resolves the promise that showHealthAsk gave out.
   */
  ask: HealthAsk;
  /** The user has gone on, and the screen slides out. */
  answered: boolean;
}

/** Shows what to tap on the system's Health sheet, before that sheet comes. */
export default function HealthExplainer({ ask, answered }: HealthExplainerProps) {
  const insets = useSafeAreaInsets();
  // Once answered, both ways on are disabled, so a tap during the slide does nothing. The key
  // gives a new kind of ask a fresh sheet without the state of the last.
  return (
    <View style={[styles.screen, { paddingTop: insets.top + 20, paddingBottom: insets.bottom + 12 }]}>
      <View style={styles.head}>
        <Title center>Heart rate in every set</Title>
        <T muted center>
          Tap <T style={styles.button}>Turn On All</T>, then <T style={styles.button}>Allow</T>.
        </T>
      </View>
      <PointedSheet key={ask.kind} kind={ask.kind} disabled={answered} onPress={ask.done} />
      <T v="cap" muted center style={styles.inset}>
        Brovik only reads what you turn on. Change it any time in Profile › Apple Health and devices.
      </T>
      <View style={styles.inset}>
        <Btn label="Continue" disabled={answered} onPress={ask.done} />
      </View>
    </View>
  );
}

/**
 * The sides have no padding on the screen itself, so the sheet can use the full width; the other
 * parts bring their own 20.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, gap: 16, backgroundColor: light.bg },
  head: { gap: 6, paddingHorizontal: 20 },
  button: { fontWeight: '600' },
  inset: { marginHorizontal: 20 },
});
