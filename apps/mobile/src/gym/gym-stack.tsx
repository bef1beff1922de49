/*
 * Sets how the Gym tab's screens are presented: as sheets, as modals or, for the camera, over the
 * full screen. The shared options are built once here and attached by route name, so a renamed
 * route must be renamed in the stack too or it falls back to a plain page. The scan result has
 * neither a back button nor a back gesture, so that screen must offer its own way on.
 */
import { type NativeStackNavigationOptions, Stack } from 'expo-router';

import { TabStack } from '@/tabs/tab-stack';
import { fullScreen, light, sheetOptions } from '@/ui';

import { DARK } from './body/capture/dark';

/**
 * The background comes after the spread, so it replaces any content style among the shared sheet
 * options. The tall sheets build on this and inherit it.
 */
const fitted: NativeStackNavigationOptions = {
  ...sheetOptions(light),
  contentStyle: { backgroundColor: light.bg },
};

/** How the tab's sheets are shown: as high as their content, or at three quarters until the content is scrolled. */
const gymSheet = {
  fitted,
  tall: { ...fitted, sheetAllowedDetents: [0.75, 1], sheetExpandsWhenScrolledToEdge: true },
} satisfies Record<string, NativeStackNavigationOptions>;

/**
 * The dark content style must follow the spread for the same reason.
 */
const capture: NativeStackNavigationOptions = {
  ...fullScreen,
  headerShown: false,
  contentStyle: { backgroundColor: DARK },
};

/**
 * With the header off, a screen shown this way has to draw its own title and its own way to close.
 */
const modal: NativeStackNavigationOptions = { presentation: 'modal', headerShown: false };

/** The Gym tab's screens; those not named here are plain pages. */
export const GymStack = () => (
  <TabStack>
    <Stack.Screen name="change" options={gymSheet.fitted} />
    <Stack.Screen name="add-exercise" options={modal} />
    <Stack.Screen name="cardio" options={modal} />
    <Stack.Screen name="cardio-edit" options={modal} />
    <Stack.Screen name="cardio-how" options={gymSheet.fitted} />
    <Stack.Screen name="video" options={gymSheet.fitted} />
    <Stack.Screen name="machine" options={gymSheet.fitted} />
    <Stack.Screen name="swap" options={gymSheet.tall} />
    <Stack.Screen name="superset" options={gymSheet.tall} />
    <Stack.Screen name="muscles" options={gymSheet.tall} />
    <Stack.Screen name="plan-setup" options={gymSheet.fitted} />
    <Stack.Screen name="plan-swap" options={gymSheet.tall} />
    <Stack.Screen name="scan/capture" options={capture} />
    <Stack.Screen name="scan/result" options={{ gestureEnabled: false, headerBackVisible: false }} />
  </TabStack>
);
