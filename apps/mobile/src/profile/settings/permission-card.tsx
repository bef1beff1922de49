/*
 * Shows a card that leads to notifications being turned on, or a line of text where the platform
 * has none. Its state starts as not off, so the card doesn't flash up before the permission is
 * read. The button asks for a push token: with one, the card goes and the token is registered;
 * without one, the app's system settings open.
 */
import { StyleSheet } from 'react-native';

import { api } from '@/api/account';
import { openAppSettings } from '@/native/links';
import { getPushToken, hasNotificationPermission, notificationsAvailable } from '@/native/notifications';
import { Btn, Card, T, useFocusRead } from '@/ui';

const areOff = async () => notificationsAvailable() && !(await hasNotificationPermission());

/** Offers to turn notifications on, on a phone whose system lets none through. A browser gets none at all. */
export function PermissionCard() {
  const [isOff, setIsOff] = useFocusRead(areOff, false);
  if (!notificationsAvailable()) {
    return (
      <T v="cap" muted center>
        They come to the Brovik app on your iPhone, not here.
      </T>
    );
  }
  if (!isOff) return null;

  const turnOn = async () => {
    const token = await getPushToken();
    if (!token) return openAppSettings();
    // Comes before the request, so a slow or failing backend doesn't hold the card on the screen.
    setIsOff(false);
    await api.registerPushToken(token).catch(() => {});
  };
  return (
    <Card style={styles.card}>
      <T v="h3">Notifications are off for Brovik</T>
      <T v="sub" muted>
        Turn them on to get any of these.
      </T>
      <Btn icon="bell" label="Turn on" onPress={() => void turnOn()} />
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 10 } });
