/*
 * Offers to connect Apple Health and takes the offer away once that has worked. Whether to show it
 * is read from storage and from the phone, with one more condition on the Gym home: that the user
 * hasn't put it away. A press runs askToConnect, whose answer decides between a toast and leaving
 * the card in place for another try.
 */
import { counted } from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { storedTextFor } from '@/store';
import { Btn, Card, LinkBtn, showToast, T, useFocusRead } from '@/ui';

import { healthAvailable, healthConnectedHere } from './access';
import { askToConnect } from './ask-to-connect';
import { HeartTile } from './heart-tile';

const WEARABLES_LINE = 'Apple Watch, Garmin, Whoop, Oura or Strava';
const dismissedRecord = storedTextFor('guest', 'brovik.health.gymPromptDismissed');

/**
 * With no workouts the line ends after "connected".
 */
const connectedLine = (imported: number) =>
  `Apple Health connected${imported > 0 ? ` · ${counted(imported, 'workout')} came in` : ''}`;

const isMissing = async () => healthAvailable() && !(await healthConnectedHere());
const isWantedInGym = async () => (await dismissedRecord.read()) !== '1' && isMissing();

/** Offers to connect Apple Health, for as long as it isn't. On the Gym home the offer can be put away for good. */
export function ConnectHealthCard({ where }: { where: 'gym' | 'settings' }) {
  // Nothing is drawn until the read has answered, so a user who is already connected doesn't see
  // the card flash up.
  const [isOffered, setIsOffered] = useFocusRead(where === 'gym' ? isWantedInGym : isMissing, false);
  const [isConnecting, setIsConnecting] = useState(false);
  if (!isOffered) return null;

  const connect = async () => {
    setIsConnecting(true);
    const imported = await askToConnect();
    setIsConnecting(false);
    // Undefined means failure, which askToConnect has already told the user. Zero is a success
    // without workouts, so a plain test for falsy would be wrong here.
    if (imported === undefined) return;
    setIsOffered(false);
    showToast({ text: connectedLine(imported) });
  };
  const dismiss = () => {
    // The card goes at once and doesn't wait for the write.
    setIsOffered(false);
    void dismissedRecord.write('1');
  };

  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <HeartTile size={38} />
        <View style={styles.words}>
          <T v="h3">Connect your watch</T>
          <T v="sub" muted>
            {`Heart rate in every set, plus the workouts and calories from your ${WEARABLES_LINE}. They all reach Brovik through Apple Health.`}
          </T>
        </View>
      </View>
      <Btn label="Connect Apple Health" loading={isConnecting} onPress={connect} />
      {where === 'gym' && <LinkBtn label="Not now" onPress={dismiss} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14 },
  head: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, gap: 4 },
});
