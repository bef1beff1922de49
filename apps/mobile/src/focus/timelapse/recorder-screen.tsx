/*
 * Fills the screen with the camera preview and lays the mode, the time locked in and a Hide button
 * over it. useRecording supplies what these show, and useDimming says when the screen goes black.
 * Going dark covers the picture but unmounts nothing: preview and controls stay below the black
 * layer, which repeats the elapsed time. A touch anywhere on the screen calls wake.
 */
import { formatElapsed } from '@brovik/shared';
import { LinearGradient } from 'expo-linear-gradient';
import { StatusBar } from 'expo-status-bar';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { TimelapsePreview } from '@/native/timelapse-preview';
import { FullView, filmColors, light, Press, T } from '@/ui';

import { useCloseOnce } from './use-close-once';
import { useDimming } from './use-dimming';
import { useRecording } from './use-recording';

/** Films the lock-in with the front camera for as long as it is open. */
export function RecorderScreen() {
  // Goes to useRecording as well as to the Hide button, so the screen can be closed from either
  // side.
  const close = useCloseOnce();
  // started changes only the dot in the pill, which stays at 0.4 opacity until it is true.
  const { started, mode, elapsedSec } = useRecording(close);
  // While dark, the status bar is hidden and the controls are kept from screen readers, which
  // would otherwise still find them under the black layer. That layer is a button with the same
  // wake, so it can be activated by a screen reader too.
  const { dark, wake } = useDimming();
  const insets = useSafeAreaInsets();
  // Formatted once for both layers, so the time doesn't change its form when the screen goes dark.
  const elapsed = formatElapsed(elapsedSec);
  return (
    <FullView
      name="Timelapse"
      style={styles.screen}
      onStartShouldSetResponderCapture={() => {
        // The capture phase runs from the outside in, so this sees a touch before the children do,
        // and a press on Hide counts as a sign of life as well.
        wake();
        // Declines the touch, so it goes on to the child under the finger. With true this view
        // would claim it, and Hide would never be pressed.
        return false;
      }}
    >
      <StatusBar style="light" hidden={dark} />
      <TimelapsePreview style={StyleSheet.absoluteFill} />
      <View
        aria-hidden={dark}
        style={[styles.fill, { paddingTop: insets.top + 12, paddingBottom: insets.bottom + 20 }]}
      >
        <LinearGradient colors={filmColors.shade} style={styles.shade} />
        <View style={styles.head}>
          <View style={styles.pill}>
            <View style={[styles.dot, !started && styles.waiting]} />
            <T v="sub" numberOfLines={1} style={styles.pillText}>
              {`Timelapse · ${mode}`}
            </T>
          </View>
          <View accessible role="timer" aria-label={`Locked in for ${elapsed}`} style={styles.clock}>
            <T v="sub" style={styles.caption}>
              Locked in for
            </T>
            <T v="big" numberOfLines={1} style={styles.elapsed}>
              {elapsed}
            </T>
          </View>
        </View>
        <Press
          accessibilityHint="Goes back to Focus and pauses the timelapse"
          onPress={close}
          style={styles.hide}
          hoveredStyle={styles.hovered}
          pressedStyle={styles.pressed}
        >
          <T v="h3" style={styles.ink}>
            Hide
          </T>
        </Press>
      </View>
      {dark && <Dark elapsed={elapsed} onWake={wake} />}
    </FullView>
  );
}

/** Black, but for as much as tells that the film goes on. */
const Dark = ({ elapsed, onWake }: { elapsed: string; onWake: () => void }) => (
  <Pressable role="button" aria-label="Tap to wake" onPress={onWake} style={styles.dark}>
    <View style={styles.row}>
      <View style={[styles.dot, styles.waiting]} />
      <T v="sub" style={styles.faint}>
        Recording
      </T>
    </View>
    <T v="h1" num style={styles.half}>
      {elapsed}
    </T>
    <T v="cap" style={[styles.faint, styles.wake]}>
      Tap to wake
    </T>
  </Pressable>
);

/**
 * shade is positioned absolutely and so takes no part in the space-between layout of fill, which
 * puts head at the top and the Hide button at the bottom. It also ignores touches. dark has the
 * same ground colour as the screen and must be opaque, as the preview goes on below it. The dot is
 * shared by both layers, and the black one always shows it with waiting, so there the faded dot
 * doesn't mean that filming has yet to start.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: filmColors.ground },
  fill: { flex: 1, justifyContent: 'space-between', alignItems: 'center', paddingHorizontal: 20 },
  shade: { position: 'absolute', top: 0, left: 0, right: 0, height: 260, pointerEvents: 'none' },
  ink: { color: filmColors.ink },
  head: { alignItems: 'center', gap: 22, maxWidth: '100%' },
  pill: {
    maxWidth: '100%',
    height: 34,
    paddingHorizontal: 14,
    borderRadius: 17,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    backgroundColor: filmColors.glass,
    backdropFilter: filmColors.blur,
  },
  pillText: { flexShrink: 1, fontWeight: '600', color: filmColors.ink },
  dot: { width: 9, height: 9, borderRadius: 5, backgroundColor: light.danger },
  waiting: { opacity: 0.4 },
  clock: { alignItems: 'center' },
  caption: { color: filmColors.faintInk },
  elapsed: { color: filmColors.ink },
  hide: {
    width: '100%',
    maxWidth: 480,
    height: 54,
    borderRadius: 14,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: filmColors.glass,
    backdropFilter: filmColors.blur,
    boxShadow: `inset 0 0 0 1px ${filmColors.edge}`,
  },
  hovered: { backgroundColor: filmColors.glassHovered },
  pressed: { transform: [{ scale: 0.97 }] },
  dark: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    backgroundColor: filmColors.ground,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  faint: { color: filmColors.ink, opacity: 0.4 },
  half: { color: filmColors.ink, opacity: 0.5 },
  wake: { position: 'absolute', bottom: 56 },
});
