/*
 * In a browser the Shortcuts app counts as absent, and opening it does nothing.
 */
import type * as Phone from './shortcuts-app';

export const shortcutsAvailable: typeof Phone.shortcutsAvailable = () => false;
export const openShortcutsApp: typeof Phone.openShortcutsApp = async () => {};
