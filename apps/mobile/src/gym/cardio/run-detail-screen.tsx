/*
 * Shows one recorded workout with its route, figures, splits, heart rate and energy, and lets the
 * user share or delete it. The workout is looked up by the route's id in the gym store, so it
 * changes here as soon as the store does. The figures are made into texts in one place, which the
 * screen and the shared message both use. What wasn't recorded shows as a dash or is left out.
 */
import { dotted, fmtMiles, type GymWorkout } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGymData, useGymKnown, useGymRefresh } from '@/gym/data';
import { fmtClock, shortDate, timeOfDay, workoutMinutes } from '@/gym/session';
import { askToDelete } from '@/gym/summary/delete-workout';
import { SharingGroup } from '@/gym/summary/sharing-group';
import { Bars, GymUnread, RouteTrace } from '@/gym/widgets';
import { useKeptToMe } from '@/store/settings';
import {
  BrovikIcon,
  Card,
  DeleteRow,
  Empty,
  Group,
  light,
  Page,
  Pill,
  Row,
  Stats,
  T,
  useCloseTo,
} from '@/ui';
import { share } from '@/ui/share';

import { paceSecPerMi, sourceLabel } from './run-lines';

/** A run, ride or the like, as it was recorded. */
export function RunDetailScreen() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const workouts = useGymData((gym) => gym.workouts);
  // Tells "not there" from "not read yet": until the workouts are known, a missing one shows the
  // unread state and not "Not found".
  const isKnown = useGymKnown();
  useGymRefresh();
  const workout = workouts.find((each) => each.id === id);
  // The details are a component of their own, so their hooks run only once there is a workout.
  if (workout) return <RunDetail workout={workout} />;
  return (
    <Page title="Run">
      {isKnown ? (
        <Empty icon="footprints" title="Not found" sub="It may have been deleted." />
      ) : (
        <GymUnread height={220} />
      )}
    </Page>
  );
}

function RunDetail({ workout }: { workout: GymWorkout }) {
  // Route and splits may be missing. The empty lists let the checks below go by length alone.
  const { id, title, date, startedAt, route = [], splitsSecPerMi = [], autoPosted } = workout;
  const facts = runFacts(workout);
  const keptToMe = useKeptToMe('cardio');
  const close = useCloseTo('/gym');
  // Keeps the same object until the workout changes, so the page doesn't get a new button on each
  // render. The text is made when the button is pressed.
  const right = useMemo(
    () => ({
      label: 'Share',
      onPress: () => share(shareText(workout)),
    }),
    [workout],
  );
  return (
    <Page title={title} right={right}>
      <Card style={styles.card}>
        {route.length > 1 ? (
          <RouteTrace route={route} />
        ) : (
          <View style={styles.noRoute}>
            <BrovikIcon name="footprints" size={48} color={light.text3} />
          </View>
        )}
        <View style={styles.caption}>
          <T v="cap" muted style={styles.when}>
            {dotted(shortDate(date), startedAt && timeOfDay(startedAt).toLowerCase(), sourceLabel(workout))}
          </T>
          {autoPosted && <Pill label="Auto-posted" />}
        </View>
      </Card>
      <Stats
        items={[
          { label: 'distance', value: facts.distance ?? '—' },
          { label: 'time', value: facts.time ?? '—' },
          { label: 'per mile', value: facts.pace ?? '—' },
        ]}
      />
      {splitsSecPerMi.length > 0 && <Splits splits={splitsSecPerMi} />}
      <Measured workout={workout} />
      <SharingGroup workout={workout} keptToMe={keptToMe} />
      <Group>
        <DeleteRow label="Delete workout" onPress={() => askToDelete(id, close)} />
      </Group>
    </Page>
  );
}

/** The figures that are known, as texts. */
function runFacts(workout: GymWorkout) {
  // A distance of 0 counts as unknown, but a time of 0 is still shown, since minutes are compared
  // with undefined. Minutes become seconds for the clock: 27.5 gives 1650, which is 27:30.
  const minutes = workoutMinutes(workout);
  const pace = paceSecPerMi(workout);
  return {
    distance: workout.distanceMi ? fmtMiles(workout.distanceMi) : undefined,
    time: minutes === undefined ? undefined : fmtClock(minutes * 60),
    pace: pace && fmtClock(pace),
  };
}

/**
 * Unknown figures are left out, so a run of 20 minutes without a distance gives "Run: 20:00".
 */
export function shareText(workout: GymWorkout): string {
  const { distance, time, pace } = runFacts(workout);
  return `${workout.title}: ${dotted(distance, time, pace && `${pace} /mi`)}`;
}

/** Faster miles stand taller. */
export const splitBars = (splits: readonly number[]): number[] => {
  // Bars measure how far a mile stays below 1.15 times the slowest. For 540, 600 and 510 seconds
  // the top is 690, which gives heights of 150, 90 and 180. The extra 15% keeps the slowest mile
  // visible, and the floor of 1 keeps a bar from vanishing when splits are tiny.
  const top = 1.15 * Math.max(...splits);
  return splits.map((split) => Math.max(1, top - split));
};

/**
 * Expects at least one split, which the caller checks. The fastest mile is highlighted, and of
 * equal ones the first. The labels are the real times, since the bar heights mean nothing as
 * numbers.
 */
const Splits = ({ splits }: { splits: readonly number[] }) => (
  <Card>
    <T v="h3" role="heading" aria-level={2}>
      Splits
    </T>
    <Bars
      values={splitBars(splits)}
      labels={splits.map(fmtClock)}
      highlight={splits.indexOf(Math.min(...splits))}
    />
  </Card>
);

function Measured({ workout: { avgHr, maxHr, kcal } }: { workout: GymWorkout }) {
  if (avgHr === undefined && kcal === undefined) return null;
  // Goes with the average, so a maximum without an average isn't shown.
  const most = maxHr === undefined ? '' : ` · max ${Math.round(maxHr)}`;
  return (
    <Group>
      {avgHr !== undefined && (
        <Row icon="heart" label="Heart rate" value={`avg ${Math.round(avgHr)}${most}`} />
      )}
      {kcal !== undefined && <Row icon="flame" label="Energy" value={`${Math.round(kcal)} kcal`} />}
    </Group>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  noRoute: {
    height: 120,
    borderRadius: 12,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.sunken,
  },
  caption: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  when: { flex: 1 },
});
