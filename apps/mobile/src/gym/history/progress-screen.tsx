/*
 * Puts together the progress page: chips to choose a lift or the runs, the chart of that choice,
 * the lifted volume, the sets per muscle and links to further screens. Workouts and records come
 * from the gym data hooks, and the functions in progress turn them into charts and into the line
 * that is shared. The page itself holds just two choices, the chip and the span of week or month.
 * The selection is worked out anew on each render, so it stays valid when the data changes.
 */
import {
  addDaysIso,
  counted,
  dotted,
  fmtMiles,
  setsPerMuscle,
  setsPerMuscleAvg4w,
  sumOf,
  weeklyVolume,
  weekStart,
  workoutSets,
} from '@brovik/shared';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGymData, useGymRefresh, useLifts, useRecords } from '@/gym/data';
import { openGym } from '@/gym/gym-href';
import { useLiftPhotoList } from '@/gym/photos';
import { arePosted } from '@/gym/photos/gallery';
import { fmtClock } from '@/gym/session';
import { MuscleTargets } from '@/gym/widgets';
import { THIS_DEVICE } from '@/native/this-device';
import { useMassUnit, useUnitFor } from '@/store/units';
import { Chip, Chips, Empty, Group, LoadError, Page, Row, Seg, Skeleton, T, useToday } from '@/ui';
import { share } from '@/ui/share';

import { LiftChart, RunChart } from './lift-chart';
import { best5k, liftBrag, liftTrend, runsOf, topLifts, weekBrag, weeklyMiles } from './progress';
import { VolumeCard } from './volume-card';

const SPANS = [
  { value: 'week', label: 'Week' },
  { value: 'month', label: 'Month' },
] as const;
/**
 * Stands among the lifts' keys in the same selection, so it must differ from each of them.
 */
const RUN = 'run';
const NO_LIFTS = { title: 'No lifts yet', sub: 'Finish a workout and your numbers start here.' };
/**
 * Shown when there are records but none of them has an estimated maximum above zero, as topLifts
 * leaves those out.
 */
const NO_WEIGHTS = { title: 'No weights yet', sub: 'Lift with a weight and your numbers start here.' };

/** How lifts, distances and volumes went over the last weeks and months. */
export function ProgressScreen() {
  useGymRefresh();
  const { loaded, error, workouts, features, sex, refresh } = useGymData();
  const lifts = useLifts();
  const { prs } = useRecords();
  const today = useToday();
  const unit = useMassUnit();
  const unitFor = useUnitFor();
  // Undefined until a chip is pressed, so the first choice is shown by default.
  const [chosen, setChosen] = useState<string>();
  const [span, setSpan] = useState<'week' | 'month'>('week');

  const monday = weekStart(today);
  const tops = useMemo(() => topLifts(prs), [prs]);
  // The runs are picked once and shared by the chart, the best time and the links below, so that
  // these agree on what a run is.
  const runs = useMemo(() => {
    // Rides, walks and yoga are in the history only.
    const all = runsOf(workouts);
    return { all, weeks: weeklyMiles(all, today), best: best5k(all) };
  }, [workouts, today]);
  // Running being switched on isn't enough: without a run there would be a chip for an empty
  // chart.
  const showsRuns = features.running && runs.all.length > 0;
  const choices = [...tops.map(({ key }) => key), ...(showsRuns ? [RUN] : [])];
  // A chosen lift can drop out of the top ones when the records change. Then the first choice
  // takes its place. Without any choice this is undefined, and the empty notice appears.
  const selected = choices.find((choice) => choice === chosen) ?? choices[0];
  // Undefined when the runs are selected, which also leaves the trend undefined and lets the run
  // chart show.
  const lift = tops.find(({ key }) => key === selected);
  // A lift can have a unit of its own, which the chart, the gain and the shared line must all use.
  // The page's general unit serves the weekly volume.
  const liftUnit = lift ? unitFor(lift.name, lift.key) : unit;
  const trend = useMemo(
    () => lift && liftTrend(lifts, lift.key, today, liftUnit),
    [lifts, lift, today, liftUnit],
  );
  // Today and the six days before it: on 2026-03-10 that is from 2026-03-04 on. Dates in this form
  // sort as text, so plain comparison is enough.
  const lastDays = useMemo(
    () => lifts.filter(({ date }) => date >= addDaysIso(today, -6) && date <= today),
    [lifts, today],
  );
  // The week counts the last seven days and not those since Monday, while the month shows an
  // average over four weeks.
  const muscleSets = useMemo(
    () => (span === 'week' ? setsPerMuscle(lastDays) : setsPerMuscleAvg4w(lifts, today)),
    [span, lastDays, lifts, today],
  );

  const brag = () => {
    const volume = weeklyVolume(lifts, today, 1)[0]?.volume ?? 0;
    // Miles are passed on only when the runs are selected. Even then weekBrag prefers the pounds
    // if something was lifted this week: 1,200 lb and 3.2 miles give the line about the lifting.
    const miles = selected === RUN ? runs.weeks.at(-1)?.miles : 0;
    const line = lift && trend ? liftBrag(lift, trend, liftUnit) : weekBrag(volume, unit, miles);
    return share(`${line} — on Brovik`);
  };

  // Must come before the checks for an error or for empty lists, as these mean nothing until the
  // data is there.
  if (!loaded)
    return (
      <Page title="Progress">
        <Skeleton height={40} />
        <Skeleton height={200} />
        <Skeleton height={160} />
      </Page>
    );
  // An error takes over the page only if there are no workouts. Otherwise those already here stay
  // visible.
  if (error && workouts.length === 0)
    return (
      <Page title="Progress">
        <LoadError what="your workouts" onRetry={refresh} />
      </Page>
    );
  return (
    <Page title="Progress" right={{ label: 'Share', onPress: () => void brag() }}>
      {(tops.length > 0 || showsRuns) && (
        <Chips scroll>
          {tops.map(({ key, name }) => (
            <Chip key={key} label={name} on={key === selected} onPress={() => setChosen(key)} />
          ))}
          {showsRuns && <Chip label="Run" on={selected === RUN} onPress={() => setChosen(RUN)} />}
        </Chips>
      )}
      {lift && trend ? (
        <LiftChart record={lift} trend={trend} unit={liftUnit} />
      ) : selected === RUN ? (
        <RunChart weeks={runs.weeks} best={runs.best} today={today} />
      ) : (
        <Empty icon="trend" {...(prs.size > 0 ? NO_WEIGHTS : NO_LIFTS)} />
      )}
      <View style={styles.head}>
        <T v="h2" role="heading" aria-level={2} style={styles.title}>
          Volume
        </T>
        <View style={styles.spans}>
          <Seg items={SPANS} value={span} onChange={setSpan} />
        </View>
      </View>
      <VolumeCard lifts={lifts} today={today} span={span} />
      {(features.lifting || lastDays.length > 0) && <MuscleTargets sets={muscleSets} sex={sex} span={span} />}
      <LinksOn monday={monday} runs={runs.all} best={runs.best} />
    </Page>
  );
}

