/*
 * Lists the saved workouts by month, with chips that narrow them down. Workouts pass through the
 * chosen filter, are cut to the number of rows drawn so far and only then grouped. Nearing the end
 * of the list raises that number, and choosing a filter sets it back. The closing line counts all
 * workouts, whatever the filter.
 */
import { counted, type GymWorkout, isCardio, type MassUnit, workoutName } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { memo, startTransition, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { runLine } from '@/gym/cardio/run-lines';
import { isPrivate, useGymData, useGymRefresh, useLifts } from '@/gym/data';
import { recordLogs } from '@/gym/exercises/lift-history';
import { openGym } from '@/gym/gym-href';
import { liftLine, monthAndYear, shortDate } from '@/gym/session';
import { healthAvailable } from '@/health/access';
import { useMassUnit } from '@/store/units';
import {
  BrovikIcon,
  Chip,
  Chips,
  Empty,
  Group,
  ListEnd,
  LoadError,
  light,
  Page,
  Row,
  Skeleton,
  T,
  useToday,
} from '@/ui';

import { filtered, HISTORY_FILTERS, type HistoryFilter, historyFilter, historyMonths } from './history';

/** So many rows are drawn at once. */
const BIT = 30;

const LANDS = 'Finish a workout and it lands here.';
/**
 * The text for runs is settled when the module loads, as healthAvailable is asked just once.
 */
const EMPTY: Record<HistoryFilter, string> = {
  all: LANDS,
  lifting: LANDS,
  running: healthAvailable() ? 'Runs from Apple Health show up here once imported.' : LANDS,
  prs: 'Beat your best at a lift and the workout lands here.',
};

/** Every saved workout, month by month. */
export function HistoryScreen() {
  const params = useLocalSearchParams<{ filter?: string }>();
  useGymRefresh();
  const { workouts, loaded, error, refresh } = useGymData();
  const lifts = useLifts();
  const today = useToday();
  const unit = useMassUnit();
  // The route's filter is read for the first render only; from then on the chips decide.
  const [filter, setFilter] = useState(() => historyFilter(params.filter));
  const records = useMemo(() => recordLogs(lifts), [lifts]);
  const shown = useMemo(() => filtered(workouts, filter, records), [workouts, filter, records]);
  // With 70 matches the limit goes from 30 to 60 to 90, where the end marker is no longer
  // rendered. The marker is keyed by the limit, so each step mounts a new one that can report
  // again.
  const [drawn, setDrawn] = useState(BIT);
  const months = useMemo(() => historyMonths(shown.slice(0, drawn), today), [shown, drawn, today]);
  // This asks all matches, not just the rows drawn, so the dates don't shift when a locked workout
  // further down appears.
  const locks = shown.some(isLocked);
  // Taking the last entry relies on the workouts being ordered newest first.
  const oldest = workouts.at(-1);
  const choose = (value: HistoryFilter) => {
    setFilter(value);
    // Without this, a filter chosen after long scrolling would draw as many rows at once as the
    // list before it.
    setDrawn(BIT);
  };

  // The order of the cases matters: an empty list means nothing until loading is over, and an
  // error replaces the list only when there are no workouts to show.
  return (
    <Page title="History">
      <Chips>
        {HISTORY_FILTERS.map(({ value, label }) => (
          <Chip key={value} small label={label} on={value === filter} onPress={() => choose(value)} />
        ))}
      </Chips>
      {!loaded ? (
        <Skeleton height={300} />
      ) : error && workouts.length === 0 ? (
        <LoadError what="your workouts" onRetry={refresh} />
      ) : shown.length === 0 ? (
        <Empty
          icon="calendar"
          title={filter === 'all' ? 'No workouts yet' : 'Nothing here yet'}
          sub={EMPTY[filter]}
        />
      ) : (
        <View dataSet={{ longList: '' }} style={styles.months}>
          {months.map(({ title, items }) => (
            <Group key={title} header={title}>
              {items.map((workout) => (
                <WorkoutRow key={workout.id} workout={workout} unit={unit} locks={locks} />
              ))}
            </Group>
          ))}
        </View>
      )}
      {drawn < shown.length && (
        <ListEnd key={drawn} onNear={() => startTransition(() => setDrawn(drawn + BIT))} />
      )}
      {oldest && (
        <T v="cap" muted center>
          {`${counted(workouts.length, 'workout')} since ${monthAndYear(oldest.date)}`}
        </T>
      )}
    </Page>
  );
}

/**
 * Cardio gets no lock, even when isPrivate would hold for it.
 */
const isLocked = (workout: GymWorkout) => !isCardio(workout) && isPrivate(workout);

interface WorkoutRowProps {
  workout: GymWorkout;
  unit: MassUnit;
  /** Keeps room for the lock, so that all dates stand in one column. */
  locks: boolean;
}

/**
 * Drawing more rows renders the screen again; memo spares a row whose workout object, unit and
 * locks are unchanged.
 */
const WorkoutRow = memo(function WorkoutRow({ workout, unit, locks }: WorkoutRowProps) {
  const { id, date } = workout;
  const cardio = isCardio(workout);
  return (
    <Row
      icon={cardio ? 'footprints' : 'dumbbell'}
      label={workoutName(workout)}
      sub={cardio ? runLine(workout) : liftLine(workout, unit)}
      value={
        <View style={styles.end}>
          <T v="sub" muted num>
            {shortDate(date)}
          </T>
          {isLocked(workout) ? (
            <View role="img" aria-label="Private">
              <BrovikIcon name="lock" size={14} color={light.text2} />
            </View>
          ) : (
            locks && <View style={styles.noLock} />
          )}
        </View>
      }
      onPress={openGym(cardio ? '/gym/run/[id]' : '/gym/summary', { id })}
    />
  );
});

/**
 * The empty space is as wide as the 14-point lock it stands in for.
 */
const styles = StyleSheet.create({
  months: { gap: 16 },
  end: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  noLock: { width: 14 },
});
