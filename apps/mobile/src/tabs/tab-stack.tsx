import { Stack } from 'expo-router';
import type { ReactNode } from 'react';

import { APP_SHEETS, BottomOverhang, headerLook, sheetOptions, useTheme } from '@/ui';

import { RAISED } from './focus-tab-button';

/** The stack of one tab: its home, what `children` say of its other screens, and the sheets that every tab has. */
export function TabStack({ children }: { children?: ReactNode }) {
  const theme = useTheme();
  return (
    <BottomOverhang value={RAISED}>
      <Stack screenOptions={{ ...headerLook, contentStyle: { backgroundColor: theme.bg } }}>
        <Stack.Screen name="index" />
        {children}
        {APP_SHEETS.map((name) => (
          <Stack.Screen key={name} name={name} options={sheetOptions(theme)} />
        ))}
      </Stack>
    </BottomOverhang>
  );
}
