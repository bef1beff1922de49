/*
 * Explains how the data of one wearable, chosen by the `id` in the route, reaches the app. The
 * wording turns on `app`: with a maker's app the text is about that app and Apple Health, without
 * one it is about the Watch, and a row on the paired Watch is added. The numbered steps come from
 * the wearable's own list in both cases.
 */
import { useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { healthAvailable, healthConnectedHere } from '@/health/access';
import { ConnectHealthCard } from '@/health/connect-health-card';
import { Workout, type WorkoutStatus } from '@/native/workout';
import { Card, Group, light, Page, Pill, Row, T, useFocusRead } from '@/ui';

import { type Wearable, wearableOf } from './wearables';

/**
 * One element shared by the rows that can be finished; it holds no state, so using it twice is
 * fine.
 */
const done = <Pill kind="ok" icon="check" label="Done" />;

/** How one wearable's data reaches the app. */
export function WearableScreen() {
  // The id may be missing or unknown; `wearableOf` answers with the Watch then, so there is always
  // something to take apart here.
  const { name, app, steps } = wearableOf(useLocalSearchParams<{ id?: string }>().id);
  // False until the read answers, so the check mark appears only once the connection is confirmed.
  const [connected] = useFocusRead(healthConnectedHere, false);
  return (
    <Page title={name} gap={14}>
      <T muted>{introOf({ name, app })}</T>
      <ConnectHealthCard where="settings" />
      <Group header="How to connect">
        <Row
          icon="heart"
          label="Connect Apple Health in Brovik"
          sub={connected ? 'Connected on this iPhone' : whereToConnect()}
          trail={connected && done}
        />
        {!app && <WatchRow />}
        {steps.map((step, index) => (
          <Row key={step} lead={<Step number={index + 1} />} label={<T v="sub">{step}</T>} />
        ))}
      </Group>
      <Card>
        <T v="sub" muted>
          {app
            ? `New workouts show up in Gym the next time you open Brovik. Menus move between ${app} updates; if a step isn't there, look for Apple Health in its settings.`
            : "Workouts you start on the Watch's own Workout app come in through Apple Health too."}
        </T>
      </Card>
    </Page>
  );
}

/**
 * `app` is both the switch between the two texts and the name printed in the first.
 */
const introOf = ({ name, app }: Pick<Wearable, 'name' | 'app'>) =>
  app
    ? `${name} reaches Brovik through Apple Health: the ${app} app saves your workouts, heart rate and calories there, and Brovik reads them.`
    : "Your Watch's heart rate comes straight into Brovik during a workout, and its workouts come in through Apple Health.";

const ON_IPHONE = 'In the Brovik app on your iPhone';

/** Without Apple Health there is no card. */
const whereToConnect = () => (healthAvailable() ? 'The card above' : ON_IPHONE);

/**
 * The status is read during render and nothing here listens for changes, so a Watch app installed
 * meanwhile shows up with the next render.
 */
function WatchRow() {
  const { watchPaired, watchApp } = Workout.status();
  return (
    <Row
      icon="heart"
      label="Brovik on your Watch"
      sub={watchLine({ watchPaired, watchApp })}
      trail={watchApp && done}
    />
  );
}

function watchLine({ watchPaired, watchApp }: Pick<WorkoutStatus, 'watchPaired' | 'watchApp'>) {
  // Pairing is checked before the app. Without Apple Health, “not paired” says nothing about the
  // user's iPhone, so the line points there and doesn't claim that a Watch is missing.
  if (!watchPaired) return healthAvailable() ? 'No Apple Watch paired with this iPhone' : ON_IPHONE;
  return watchApp ? 'Installed' : 'Not installed yet';
}

/**
 * Takes the number as shown; the caller adds 1 to the index, so the first step reads 1.
 */
const Step = ({ number }: { number: number }) => (
  <View style={styles.step}>
    <T v="cap" num style={styles.number}>
      {number}
    </T>
  </View>
);

const styles = StyleSheet.create({
  step: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.tileBg,
  },
  number: { fontWeight: '700', color: light.tileInk },
});
