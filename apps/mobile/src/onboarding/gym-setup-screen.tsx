/*
 * Offers two optional setups once onboarding is over, connecting health data and locking apps at
 * the gym, each shown only where its own check says the device supports it. The health card keeps
 * its progress to itself, while the gym part works through a place editor. Neither reports back to
 * the screen, so Done and Skip do the same and can be pressed at any time.
 */
import { counted } from '@brovik/shared';
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GYM_ID } from '@/focus/places/place';
import { PlaceFields, PlacePrivacy, PlaceSwitch } from '@/focus/places/place-fields';
import { placesSupported } from '@/focus/places/place-list';
import { usePlaceEditor } from '@/focus/places/use-place-editor';
import { healthAvailable } from '@/health/access';
import { tryToConnect } from '@/health/ask-to-connect';
import { showHealthAsk } from '@/health/health-ask';
import { HeartTile } from '@/health/heart-tile';
import { Btn, Card, haptic, IconTile, LinkBtn, light, SoftBtn, T } from '@/ui';
import { Step } from '@/ui/onboarding-kit';

/**
 * Replaces the route instead of pushing one, so that going back does not lead to this screen
 * again.
 */
const enter = () => router.replace('/lock');

/** After the onboarding of somebody who lifts: what the phone can do for the gym. */
export const GymSetupScreen = () => (
  <Step
    title="Set up for the gym"
    sub="Both are optional. Change them any time in Gym."
    gap={16}
    footer={<Btn label="Done" onPress={enter} />}
  >
    {healthAvailable() && <HealthCard />}
    {placesSupported() && <GymLock />}
    <LinkBtn quiet label="Skip for now" onPress={enter} />
  </Step>
);

/**
 * Goes from idle to busy and then to done or failed. A failed try shows the button again under
 * another label, and done puts a line of text in its place for good.
 */
function HealthCard() {
  const [state, setState] = useState<'idle' | 'busy' | 'done' | 'failed'>('idle');
  // Read only in the done state. With 0 the card says just "Connected", since a count of nothing
  // would look like a failure.
  const [imported, setImported] = useState(0);
  const connect = async () => {
    setState('busy');
    // The ask has to be over before the connecting begins, so the two are awaited one after the
    // other.
    await showHealthAsk();
    const answer = await tryToConnect();
    haptic[answer.ok ? 'success' : 'warning']();
    // A failed answer leaves the count alone; only a good one carries a number to show.
    if (answer.ok) setImported(answer.imported);
    setState(answer.ok ? 'done' : 'failed');
  };
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <HeartTile size={38} />
        <View style={styles.words}>
          <T v="h3">Connect Apple Health</T>
          <T v="cap" muted>
            Your heart rate in every set, from your Apple Watch, AirPods Pro 3 or a chest strap. Plus the
            workouts and calories your Watch, Whoop, Oura or Garmin save.
          </T>
        </View>
      </View>
      {state === 'done' ? (
        <T v="h3" center role="status" style={styles.connected}>
          {imported > 0 ? `Connected · ${counted(imported, 'workout')} brought in` : 'Connected'}
        </T>
      ) : (
        <SoftBtn
          wide
          icon="heart"
          label={state === 'failed' ? 'Try again' : 'Connect'}
          loading={state === 'busy'}
          onPress={connect}
        />
      )}
    </Card>
  );
}

function GymLock() {
  // One editor for the gym's fixed id goes to both the fields and the switch, so that the two work
  // on the same place.
  const editor = usePlaceEditor(GYM_ID);
  return (
    <>
      <Card style={styles.head}>
        <IconTile name="lock" size={38} />
        <View style={styles.words}>
          <T v="h3">Lock apps at the gym</T>
          <T v="cap" muted>
            Brovik blocks the apps you pick when you get to your gym, and unblocks them when you leave. Your
            Focus lock stays exactly as it is.
          </T>
        </View>
      </Card>
      <View style={styles.fields}>
        <PlaceFields editor={editor} />
        <PlaceSwitch editor={editor} />
        <PlacePrivacy />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  head: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, gap: 4 },
  connected: { color: light.ok },
  fields: { gap: 12 },
});
