/*
 * Registers the screens of the Friends tab that need their own presentation: two kinds of sheet
 * and a full-screen photo view that fades in on black.
 */
import { Stack } from 'expo-router';

import { TabStack } from '@/tabs/tab-stack';
import { fullScreen, light, sheetOptions } from '@/ui';

const sheet = sheetOptions(light);
/**
 * Spread first, so that the height of 0.8 of the screen and the background set here win over the
 * shared options.
 */
const tallSheet = { ...sheet, sheetAllowedDetents: [0.8], contentStyle: { backgroundColor: light.bg } };

/** The Friends tab's screens; those not named here are plain pages. */
export const SquadStack = () => (
  <TabStack>
    {['task', 'squad-edit', 'squad-invite'].map((name) => (
      <Stack.Screen key={name} name={name} options={tallSheet} />
    ))}
    {['screen-time', 'ping'].map((name) => (
      <Stack.Screen key={name} name={name} options={sheet} />
    ))}
    <Stack.Screen
      name="photos"
      options={{
        ...fullScreen,
        animation: 'fade',
        headerShown: false,
        contentStyle: { backgroundColor: '#000000' },
      }}
    />
  </TabStack>
);
