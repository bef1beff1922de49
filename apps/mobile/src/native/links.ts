import { Linking } from 'react-native';

/** Opens a web page in the system's browser. */
export const openLink = (url: string) => void Linking.openURL(url).catch(() => {});

/** Opens the app's page in the phone's settings. */
export const openAppSettings = () => void Linking.openSettings().catch(() => {});