interface LinksOnProps {
  /**
   * The first day of the week under way, from which lifts and runs are counted.
   */
  monday: string;
  runs: ReturnType<typeof useLifts>;
  /** The best 5 km, in seconds. */
  best?: number;
}

/**
 * The rows depend on the features that are switched on, but photos keep their row even without
 * lifting as long as there are some.
 */
function LinksOn({ monday, runs, best }: LinksOnProps) {
  const features = useGymData((gym) => gym.features);
  // Counts from Monday on, unlike the seven days of the muscle sets. On Tuesday 2026-03-10 a
  // workout of 2026-03-08 is no longer in this number.
  const lifted = useLifts().filter(({ date }) => date >= monday);
  const ran = runs.filter(({ date }) => date >= monday);
  const entries = Object.values(useLiftPhotoList().photos);
  const photoCount = sumOf(entries, ({ shots }) => shots.length);
  const sets = sumOf(lifted, workoutSets);
  // A run saved without a distance still counts as a run and adds 0 miles.
  const distance = sumOf(ran, ({ distanceMi = 0 }) => distanceMi);
  return (
    <Group>
      {features.lifting && (
        <Row
          icon="dumbbell"
          label="Lifting"
          sub={`${counted(lifted.length, 'workout')} this week · ${counted(sets, 'set')}`}
          onPress={openGym('/gym/history', { filter: 'lifting' })}
        />
      )}
      {(features.lifting || photoCount > 0) && (
        <Row
          icon="image"
          label="Lift photos"
          sub={
            photoCount > 0
              ? dotted(
                  `${counted(photoCount, 'photo')} on ${THIS_DEVICE}`,
                  !arePosted(entries) && 'only you see these',
                )
              : 'Add some when you finish a workout'
          }
          onPress={openGym('/gym/lift-photos')}
        />
      )}
      {features.running && (
        <Row
          icon="footprints"
          label="Running"
          sub={dotted(
            `${counted(ran.length, 'run')} this week`,
            fmtMiles(distance),
            best && `best 5K ${fmtClock(best)}`,
          )}
          onPress={openGym('/gym/history', { filter: 'running' })}
        />
      )}
    </Group>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
  spans: { width: 160 },
});
