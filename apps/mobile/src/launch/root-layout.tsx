/*
 * Sets up the app's outermost layer: providers on the outside, the app's screens within, and the
 * splash as the last sibling, drawn over them. `RootLayout` mounts the splash at once and lets
 * `App` follow in a second render. `App` holds the app-life hook, the navigator and the hosts,
 * which come after the navigator so that they lie above the screens.
 */
import { ThemeProvider } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { startTransition, useEffect, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { AnalyticsProvider, initAnalytics } from '@/api/analytics';
import { mixWithOthersAudio } from '@/focus/alarms/sound/siren';
import { HealthAskHost } from '@/health/health-ask-host';
import { LocationAskHost } from '@/location/location-ask-host';
import { useStore } from '@/store';
import { ActionSheetHost, AlertHost, appColumn, light, ToastHost } from '@/ui';
import { setGazeFromTouch } from '@/ui/brand/gaze';
import '@/ui/web-page';

import { useAppLife } from './app-life';
import { GestureRoot } from './gesture-root';
import { navigationTheme } from './navigation-theme';
import { RootStack } from './root-stack';
import { Splash } from './splash';

// Both calls run once, when this module is first imported and before anything renders.
initAnalytics();
void mixWithOthersAudio();

export function RootLayout() {
  // The splash shows first; what it covers is drawn next. Built anew later on, the app has none and is drawn at once.
  const [splashShows, setSplashShows] = useState(() => useStore.getState().ready);
  // An effect runs after the first commit, so the splash is already mounted by then. As a
  // transition, the drawing of `App` can be interrupted by more urgent updates. If the state began
  // as true, this changes nothing.
  useEffect(() => startTransition(() => setSplashShows(true)), []);
  return (
    <AnalyticsProvider>
      <GestureRoot>
        <SafeAreaProvider style={styles.window}>
          <StatusBar style={light.statusBar} />
          {splashShows && <App />}
          <Splash />
        </SafeAreaProvider>
      </GestureRoot>
    </AnalyticsProvider>
  );
}

function App() {
  useAppLife();
  return (
    <View style={styles.column} onStartShouldSetResponderCapture={noteTouch}>
      <ThemeProvider value={navigationTheme}>
        <RootStack />
      </ThemeProvider>
      <ToastHost />
      <ActionSheetHost />
      <AlertHost />
      <LocationAskHost />
      <HealthAskHost />
    </View>
  );
}

/** Sees every touch before anything else does, and leaves it to the others. */
function noteTouch({ nativeEvent }: GestureResponderEvent) {
  // The false below declines the touch in the capture phase, so it travels on to the buttons and
  // lists inside. With true, this view would take it from them.
  setGazeFromTouch(nativeEvent.pageX, nativeEvent.pageY);
  return false;
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: light.backdrop },
  column: { flex: 1, ...appColumn },
});
