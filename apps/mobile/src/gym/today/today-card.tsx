/*
 * Draws the cards at the top of the Gym home. A running workout and a running cardio plan share
 * one layout, UnderWay, and differ in the line and the route they hand to it. TodayCard has two
 * forms, chosen by whether today's plan carries a done workout: before, it lists the lifts and
 * opens the preview; after, it sums up the workout, offers photos and opens the summary.
 */
import { counted, EXERCISE_BY_ID, localDay } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { useMassUnit } from '@/store/units';
import { Card, SoftBtn, T, Title, useToday } from '@/ui';

import { planSub } from '../cardio/cardio-plans';
import { useCardioRun } from '../cardio/run-store';
import { isPrivate } from '../data';
import { openGym } from '../gym-href';
import { doneSets } from '../live/session-reading';
import { AddLiftPhotos } from '../photos';
import { agoWhen, exerciseCount, type LiveSession, liftLine, timeOfDay, weekText } from '../session';
import { MadeForYou } from '../widgets';
import { dayLine, type Today } from './today-view';

interface UnderWayProps {
  /**
   * Milliseconds since the epoch, as new Date takes them.
   */
  startedAt: number;
  title: string;
  line: string;
  onPress: () => void;
}

function UnderWay({ startedAt, title, line, onPress }: UnderWayProps) {
  const today = useToday();
  // Both dates are local days. A workout begun at 23:50 and seen at 00:10 gets its day named
  // before the time, while one begun today shows the time alone.
  const date = localDay(new Date(startedAt));
  const day = date === today ? '' : `${agoWhen(date, today)}, `;
  return (
    <Card level={2} onPress={onPress} style={styles.card}>
      <T v="cap" muted>
        {`In progress · started ${day}${timeOfDay(startedAt)}`}
      </T>
      <Title>{title}</Title>
      <T v="sub" muted num>
        {line}
      </T>
    </Card>
  );
}

/** The workout under way. */
export const LiveCard = ({ session }: { session: LiveSession }) => (
  <UnderWay
    startedAt={session.startedAt}
    title={session.title}
    line={`${counted(doneSets(session), 'set')} done · ${exerciseCount(session.exercises)}`}
    onPress={openGym('/gym/live')}
  />
);

/** The cardio under way; that of a lifting workout is found there. */
export function CardioCard() {
  const run = useCardioRun((cardio) => cardio.run);
  // A run without startedAt hasn't begun, and no run at all gives undefined here too. Comparing
  // with undefined, not by truthiness, also lets the check narrow run for the lines below.
  if (run?.startedAt === undefined || run.block !== undefined) return null;
  const { startedAt, plan } = run;
  return (
    <UnderWay
      startedAt={startedAt}
      title={plan.name}
      line={planSub(plan)}
      onPress={openGym('/gym/cardio-run')}
    />
  );
}

export const NoProgramCard = () => (
  <Card level={2} onPress={openGym('/gym/programs')} style={styles.card}>
    <T v="cap" muted>
      Today
    </T>
    <Title>Pick a program</Title>
    <T v="sub" muted>
      Upper / Lower, Push / Pull / Legs, Full body, or your own. Or just start and add exercises as you go.
    </T>
  </Card>
);

/** Today's program day, or the workout that it became. */
export function TodayCard({ today, madeForYou }: { today: Today; madeForYou: boolean }) {
  // Needed only for the line of a done workout; the list of lifts shows no weights.
  const unit = useMassUnit();
  // template is the program's day and gives the name and the preview's id. day has last time's
  // swaps in it, so the list and its summary line are read from there.
  const { done, template, day, programName } = today;
  // The done workout's own title goes first, as it may differ from the name of the program day.
  const title = done?.title ?? template.name;
  // Undefined until the day is done, and the press on the card then falls back to the preview.
  // Once set, the card, the photos and the button all lead to the same summary.
  const seeWorkout = done && openGym('/gym/summary', { id: done.id });
  // For a program made for the user the badge takes the place of the program's name, and only the
  // week is written out.
  return (
    <Card
      opens={done ? `See ${title}` : `Look at ${title}`}
      onPress={seeWorkout ?? openGym('/gym/preview', { templateId: template.id })}
      style={styles.card}
    >
      <View style={styles.caption}>
        {madeForYou && <MadeForYou />}
        <T v="cap" muted num>
          {done ? 'Done today' : 'Today'}
          {madeForYou ? ` · ${weekText(today)}` : ` · ${programName}, ${weekText(today)}`}
        </T>
      </View>
      <View style={styles.head}>
        <View style={styles.title}>
          <Title>{title}</Title>
        </View>
        <SoftBtn quiet icon="repeat" label="Change" onPress={openGym('/gym/change')} />
      </View>
      <View>
        <T v="sub" muted num>
          {done ? liftLine(done, unit) : dayLine(day)}
        </T>
      </View>
      {done && seeWorkout ? (
        <View style={styles.more}>
          <AddLiftPhotos
            quiet
            workoutId={done.id}
            date={done.date}
            title={title}
            shared={!isPrivate(done)}
            onOpen={seeWorkout}
          />
          <View style={styles.see}>
            <SoftBtn quiet wide label="See workout" onPress={seeWorkout} />
          </View>
        </View>
      ) : (
        <View style={styles.lifts}>
          {day.exercises.map(({ exerciseId }, place) => (
            <View key={`${exerciseId} ${place}`} style={styles.lift}>
              <T num style={styles.number}>
                {place + 1}
              </T>
              <T style={styles.name}>{EXERCISE_BY_ID.get(exerciseId)?.name ?? exerciseId}</T>
            </View>
          ))}
        </View>
      )}
    </Card>
  );
}

/**
 * Each lift takes half the width, which makes two columns. Their spacing is paddingRight inside
 * the item, because a column gap would push two halves beyond 100% and wrap every lift onto its
 * own line. minWidth: 0 lets long titles and names shrink where flex items otherwise keep to their
 * content's width, as on the web.
 */
const styles = StyleSheet.create({
  card: { gap: 4 },
  caption: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1, minWidth: 0 },
  lifts: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 6, marginTop: 10 },
  more: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 10 },
  see: { flexGrow: 1 },
  lift: { width: '50%', flexDirection: 'row', alignItems: 'baseline', gap: 8, paddingRight: 10 },
  number: { minWidth: 12, fontSize: 13, lineHeight: 20, opacity: 0.45 },
  name: { flex: 1, minWidth: 0, fontSize: 15, lineHeight: 20 },
});
