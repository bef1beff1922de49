/*
 * Sets how the Focus tab's screens are presented, on top of the stack that `TabStack` provides.
 * Most of the named screens are sheets built from one set of options, and they differ just in
 * height.
 */
import { type NativeStackNavigationOptions, Stack } from 'expo-router';

import { TabStack } from '@/tabs/tab-stack';
import { fullScreen, light } from '@/ui';

const sheet: NativeStackNavigationOptions = {
  presentation: 'formSheet',
  headerShown: false,
  sheetGrabberVisible: true,
  sheetCornerRadius: 22,
  contentStyle: { backgroundColor: light.surface },
};
/**
 * As high as its contents, for short sheets.
 */
const fittedSheet: NativeStackNavigationOptions = { ...sheet, sheetAllowedDetents: 'fitToContents' };
/**
 * A detent is a share of the screen's height, so 1 opens the sheet at full height with no lower
 * stop.
 */
const fullSheet: NativeStackNavigationOptions = { ...sheet, sheetAllowedDetents: [1] };

/** The Focus tab's screens; those not named here are plain pages. */
export const LockStack = () => (
  <TabStack>
    <Stack.Screen name="emergency" options={fittedSheet} />
    <Stack.Screen name="task-done" options={fittedSheet} />
    <Stack.Screen name="length" options={fittedSheet} />
    <Stack.Screen name="screen-time" options={fittedSheet} />
    <Stack.Screen
      name="timelapse"
      options={{ ...fullScreen, headerShown: false, contentStyle: { backgroundColor: '#000' } }}
    />
    <Stack.Screen name="timelapse-post" options={fullSheet} />
  </TabStack>
);
