import { requireNativeView } from 'expo';
import type { StyleProp, ViewStyle } from 'react-native';

import { AppBlocker } from './app-blocker';

export interface BlockedAppsIconsProps {
  modeId: string;
  /** Draws the icons anew when it changes. */
  revision: number;
  style?: StyleProp<ViewStyle>;
}

export const canDrawBlockedApps = AppBlocker.hasIconView();

/** The icons of the apps that a mode blocks, drawn by the phone, which alone knows them. */
export const BlockedAppsIcons = canDrawBlockedApps
  ? requireNativeView<BlockedAppsIconsProps>('AppBlocker')
  : () => null;
