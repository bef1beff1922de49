import { counted, type GymWorkout, isCardio, type MassUnit } from '@brovik/shared';
import { router, useLocalSearchParams } from 'expo-router';
import { memo, useDeferredValue, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { runLine } from '@/gym/cardio/run-lines';
import { isPrivate, useGymData, useGymRefresh, useLifts, useToday } from '@/gym/data';
import { recordWorkouts } from '@/gym/exercises/lift-history';
import { gymHref } from '@/gym/gym-href';
import { liftLine, shortDate } from '@/gym/session';
import { useMassUnit } from '@/store/units';
import { BrovikIcon, Chip, Chips, Empty, Group, LoadError, light, Page, Row, Skeleton, T } from '@/ui';

import { byMonth, filtered, HISTORY_FILTERS, historyFilter, monthName } from './history';

/** What stands on the first screens; the rest follows once they are drawn. */
const FIRST = 20;

/** Every saved workout, month by month. */
export function HistoryScreen() {
  const params = useLocalSearchParams<{ filter?: string }>();
  useGymRefresh();
  const { workouts, loaded, error, refresh } = useGymData();
  const lifts = useLifts();
  const today = useToday();
  const unit = useMassUnit();
  const [filter, setFilter] = useState(() => historyFilter(params.filter));
  const records = useMemo(() => recordWorkouts(lifts), [lifts]);
  const shown = useMemo(() => filtered(workouts, filter, records), [workouts, filter, records]);
  const all = useDeferredValue(true, false);
  const months = useMemo(() => byMonth(all ? shown : shown.slice(0, FIRST), today), [all, shown, today]);
  const locks = shown.some(isLocked);
  const oldest = workouts.at(-1);

  return (
    <Page title="History">
      <Chips>
        {HISTORY_FILTERS.map(({ value, label }) => (
          <Chip key={value} small label={label} on={value === filter} onPress={() => setFilter(value)} />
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
          sub={
            filter === 'running'
              ? 'Runs from Apple Health show up here once imported.'
              : 'Finish a workout and it lands here.'
          }
        />
      ) : (
        months.map(({ title, workouts: ofMonth }) => (
          <Group key={title} header={title}>
            {ofMonth.map((workout) => (
              <WorkoutRow key={workout.id} workout={workout} unit={unit} locks={locks} />
            ))}
          </Group>
        ))
      )}
      {oldest && (
        <T v="cap" muted center>
          {`${counted(workouts.length, 'workout')} since ${monthName(oldest.date)}`}
        </T>
      )}
    </Page>
  );
}

const isLocked = (workout: GymWorkout) => !isCardio(workout) && isPrivate(workout);

interface WorkoutRowProps {
  workout: GymWorkout;
  unit: MassUnit;
  /** Keeps room for the lock, so that all dates stand in one column. */
  locks: boolean;
}

const WorkoutRow = memo(function WorkoutRow({ workout, unit, locks }: WorkoutRowProps) {
  const { id, title, date } = workout;
  const cardio = isCardio(workout);
  return (
    <Row
      icon={cardio ? 'footprints' : 'dumbbell'}
      label={title}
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
      onPress={() => router.push(gymHref(cardio ? '/gym/run/[id]' : '/gym/summary', { id }))}
    />
  );
});

const styles = StyleSheet.create({
  end: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  noLock: { width: 14 },
});
