/*
 * Shows a single lift from the route's `id`: its video, maximum, targets, settings and past
 * entries. The gym store supplies the preferences, and the list of lifts is narrowed to this one's
 * entries, from which the cards and the history are drawn. Sections without data or meaning for
 * the lift are left out.
 */
import { EXERCISE_BY_ID, isAssisted, isWarmup, machineLift, machineOf, workoutName } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { useMemo } from 'react';

import { machineName, machinesOf, useGymData, useGymKnown, useGymRefresh, useLifts } from '@/gym/data';
import { setsLine, shortDate } from '@/gym/session';
import { SubNote } from '@/gym/widgets';
import { useLiftUnit } from '@/store/units';
import { Card, Group, Page, Pill, Row, T } from '@/ui';

import { videoFor } from './exercise-videos';
import { HowToVideo } from './how-to-video';
import { liftEntries, recordLogs } from './lift-history';
import { LiftSettings } from './lift-settings';
import { LiftTargets } from './lift-targets';
import { MaximumCard } from './maximum-card';

/**
 * Limits the history rows alone; the maximum card gets every logged entry.
 */
const SHOWN = 40;

/** One lift: how it is done, how it went, and how it goes on. `id` is a library id or an exercise key. */
export function ExerciseScreen() {
  const { id = '' } = useLocalSearchParams<{ id: string }>();
  useGymRefresh();
  const prefs = useGymData((gym) => gym.prefs);
  const lifts = useLifts();
  const lift = EXERCISE_BY_ID.get(id);
  const unit = useLiftUnit(id);
  const entries = useMemo(() => liftEntries(lifts, id), [lifts, id]);
  const records = useMemo(() => recordLogs(lifts), [lifts]);
  // `machinesOf` always includes "A", so a single letter means there is nothing to tell apart and
  // the rows leave the machine out.
  const hasMachines = useMemo(
    () => machineLift(lift) && machinesOf(lifts, prefs, id).length > 1,
    [lift, lifts, prefs, id],
  );
  // Entries that were skipped or hold nothing but warm-ups don't count as logged, though the
  // history still lists them.
  const logged = entries.filter(({ log }) => log.sets.some((set) => !isWarmup(set)));
  // The hook stands on the left so that it runs on every render; behind the `||` it would be
  // skipped once something was logged, which breaks React's order of hooks.
  const isKnown = useGymKnown() || logged.length > 0;
  const video = videoFor(id);

  // A lift outside the library is titled by its first entry's name, and without entries by its
  // key: "custom:sled drag" gives "sled drag".
  return (
    <Page title={lift?.name ?? entries[0]?.log.name ?? id.replace(/^custom:/, '')}>
      {video && (
        <Card level={2} style={{ gap: 12 }}>
          <T v="h3">How to do it</T>
          <HowToVideo video={video} />
        </Card>
      )}
      <MaximumCard entries={logged} lifts={lifts} liftKey={id} unit={unit} />
      {lift && <LiftTargets lift={lift} />}
      {isKnown && lift?.category !== 'cardio' && !isAssisted(id) && (
        <LiftSettings liftKey={id} lift={lift} unit={unit} />
      )}
      {entries.length > 0 && (
        <Group header="History">
          {entries.slice(0, SHOWN).map(({ workout, log }) => {
            const machine = hasMachines ? `${machineName(prefs, id, machineOf(log))} · ` : '';
            const line = log.sets.length > 0 ? setsLine(log.sets, unit) : 'Skipped';
            // One workout can hold the same lift twice, so its id alone isn't a unique key.
            // `indexOf` and `records.has` both compare by identity: `log` has to be the workout's
            // own object, not a copy.
            return (
              <Row
                key={`${workout.id}/${workout.exercises.indexOf(log)}`}
                icon="calendar"
                label={`${shortDate(workout.date)} · ${workoutName(workout)}`}
                sub={<SubNote sub={machine + line} note={log.notes} />}
                trail={records.has(log) && <Pill label="PR" />}
              />
            );
          })}
        </Group>
      )}
    </Page>
  );
}
