import { Stack } from 'expo-router';

import { AlertHost } from '@/ui';

export default function RootLayout() {
  return (
    <>
      <Stack screenOptions={{ headerShown: false }} />
      <AlertHost />
    </>
  );
}
