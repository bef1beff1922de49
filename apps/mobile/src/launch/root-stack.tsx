/*
 * Declares the root navigator: options shared by its screens, then entries that override them
 * where a screen differs. Headers are off by default, so a screen that wants one has to turn it on
 * itself. The names in `APP_SHEETS` become one sheet route each, so a name added there needs no
 * entry here.
 */
import { Stack } from 'expo-router';

import { APP_SHEETS, filmColors, fullScreen, headerLook, light, modalLayout, sheetOptions } from '@/ui';

/** Every screen outside the tabs, and the tabs as one of them. */
export function RootStack() {
  // In the options below, later keys win over spread ones. `headerShown` therefore has to follow
  // `headerLook` and `fullScreen`, and the timelapse's `gestureEnabled` and the emergency sheet's
  // corner radius come after their spreads for the same reason.
  return (
    <Stack
      screenOptions={{
        ...headerLook,
        headerShown: false,
        contentStyle: { backgroundColor: light.bg },
        animation: 'fade',
      }}
      screenLayout={modalLayout}
    >
      <Stack.Screen name="index" />
      <Stack.Screen name="start" />
      <Stack.Screen name="login" options={{ ...fullScreen, headerShown: true }} />
      <Stack.Screen name="phone" options={{ ...fullScreen, headerShown: true }} />
      <Stack.Screen name="onboarding" />
      {APP_SHEETS.map((name) => (
        <Stack.Screen key={name} name={name} options={sheetOptions(light)} />
      ))}
      <Stack.Screen name="(tabs)" />
      <Stack.Screen name="meal-setup/[step]" options={{ animation: 'slide_from_right' }} />
      <Stack.Screen name="gym-setup" options={{ gestureEnabled: false }} />
      <Stack.Screen name="alarm-ringing" options={fullScreen} />
      <Stack.Screen
        name="timelapse/[author]/[tl]"
        options={{
          ...fullScreen,
          gestureEnabled: true,
          contentStyle: { backgroundColor: filmColors.ground },
        }}
      />
      <Stack.Screen name="alarm-emergency" options={{ ...sheetOptions(light), sheetCornerRadius: 22 }} />
    </Stack>
  );
}
