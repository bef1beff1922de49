import { StatusBar } from 'expo-status-bar';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { AnalyticsProvider, initAnalytics } from '@/api/analytics';
import { ActionSheetHost, AlertHost, light, ToastHost } from '@/ui';
import { useAppLife } from './app-life';
import { GestureRoot } from './gesture-root';
import { RootStack } from './root-stack';

initAnalytics();

export function RootLayout() {
  useAppLife();
  return (
    <AnalyticsProvider>
      <GestureRoot>
        <SafeAreaProvider>
          <StatusBar style={light.statusBar} />
          <RootStack />
          <ToastHost />
          <ActionSheetHost />
          <AlertHost />
        </SafeAreaProvider>
      </GestureRoot>
    </AnalyticsProvider>
  );
}
