import { type NativeStackNavigationOptions, Stack } from 'expo-router';
import type { ReactNode } from 'react';

import { APP_SHEETS, BottomOverhang, headerLook, light, modalLayout, sheetOptions } from '@/ui';

import { RAISED } from './focus-tab-button';

interface Props {
  home?: NativeStackNavigationOptions;
  children?: ReactNode;
}

/** The stack of one tab: its home, what `children` say of its other screens, and the sheets that every tab has. */
export function TabStack({ home, children }: Props) {
  return (
    <BottomOverhang value={RAISED}>
      <Stack
        screenOptions={{ ...headerLook, contentStyle: { backgroundColor: light.bg } }}
        screenLayout={modalLayout}
      >
        <Stack.Screen name="index" options={home} />
        {children}
        {APP_SHEETS.map((name) => (
          <Stack.Screen key={name} name={name} options={sheetOptions(light)} />
        ))}
      </Stack>
    </BottomOverhang>
  );
}
