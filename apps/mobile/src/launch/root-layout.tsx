import { StatusBar } from 'expo-status-bar';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { AnalyticsProvider, initAnalytics } from '@/api/analytics';
import { ActionSheetHost, AlertHost, light, ToastHost } from '@/ui';
import { useAppLife } from './app-life';
import { RootStack } from './root-stack';

initAnalytics();

export function RootLayout() {
  useAppLife();
  return (
    <AnalyticsProvider>
      <GestureHandlerRootView style={{ flex: 1 }}>
        <SafeAreaProvider>
          <StatusBar style={light.statusBar} />
          <RootStack />
          <ToastHost />
          <ActionSheetHost />
          <AlertHost />
        </SafeAreaProvider>
      </GestureHandlerRootView>
    </AnalyticsProvider>
  );
}
