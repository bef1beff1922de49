import { Stack } from 'expo-router';

import { TabStack } from '@/tabs/tab-stack';
import { fullScreen, light, sheetOptions } from '@/ui';

const sheet = { ...sheetOptions(light), contentStyle: { backgroundColor: light.bg } };
/** A sheet of a share of the screen's height. */
const tall = (height: number) => ({ ...sheet, sheetAllowedDetents: [height] });
/** What stands over everything, tabs too. */
const full = (backgroundColor: string) => ({
  ...fullScreen,
  headerShown: false,
  contentStyle: { backgroundColor },
});

/** The Food tab's screens; those not named here are plain pages. */
export const FuelStack = () => (
  <TabStack>
    <Stack.Screen name="log" options={tall(1)} />
    <Stack.Screen name="checkin" options={sheet} />
    <Stack.Screen name="plan-change" options={tall(0.88)} />
    <Stack.Screen name="plan-swap" options={tall(0.8)} />
    <Stack.Screen name="plan-have" options={tall(0.88)} />
    <Stack.Screen name="plan-amount" options={sheetOptions(light)} />
    <Stack.Screen name="cook" options={{ gestureEnabled: false }} />
    <Stack.Screen name="scan" options={full('#141418')} />
    <Stack.Screen name="camera" options={full('#000000')} />
    <Stack.Screen name="photo" options={{ ...full(light.bg), animation: 'fade' }} />
  </TabStack>
);
