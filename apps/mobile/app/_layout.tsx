import { Stack } from 'expo-router';

import { ActionSheetHost, AlertHost, ToastHost } from '@/ui';

export default function RootLayout() {
  return (
    <>
      <Stack screenOptions={{ headerShown: false }} />
      <ToastHost />
      <ActionSheetHost />
      <AlertHost />
    </>
  );
}
