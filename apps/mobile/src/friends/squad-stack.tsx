import { Stack } from 'expo-router';

import { TabStack } from '@/tabs/tab-stack';
import { light, sheetOptions } from '@/ui';

const sheet = sheetOptions(light);

/** The Friends tab's screens; those not named here are plain pages. */
export const SquadStack = () => (
  <TabStack>
    <Stack.Screen
      name="task"
      options={{ ...sheet, sheetAllowedDetents: [0.8], contentStyle: { backgroundColor: light.bg } }}
    />
    <Stack.Screen name="screen-time" options={sheet} />
  </TabStack>
);
