import type { BlockedAppsIconsProps } from './blocked-apps-icons';

/** A browser doesn't know the phone's apps. */
export const canDrawBlockedApps = false;
export const BlockedAppsIcons = (_: BlockedAppsIconsProps) => null;
