import { type NativeStackNavigationOptions, Stack } from 'expo-router';

import { TabStack } from '@/tabs/tab-stack';
import { light } from '@/ui';

const sheet: NativeStackNavigationOptions = {
  presentation: 'formSheet',
  headerShown: false,
  sheetGrabberVisible: true,
  sheetCornerRadius: 24,
};

/** The Friends tab's screens; those not named here are plain pages. */
export const SquadStack = () => (
  <TabStack>
    <Stack.Screen
      name="task"
      options={{ ...sheet, sheetAllowedDetents: [0.8], contentStyle: { backgroundColor: light.bg } }}
    />
    <Stack.Screen
      name="screen-time"
      options={{
        ...sheet,
        sheetAllowedDetents: 'fitToContents',
        contentStyle: { backgroundColor: light.surface },
      }}
    />
  </TabStack>
);
