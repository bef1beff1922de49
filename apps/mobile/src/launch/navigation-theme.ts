import type { DefaultTheme } from 'expo-router/react-navigation';

import { light } from '@/ui';

const font = (fontWeight: '400' | '500' | '600' | '700') => ({ fontFamily: 'System', fontWeight });

/** What the router draws by itself (the tab bar, a sheet's ground) in the app's own look. */
export const navigationTheme: typeof DefaultTheme = {
  dark: false,
  colors: {
    primary: light.accent,
    background: light.bg,
    card: light.surface,
    text: light.text,
    border: light.hairline,
    notification: light.danger,
  },
  fonts: { regular: font('400'), medium: font('500'), bold: font('600'), heavy: font('700') },
};
