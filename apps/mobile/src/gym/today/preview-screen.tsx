/*
 * Previews one program day and offers to start it. The day is looked up by an id that comes from
 * the route or from a later pick on the change sheet. asLastDone puts in the swaps of last time,
 * planExercise works out the numbers of each lift, and the card and the rows are drawn from these.
 * The Start button passes on the program's own day, not the swapped template.
 */
import { asLastDone, counted, dotted, EXERCISE_BY_ID, type WorkoutTemplate } from '@brovik/shared';
import { router, useLocalSearchParams } from 'expo-router';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { unitMark, useSuggest, useUnitFor } from '@/store/units';
import { Btn, Card, Empty, Group, Page, Pill, Row, T } from '@/ui';
import { BodyPair } from '@/ui/figures';

import { useGymData, useGymKnown, useGymRefresh, useLifts, useRecords } from '../data';
import { gymHref, openGym } from '../gym-href';
import {
  findDay,
  musclesLine,
  planExercise,
  plannedLine,
  templateIntensity,
  templateMinutes,
  templateMuscles,
  wrapping,
} from '../session';
import { GymUnread, MiniFigure } from '../widgets';
import { startDay } from './start-day';
import { useTodayPick } from './today-pick';

/** The day to show: the one asked for, until another is picked on the sheet over this screen. */
function useShownDay(): string {
  const { templateId = '' } = useLocalSearchParams<{ templateId: string }>();
  const [shown, setShown] = useState(templateId);
  // useState takes its argument on the first render only, so a changed route parameter has to be
  // carried over here.
  useEffect(() => setShown(templateId), [templateId]);
  // subscribe reports only changes made after mounting, so a pick already in the store doesn't
  // override the day that the route asks for. The effect returns what subscribe gives back, which
  // ends the subscription on unmount.
  useEffect(() => useTodayPick.subscribe((pick) => pick.templateId && setShown(pick.templateId)), []);
  return shown;
}

/** A program day before it is lifted: what it works, and each lift with today's numbers. */
export function PreviewScreen() {
  useGymRefresh();
  const program = useGymData((gym) => gym.program);
  // A day that isn't found may just not have been read yet. The message that it isn't in the
  // program waits until the data is known.
  const isKnown = useGymKnown();
  const day = findDay(program, useShownDay());
  // DayPreview is a component of its own because its hooks need a day, and hooks can't follow an
  // early return.
  if (day) return <DayPreview day={day} />;
  return (
    <Page title="Workout">
      {isKnown ? (
        <Empty
          icon="dumbbell"
          title="This workout isn't in your program"
          sub="Pick a program to get today's session."
          action={
            <Btn
              kind="secondary"
              label="Pick a program"
              onPress={() => router.replace(gymHref('/gym/programs'))}
            />
          }
        />
      ) : (
        <GymUnread height={260} />
      )}
    </Page>
  );
}

function DayPreview({ day }: { day: WorkoutTemplate }) {
  const { prefs, sex, loaded } = useGymData();
  const lifts = useLifts();
  const { last } = useRecords();
  const unitFor = useUnitFor();
  // Read so that the screen renders again when the switch flips. As a dependency below it also
  // makes the memo plan again; without it the old numbers would stay.
  const suggests = useSuggest((state) => state.on);
  // template is the day with last time's swaps in it, and from tells by place which exercise was
  // replaced.
  const { template, from } = useMemo(() => asLastDone(day, lifts), [day, lifts]);
  const planned = useMemo(
    () => template.exercises.map((te) => planExercise(te, lifts, last, prefs)),
    // Planning reads the switch for suggestions itself.
    [template, lifts, last, prefs, suggests],
  );
  // Start replaces this route with the live one, so going back from the workout doesn't land on
  // the preview. The title and the button name the program's day, while the counts and minutes
  // come from the swapped template.
  return (
    <Page
      title={day.name}
      right={{ label: 'Change', onPress: openGym('/gym/change') }}
      footerBackdrop
      footer={
        <Btn
          icon="play"
          label={`Start ${day.name}`}
          // Without the last workouts it would begin without their weights.
          loading={!loaded}
          onPress={() => startDay(day, () => router.replace(gymHref('/gym/live')))}
        />
      }
    >
      <Card style={styles.card}>
        <View style={styles.top}>
          <T v="cap" muted num style={styles.about}>
            {`Today · about ${templateMinutes(template)} min`}
          </T>
          {day.focus && <Pill label={day.focus} />}
        </View>
        <T v="h2" num style={styles.title}>
          {`${counted(templateMuscles(template).length, 'muscle')}, ${counted(planned.length, 'exercise')}`}
        </T>
        <BodyPair sex={sex} intensity={templateIntensity(template)} height={210} />
      </Card>
      <Group>
        {planned.map((lift, place) => {
          // This last is the lift's own and shadows the records of all lifts above.
          const { ex, te, target, last } = lift;
          const unit = unitFor(te.exerciseId, ex?.id);
          // The unit mark follows the numbers shown: the target's if there is one, else those of
          // last time's sets, else an empty list.
          const mark = unitMark(target ? [target] : (last?.sets ?? []), unit);
          // Looked up by place, not by exercise. If db_bench_press stands where the program has
          // bench_press, the row is named after the first and says "in place of" the second; a
          // lift that wasn't swapped shows its muscles.
          const replaced = from.get(place);
          const about = replaced ? `in place of ${nameOf(replaced.exerciseId)}` : musclesLine(ex);
          // The place is part of the key because the same exercise may come twice in a day.
          return (
            <Row
              key={`${te.exerciseId} ${place}`}
              lead={
                <View style={styles.figure}>
                  <MiniFigure ex={ex} sex={sex} height={44} />
                </View>
              }
              label={nameOf(te.exerciseId)}
              sub={wrapping(dotted(plannedLine(lift, unit) + mark, about))}
              onPress={openGym('/gym/exercise/[id]', { id: ex?.id ?? te.exerciseId })}
            />
          );
        })}
      </Group>
    </Page>
  );
}

/**
 * An id that the catalogue doesn't know is shown as it is.
 */
const nameOf = (exerciseId: string) => EXERCISE_BY_ID.get(exerciseId)?.name ?? exerciseId;

const styles = StyleSheet.create({
  card: { gap: 4 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  about: { flex: 1 },
  title: { marginBottom: 10 },
  figure: { width: 24, alignItems: 'center' },
});
