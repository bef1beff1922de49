import { type NativeStackNavigationOptions, Stack } from 'expo-router';

import { TabStack } from '@/tabs/tab-stack';
import { light, sheetOptions } from '@/ui';

const fitted: NativeStackNavigationOptions = {
  ...sheetOptions(light),
  contentStyle: { backgroundColor: light.bg },
};

/** How the tab's sheets are shown: as high as their content, or at three quarters until the content is scrolled. */
export const gymSheet = {
  fitted,
  tall: { ...fitted, sheetAllowedDetents: [0.75, 1], sheetExpandsWhenScrolledToEdge: true },
} satisfies Record<string, NativeStackNavigationOptions>;

/** The Gym tab's screens; those not named here are plain pages. */
export const GymStack = () => (
  <TabStack>
    <Stack.Screen name="change" options={gymSheet.fitted} />
    <Stack.Screen name="add-exercise" options={{ presentation: 'modal', headerShown: false }} />
    <Stack.Screen name="video" options={gymSheet.fitted} />
    <Stack.Screen name="machine" options={gymSheet.fitted} />
    <Stack.Screen name="swap" options={gymSheet.tall} />
    <Stack.Screen name="superset" options={gymSheet.tall} />
    <Stack.Screen name="muscles" options={gymSheet.tall} />
  </TabStack>
);
