import { Stack } from 'expo-router';
import { useEffect } from 'react';
import { View } from 'react-native';

import { useTheme } from '@/ui';

import { useOnboarding } from './onboarding-store';

/** The stack of the onboarding's steps; none shows before the stored answers are there. */
export function OnboardingLayout() {
  const theme = useTheme();
  const loaded = useOnboarding((state) => state.loaded);
  useEffect(() => void useOnboarding.getState().load(), []);
  if (!loaded) return <View style={{ flex: 1, backgroundColor: theme.bg }} />;
  return (
    <Stack
      screenOptions={{
        headerShown: false,
        animation: 'fade',
        animationDuration: 180,
        contentStyle: { backgroundColor: theme.bg },
      }}
    >
      <Stack.Screen name="index" options={{ gestureEnabled: false }} />
    </Stack>
  );
}
