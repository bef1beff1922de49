import { Linking, Platform } from 'react-native';

/** A new shortcut, the app itself, and its page in the store for who removed it. */
const WAYS = [
  'shortcuts://create-shortcut',
  'shortcuts://',
  'https://apps.apple.com/app/shortcuts/id915249334',
];

/** Whether the phone can put a link on its Home Screen by way of the Shortcuts app. */
export const shortcutsAvailable = () => Platform.OS === 'ios';

export async function openShortcutsApp(): Promise<void> {
  for (const way of WAYS) {
    const isOpen = await Linking.openURL(way).then(
      () => true,
      () => false,
    );
    if (isOpen) return;
  }
}
