/*
 * Registers the Focus tab's screens in a TabStack whose home has no header, and gives some of them
 * sheet options and the timelapse a full-screen page on the film's ground color.
 */
import { type NativeStackNavigationOptions, Stack } from 'expo-router';

import { TabStack } from '@/tabs/tab-stack';
import { filmColors, fullScreen, light, sheetOptions } from '@/ui';

const fittedSheet: NativeStackNavigationOptions = { ...sheetOptions(light), sheetCornerRadius: 22 };
/**
 * Detent 1 is the full height. Spread after the fitted options, it replaces any detents they set
 * and keeps their 22-point corners.
 */
const fullSheet: NativeStackNavigationOptions = { ...fittedSheet, sheetAllowedDetents: [1] };

/** The Focus tab's screens; those not named here are plain pages. */
export const LockStack = () => (
  <TabStack home={{ headerShown: false }}>
    <Stack.Screen name="emergency" options={fittedSheet} />
    <Stack.Screen name="task-done" options={fittedSheet} />
    <Stack.Screen name="length" options={fittedSheet} />
    <Stack.Screen name="screen-time" options={fittedSheet} />
    <Stack.Screen
      name="timelapse"
      options={{ ...fullScreen, headerShown: false, contentStyle: { backgroundColor: filmColors.ground } }}
    />
    <Stack.Screen name="timelapse-post" options={fullSheet} />
  </TabStack>
);
