import { Redirect, Stack } from 'expo-router';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { useStore } from '@/store';
import { light } from '@/ui';

import { useOnboarding } from './onboarding-store';

/** Steps that no swipe leads back from. */
const ONE_WAY = ['photo', 'screen-total'];

/** The stack of the onboarding's steps; none shows before the stored answers are there. */
export function OnboardingLayout() {
  const loaded = useOnboarding((state) => state.loaded);
  useEffect(() => void useOnboarding.getState().load(), []);
  return loaded ? <Steps /> : <View style={{ flex: 1, backgroundColor: light.bg }} />;
}

function Steps() {
  // A browser's Back leads here also after the flow has ended. Who has signed out may begin anew.
  const [isOver] = useState(() => {
    const { step, answers } = useOnboarding.getState();
    const { userId, online } = useStore.getState();
    return step === null && answers.completedAt !== undefined && (userId !== null || !online);
  });
  if (isOver) return <Redirect href="/lock" />;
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
      <Stack.Screen
        name="[step]"
        options={({ route }) => ({
          gestureEnabled: !ONE_WAY.includes((route.params as { step?: string } | undefined)?.step ?? ''),
        })}
      />
    </Stack>
  );
}
