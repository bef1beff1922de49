import { Linking } from 'react-native';

/** Opens a web page in the system's browser. Nothing else: the address may come from outside. */
export function openLink(url: string) {
  if (/^https?:\/\//i.test(url)) void Linking.openURL(url).catch(() => {});
}

/** Opens the app's page in the phone's settings. */
export const openAppSettings = () => void Linking.openSettings().catch(() => {});
