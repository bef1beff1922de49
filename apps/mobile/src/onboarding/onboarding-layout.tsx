import { Stack } from 'expo-router';
import { useEffect } from 'react';
import { View } from 'react-native';

import { light } from '@/ui';

import { useOnboarding } from './onboarding-store';

/** The stack of the onboarding's steps; none shows before the stored answers are there. */
export function OnboardingLayout() {
  const loaded = useOnboarding((state) => state.loaded);
  useEffect(() => void useOnboarding.getState().load(), []);
  if (!loaded) return <View style={{ flex: 1, backgroundColor: light.bg }} />;
  return (
    <Stack
      screenOptions={{
        headerShown: false,
        animation: 'fade',
        animationDuration: 180,
        contentStyle: { backgroundColor: light.bg },
      }}
    >
      <Stack.Screen name="index" options={{ gestureEnabled: false }} />
    </Stack>
  );
}
